#pragma once

#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Module/VFXMgr/VFXMgr.h"
#include "OrbFramework/Util/StepOrder.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NewBattle/System/ChapterBattleSystem.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr_Chapter.h"
#include "Scripts/Game/NewBattle/System/TowerBattleSystem.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

// Battles without a picture, on the game's tables and templates. The player must be logged in; the line-up fights.
//     BattleStage stage;
//     stage.Start(Game::GameModel::Chapter, 1);
//     Run(3, BattleStage::frame);
class BattleStage {
public:
    // One fixed step in each frame: battles on the same seed are the same.
    static constexpr float frame = .02f;
    // The first of the bonus cards, so that the battle goes on.
    bool choosesCards = true;

    BattleStage() {
        OrbFramework::VFXMgr::Initialize(Game::PoolMgr::PoolRoot());
        Engine::Scene::Create("battle")->Add<Clockwork>()->stage = this;
    }
    static void Start(Game::GameModel model, int level, uint64_t seed = 1) {
        if (OrbFramework::UIMgr::IsOpen("BattleResultUI")) OrbFramework::UIMgr::HideUI("BattleResultUI");
        OrbFramework::TimerMgr::Close();  // what is gathered meanwhile draws by chance too
        Engine::Random::Seed(seed);
        Game::GameModelMgr::StartGame(model, level);
    }
    static bool IsRunning() { return Game::GameModelMgr::CurModel().has_value(); }
    static Game::CombatUnitMgr_Chapter& Units() { return *Game::GameModelMgr::Chapter().Units; }

private:
    // Does what GameMgr does in the game.
    struct Clockwork : Engine::Component {
        static constexpr int stepOrder = OrbFramework::StepOrder::gameManager;
        void OnFixedStep() override { Game::GameModelMgr::FixedTick(); }
        void OnStep() override {
            if (stage->choosesCards && OrbFramework::UIMgr::IsOpen("BattleSkillChooseUI"))
                Engine::Scene::FindPath("battleSkillItems_0")->Get<Engine::Button>()->Click();
            Game::GameModelMgr::Update();
        }
        BattleStage* stage = nullptr;
        BOOST_DESCRIBE_CLASS(Clockwork, (Engine::Component), (), (), ())
    };
    static inline const Engine::ComponentRegistration<Clockwork> registration{"BattleClockwork"};
};
