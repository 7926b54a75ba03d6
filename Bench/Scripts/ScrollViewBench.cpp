#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Run/Frame.h"
#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <benchmark/benchmark.h>

using namespace Engine;

// A frame of a list that is being pushed, with so many rows: the long one costs what the short one does.
static void ScrollList(benchmark::State& state) {
    SceneObject* root = Scene::Create("canvas");
    root->Add<Camera>();
    root->Add<Canvas>();
    auto content = Template::Parse(R"({"template": "RecyclingList", "set": {"content": {"children": [
        {"name": "itemBlueprint", "anchor": "topEdge", "size": [0, 60], "Label": {}}]}}})",
                                   "bench");
    auto* list = Scene::Instantiate(content->Root(), root)->Get<Game::TwScrollView>();
    list->Refresh(static_cast<int>(state.range(0)));
    float place = 0;
    for (auto _ : state) {
        place = place > 3000 ? 0 : place + 25;
        list->Content().transform.SetAnchoredPosition({0, place});
        Frame::Run(1 / 60.f);
    }
    Scene::DestroyNow(root);
}
BENCHMARK(ScrollList)->Arg(100)->Arg(10'000)->Unit(benchmark::kMicrosecond);
