/*
 * Keeps two records of the views: uiDic holds those created, by name, and uiList those shown,
 * bottom first. ShowUI creates a view if needed, puts it on top with a higher sorting order and
 * runs its OnShow; HideUI takes it off the list but keeps the object for reuse. After both,
 * HideWhatIsCovered recomputes from the list which views are visible. References can go empty when
 * objects are destroyed, so the list is read through Shown, which drops them.
 */
#include "OrbFramework/Module/UIMgr/UIMgr.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Log.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/UIAnimation/UIAnimation.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/Format.h"

#include <algorithm>

using namespace Engine;

namespace OrbFramework {

// ---- set-up ----

void UIMgr::Initialize(Camera* camera, SortingLayerName defaultLayer) {
    SetUICamera(camera);
    sortingLayer = defaultLayer;
}

void UIMgr::PredefindeSortingLayer(std::string_view name, SortingLayerName layer) {
    // The first layer given for a name stays; a second one is logged and ignored.
    if (!sortingLayerDic.emplace(GetUIName(name), layer).second)
        Debug::LogE([&] { return Format("重复的预定义-{0}-层级", layer); });
}

std::string UIMgr::GetUIName(std::string_view className) {
    constexpr std::string_view suffix = "Ctrl";
    std::string name(className);
    // Removes the suffix wherever it stands, so \"MainSceneUICtrl\" becomes \"MainSceneUI\" and a
    // name without it passes unchanged. Callers may thus give either form.
    for (size_t at; (at = name.find(suffix)) != name.npos;) name.erase(at, suffix.size());
    return name;
}

SceneObject& UIMgr::UIRoot() {
    if (!uiRoot) uiRoot = Scene::Find("UIRoot");
    if (!uiRoot) uiRoot = Scene::Create("UIRoot");
    return *uiRoot;
}

Camera* UIMgr::UICamera() { return uiCamera.Get(); }

void UIMgr::SetUICamera(Camera* camera) { uiCamera = camera; }

// ---- which views there are ----

UIMgr::ViewList& UIMgr::Shown() {
    // Callers get the list itself, not a copy: what Show erases or adds there changes uiList.
    std::erase_if(uiList, [](const Ref<UIBase>& view) { return !view; });
    return uiList;
}

UIBase* UIMgr::CurrentUI() {
    const ViewList& shown = Shown();
    return shown.empty() ? nullptr : shown.back().Get();
}

UIBase* UIMgr::GetUI(std::string_view name) {
    UIBase* view = Created(GetUIName(name));
    const ViewList& shown = Shown();
    // A null view is not found either, since Shown has dropped the empty references.
    return std::find(shown.begin(), shown.end(), view) == shown.end() ? nullptr : view;
}

UIBase* UIMgr::Created(std::string_view name) {
    auto found = uiDic.find(name);
    return found == uiDic.end() ? nullptr : found->second.Get();
}

UIBase* UIMgr::Neighbour(const UIBase& view, int distance) {
    const ViewList& shown = Shown();
    auto found = std::find(shown.begin(), shown.end(), &view);
    auto index = found - shown.begin() + distance;
    // The test of found is needed beside the range: with three views shown, a hidden one at
    // distance -1 gives index 3 - 1 = 2, which is in range but no neighbour.
    bool exists = found != shown.end() && index >= 0 && index < std::ssize(shown);
    return exists ? shown[static_cast<size_t>(index)].Get() : nullptr;
}

// ---- showing ----

static const UIAnimation* PanelOf(const UIBase& view) { return view.Owner().GetInChildren<UIAnimation>(); }

// A view without a UIAnimation is neither dialog nor page, and so covers nothing.
bool UIMgr::IsDialog(const UIBase& view) {
    const UIAnimation* panel = PanelOf(view);
    return panel && panel->HasMask();
}

bool UIMgr::IsPage(const UIBase& view) {
    const UIAnimation* panel = PanelOf(view);
    return panel && !panel->HasMask();
}

// The page that comes over what was there.
static Ref<UIBase> arriving;
static Tween arrival;

static Tween& FadeIn(UIBase& page) {
    auto& group = *page.Owner().GetOrAdd<CanvasGroup>();
    group.SetAlpha(0);
    // One page fades in at a time. An earlier one that is cut short is no longer the arriving
    // page, so HideWhatIsCovered sets its alpha outright.
    arrival.Kill();
    arriving = &page;
    return arrival = FadeTo(group, 1, UIAnimation::PAGE_ANIMATION_TIME).SetUnscaled();
}

// Nothing is drawn below a page that stands. Dialogs that lie on each other would darken the screen twice and talk at
// the same time: only the uppermost is seen.
static void HideWhatIsCovered(const std::vector<Ref<UIBase>>& shown) {
    constexpr float fadeTime = .2f;
    static Tween fade;  // of the dialog that is being covered
    // A fade still running would go on changing an alpha that the loop below sets anew.
    fade.Kill();
    bool isBelowPage = false;
    int dialogsAbove = 0;
    // Goes from top to bottom. With page P below dialogs A, B and C, C is on top and stays
    // visible, B has one dialog above and fades out, A has two and vanishes at once, P stays
    // visible, and everything under P gets alpha 0.
    for (auto view = shown.rbegin(); view != shown.rend(); ++view) {
        auto& group = *(*view)->Owner().GetOrAdd<CanvasGroup>();
        const UIAnimation* panel = PanelOf(**view);
        const bool isDialog = panel && panel->HasMask(), isArriving = *view == arriving && arrival.IsPlaying();
        if (isBelowPage || (isDialog && dialogsAbove > 1))
            group.SetAlpha(0);
        else if (isDialog && dialogsAbove == 1)
            fade = FadeTo(group, 0, fadeTime).SetUnscaled();
        else if (!isArriving)
            group.SetAlpha(1);
        dialogsAbove += isDialog;
        // A page that is still fading in doesn't count yet, so what lies below shows through until
        // the fade ends and this function runs again.
        isBelowPage |= panel && !isDialog && !isArriving;
    }
}

static void PlaySound(const UIBase& view, SDEnum sound) {
    if (SoundMgr::CheckTheUIShouldPlaySound(view)) SoundMgr::Instance().Play(sound);
}

UIBase* UIMgr::ShowUI(std::string_view viewName, const UIArgs& args) {
    std::string name = GetUIName(viewName);
    UIBase* view = Created(name);
    if (!view) view = CreateUI(name);
    // The view is still returned in this case, but OnShow doesn't run and the new arguments are
    // dropped.
    bool isLeftAlone = view && view == CurrentUI() && !args.IsEmpty();
    if (view && !isLeftAlone) Show(*view, args);
    return view;
}

static void ReportMissing(std::string_view name) { Log::ContentError(name, "there is no such view"); }

UIBase* UIMgr::CreateUI(const std::string& name) {
    if (!ResMgr::Have(name)) {
        ReportMissing(name);
        return nullptr;
    }
    auto* viewTemplate = ResMgr::Load<Template>(name);
    if (!viewTemplate || !viewTemplate->Get<UIBase>()) {
        Debug::LogE([&] { return "要创建的UI不存在: " + name; });
        return nullptr;
    }
    viewTemplate->CheckFields();
    SceneObject& object = *Scene::Instantiate(viewTemplate->Root(), &UIRoot());
    object.SetName(name);
    auto layer = sortingLayerDic.find(name);
    auto* canvas = object.GetOrAdd<Canvas>();
    canvas->SetCamera(uiCamera);
    // Just the layer is settled here; the template's order stands until Show assigns one.
    canvas->SetSorting(ToText(layer == sortingLayerDic.end() ? sortingLayer : layer->second), canvas->SortingOrder());
    auto* view = object.Get<UIBase>();
    view->name = name;
    // Entered before OnCreate, so that a lookup by name from there finds this view instead of
    // creating a second.
    uiDic[name] = view;
    view->OnCreate();
    Event_UICreated.Raise(*view);
    return view;
}

void UIMgr::Show(UIBase& view, const UIArgs& args) {
    Debug::LogI([&] { return "UIMgr ShowUI: " + view.Name(); });
    if (!args.IsEmpty()) Event_UIWillShow.Raise(view);
    // A view below the top leaves its place first; the one on top rises above its own order.
    ViewList& shown = Shown();
    // Asked before the view leaves the list; afterwards a view raised from below would look newly
    // opened and fade in.
    const bool wasOpen = IsOpen(view.Name());
    if (&view != CurrentUI()) std::erase(shown, &view);
    // With views at 1200, 1400 and 1600, showing the middle one again gives it 1600 + 200 = 1800.
    int order = NextSortingOrder();
    if (&view != CurrentUI()) shown.push_back(&view);
    ResMgr::StartRecordUIAsset(view.Name());
    view.Owner().SetActive(true);
    // The order is set before OnShow because ShowMask, if called there, derives the mask's order
    // from it.
    view.UICanvas()->SetSorting(view.UICanvas()->SortingLayer(), order);
    view.OnShow(args);
    if (!wasOpen && IsPage(view)) FadeIn(view).OnComplete([] { HideWhatIsCovered(Shown()); });
    HideWhatIsCovered(Shown());
    PlaySound(view, SDEnum::sfx_ui_open);
    ResMgr::StopRecordUIAsset();
    Event_UIShow.Raise(view);
}

int UIMgr::NextSortingOrder() {
    // The first view gets 1000 + 200 = 1200, and numbering starts there again once all are hidden.
    int highest = Default_SortingOrder;
    for (const auto& view : Shown()) highest = std::max(highest, view->UICanvas()->SortingOrder());
    return highest + orderStep;
}

// ---- hiding ----

void UIMgr::HideUI(std::string_view viewName) {
    const UIBase* top = CurrentUI();
    if (!top) return;
    std::string name = GetUIName(viewName);
    // A view that was created but isn't shown now also goes through the whole hide, with OnHide
    // and the events.
    if (UIBase* view = Created(name)) return HideUI(*view);
    if (!ResMgr::Have(name)) return ReportMissing(name);
    Debug::LogE([&] { return "试图Hide不在实例字典中的UI: " + name + "最上层的UI: " + top->Name(); });
}

void UIMgr::HideUI(UIBase& view) {
    Debug::LogI([&] { return "UIMgr HideUI: " + view.Name(); });
    // Leaves the list before OnHide, so that code run from there already sees the next view as
    // CurrentUI.
    std::erase(uiList, &view);
    view.Owner().SetActive(false);
    view.OnHide();
    view.HideMask();
    HideWhatIsCovered(Shown());
    PlaySound(view, SDEnum::sfx_ui_close);
    Event_UIHide.Raise(view);
    Event_UIBecameTopCauseByOtherUIClose.Raise(view);
}

void UIMgr::HideDownTo(size_t count) {
    while (Shown().size() > count) HideUI(*CurrentUI());
}

bool UIMgr::IsMainOnTop() {
    const UIBase* top = CurrentUI();
    // An empty list counts as well, which ends HideAllUIButMain when the home view isn't shown.
    return !top || top->Name() == "MainSceneUI";
}

void UIMgr::HideAllUIButMain() {
    while (!IsMainOnTop()) HideUI(*CurrentUI());
}

void UIMgr::BackwardToUI(UIBase& view) {
    // Checked first, since the loop below would otherwise hide every view in search of the target.
    if (!IsOpen(view.Name())) return Debug::LogE([&] { return "回退目标不存在: " + view.Name(); });
    while (CurrentUI() && CurrentUI() != &view) HideUI(*CurrentUI());
}

void UIMgr::BackwardToUI(std::string_view viewName) {
    std::string name = GetUIName(viewName);
    UIBase* view = Created(name);
    if (!view) return Debug::LogE([&] { return "回退目标不存在: " + name; });
    BackwardToUI(*view);
}

void UIMgr::DestoryUI(std::string_view viewName) {
    std::string name = GetUIName(viewName);
    UIBase* view = Created(name);
    if (!view) return;
    // With the entry gone, the next ShowUI builds the view anew from its template and runs
    // OnCreate again.
    uiDic.erase(name);
    Scene::Destroy(&view->Owner());
}

}
