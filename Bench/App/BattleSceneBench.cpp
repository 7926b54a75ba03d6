// A chapter's battle with its display: 9 heroes, and as many monsters as the argument says.
#include "Bench/App/DrawnGame.h"
#include "Bench/Scripts/Crowd.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"

using namespace Engine;
using namespace Game;

// The first argument is the number of monsters; the second says whether each measured frame is
// also drawn.
static void BattleFrame(benchmark::State& state) {
    auto monsters = static_cast<int>(state.range(0));
    DrawnGame game;
    // After the click 300 frames pass unmeasured, five seconds at the default step of 1/60.
    game.enter = [monsters] {
        Crowd::SeatNineHeroes();
        NoviceGuideMgr::Instance->Skip();
        Scene::Find("adventureButton")->Get<Button>()->Click();
        for (int frame = 0; frame < 300; frame++) DrawnGame::PassFrame();
    };
    // Runs ahead of each measured frame: takes the first card if one is on offer, then tops the
    // monsters up, so that the load stays the same throughout.
    game.beforeEach = [monsters] {
        if (auto* card = Scene::FindPath("battleSkillItems_0")) card->Get<Button>()->Click();
        Crowd::FillField(monsters);
    };
    game.frames = 600;
    game.Measure(state, state.range(1));
}
BENCHMARK(BattleFrame)
    ->ArgNames({"monsters", "drawn"})
    ->ArgsProduct({{40, 100}, {0, 1}})
    ->Iterations(1)
    ->UseManualTime()
    ->Unit(benchmark::kMicrosecond);
