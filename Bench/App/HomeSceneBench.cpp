// The home scene, while the board plays by itself.
#include "Bench/App/DrawnGame.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Toggle.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"

using namespace Engine;
using namespace Game;

static void HomeFrame(benchmark::State& state) {
    DrawnGame game;
    game.enter = [] {
        NoviceGuideMgr::Instance->Skip();  // its mask would hide half of the scene
        Scene::Find("autoMergeToggle")->Get<Toggle>()->SetOn(true);
    };
    game.Measure(state, state.range(0));
}
BENCHMARK(HomeFrame)->ArgName("drawn")->Arg(0)->Arg(1)->Iterations(1)->UseManualTime()->Unit(benchmark::kMicrosecond);
