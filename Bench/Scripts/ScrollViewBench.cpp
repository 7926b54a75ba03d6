/*
 * Measures what a frame costs while a recycling list is pushed along, once with 100 rows and once
 * with 10,000. It builds a camera, a canvas and a list from an inline template, then moves the
 * list's content and runs one frame per iteration.
 */
#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Run/Content.h"
#include "Engine/Run/Frame.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <benchmark/benchmark.h>

using namespace Engine;

// A frame of a list that is being pushed, with so many rows: the long one costs what the short one does.
static void ScrollList(benchmark::State& state) {
    OpenContent();
    Scene::Create("camera")->Add<Camera>();
    SceneObject* root = Scene::Create("canvas");
    root->Add<Canvas>();
    auto content = Template::Parse(R"({"template": "RecyclingList", "set": {"content": {"children": [
        {"name": "itemBlueprint", "anchor": "topEdge", "size": [0, 60], "Label": {}}]}}})",
                                   "bench");
    auto* list = Scene::Instantiate(content->Root(), root)->Get<Game::TwScrollView>();
    int filled = 0;
    // Attached before Refresh, so that rows filled there at once are counted too.
    list->Event_OnRefreshScrollViewItem.Add([&filled](SceneObject&, int) { filled++; });
    list->Refresh(static_cast<int>(state.range(0)));
    float place = 0;
    for (auto _ : state) {
        // Goes up by 25 a frame to 3025, then jumps back to 0; 100 rows of 60 are 6000 high.
        place = place > 3000 ? 0 : place + 25;
        list->Content().transform.SetAnchoredPosition({0, place});
        Frame::Run(1 / 60.f);
    }
    state.counters["rows filled a frame"] = static_cast<double>(filled) / static_cast<double>(state.iterations());
    Scene::DestroyNow(root);
}
BENCHMARK(ScrollList)->Arg(100)->Arg(10'000)->Unit(benchmark::kMicrosecond);
