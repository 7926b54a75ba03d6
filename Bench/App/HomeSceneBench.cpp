// The home scene, while the board plays by itself.
#include "Bench/App/DrawnGame.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Toggle.h"

using namespace Engine;

static void HomeFrame(benchmark::State& state) {
    DrawnGame game{[] { Scene::Find("autoMergeToggle")->Get<Toggle>()->SetOn(true); }, {}};
    game.Measure(state, state.range(0));
}
BENCHMARK(HomeFrame)->ArgName("drawn")->Arg(0)->Arg(1)->Iterations(1)->UseManualTime()->Unit(benchmark::kMicrosecond);
