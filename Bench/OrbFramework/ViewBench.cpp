// Showing a view that exists already, and hiding it: the work of a frame's budget that opening a screen may take.
#include "Engine/Core/Log.h"
#include "Engine/Run/Content.h"
#include "Engine/Run/Frame.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

#include <benchmark/benchmark.h>

using namespace OrbFramework;

static void ShowAndHideView(benchmark::State& state) {
    Engine::OpenContent();
    Engine::Log::toConsole = false;
    ResMgr::Initialize();
    UIMgr::ShowUI("PopupWindowsUI_Small");
    UIMgr::HideUI("PopupWindowsUI_Small");
    for (auto _ : state) {
        UIMgr::ShowUI("PopupWindowsUI_Small");
        UIMgr::HideUI("PopupWindowsUI_Small");
    }
}
BENCHMARK(ShowAndHideView)->Unit(benchmark::kMicrosecond);

// The least that it can be: the same objects switched on and off.
static void SwitchObjects(benchmark::State& state) {
    Engine::SceneObject& view = UIMgr::ShowUI("PopupWindowsUI_Small")->Owner();
    for (auto _ : state) {
        view.SetActive(false);
        view.SetActive(true);
    }
}
BENCHMARK(SwitchObjects)->Unit(benchmark::kMicrosecond);
