/*
 * Sets up a chapter battle in which tests place monsters, cast buffs and fire bullets by hand. The
 * constructor replaces the wave table, Start begins the battle, and the helpers then reach into
 * its managers. Buffs and bullets are sent in the first hero's name.
 */
#pragma once

#include "Engine/Assets/Assets.h"
#include "Engine/Assets/TextAsset.h"
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/Buff/BuffMgr.h"
#include "Scripts/Game/NewBattle/Bullet/BulletMgr.h"
#include "Scripts/Game/NewBattle/Bullet/NewBulletBase.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/Skill/SkillMgr.h"
#include "Scripts/Support/BattleStage.h"
#include "Scripts/Support/NewPlayer.h"

// What units do to each other, on the field of the first chapter: one monster comes by itself, and then no other. Call
// Start first.
class Combat : public NewPlayer {
public:
    using Attributes = std::vector<OrbFramework::AttributeValue>;
    static constexpr int monsterId = 6001;

    // The huge waveGapTime is what keeps further monsters away; with a short one they would mix
    // with those that a test adds.
    Combat() {
        BeginWith("WaveTableData", R"([{"id": 1, "level": 1, "wave": 1, "monsterLevel": 1, "monsterId": [6001],
            "monsterCount": [1], "refreshGapTime": {"min": 1, "max": 1}, "waveGapTime": {"min": 1e6, "max": 1e6}}])");
    }
    // Adds rows to a table of the game.
    void BeginWithMore(const std::string& rowType, const std::string& rows) {
        // Puts the new rows before the known ones by cutting the old opening bracket: {"id":9} and
        // [{"id":1}] become [{"id":9},{"id":1}]. The table needs a row already, or a comma would
        // be left at the end. This reads the game's own table, so a second call for the same one
        // drops the rows of the first.
        std::string known = Engine::Assets::Load<Engine::TextAsset>("Tables/" + rowType)->Text();
        BeginWith(rowType, "[" + rows + "," + known.substr(known.find('[') + 1));
    }

    static void Start() { BattleStage::Start(Game::GameModel::Chapter, 1); }
    static Game::BattleSystemBase& Battle() { return Game::GameModelMgr::Chapter(); }

    static Game::MapMonster& AddMonster(const Attributes& attributes = {{1, 10}, {2, 1000}, {3, 200}},
                                        Engine::Vector2 place = {0, 20}) {
        Game::MapMonster& monster = BattleStage::Units().InstantiateMonster(1, monsterId, attributes);
        monster.UpdatePos(place);
        return monster;
    }
    // Needs a started battle with at least one hero in the line-up.
    static Game::HeroCombat& Hero() { return *BattleStage::Units().Heroes().front(); }
    static Game::BuffBase* Cast(int buff, Game::CombatUnitBase& target, int source = 0) {
        return Battle().BuffMgr->CastBuffToTarget(buff, Hero().OnlyId, target, Hero().Attribute, source);
    }
    // By the first hero, with 100 attack.
    static Game::NewBulletBase& Shoot(int bulletId, Engine::Vector2 from, Engine::Vector2 direction,
                                      Game::CombatUnitBase* target = nullptr) {
        // A fresh collection with just the attack set, so the hero's own attributes aren't handed
        // to the bullet.
        Game::AttributeCollection shooter;
        shooter.ResetAttrValue(Game::EAttrType::Attack, 100);
        Game::NewBulletBase& bullet = Battle().BulletMgr->GetBulletInstance(bulletId, Hero().OnlyId, shooter, bulletId);
        bullet.Target = target;
        bullet.SetDirection(direction);
        bullet.Obj->transform.SetPosition(from);
        bullet.Obj->transform.SetRight(direction);
        // Comes last, when target, direction and place are set.
        bullet.Init();
        return bullet;
    }
    static float Defence(const Game::CombatUnitBase& unit) {
        return unit.Attribute.GetAttrValue(Game::EAttrResultType::Defence);
    }

    BattleStage stage;
};
