/*
 * Brings the views of guides onto the screen, moves them between the widgets that they fill and
 * the tutorial's canvas, and takes them away. uiDic keeps them by guide: showing reuses a view, or
 * takes over that of a completed guide, before it instantiates a new one. Following the screens
 * then decides, for the current guide of each unlocked section, whether its view is visible.
 * Hiding and closing first bring the view back to the canvas.
 */
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideSystem.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideComponent_Button.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideUI.h"

#include <algorithm>

using namespace OrbFramework;
using Engine::Scene;
using Engine::SceneObject;

namespace Game {

void NoviceGuideSystem::ShowTheGuide(int id) {
    Debug::LogI([&] { return Format("展示指定引导：{0}", id); });
    if (Guide* guide = Find(id)) ShowUI(*guide);
}

void NoviceGuideSystem::HideTheGuide(int id) {
    Debug::LogI([&] { return Format("隐藏指定引导：{0}", id); });
    if (Guide* guide = Find(id)) HideUI(*guide);
}

void NoviceGuideSystem::CloseTheGuide(int id) {
    if (Guide* guide = Find(id)) Close(*guide);
}

void NoviceGuideSystem::ClearAllGuildUI() {
    for (auto& [id, guide] : guideDic) {
        StopListening(guide);
        // A running timer's callback holds a reference to its guide, and Clear() erases the guides
        // right after this.
        TimerMgr::Stop(guide.delayTimer);
    }
    for (auto& [id, view] : std::exchange(uiDic, {}))
        if (view) Scene::DestroyNow(view.Get());
}

// ---- views ----

static bool IsWaiting(const NoviceGuideSingleData& guide) {
    // A guide stays Unlocked while its completion is delayed, but its view is already leaving, so
    // the timer has to be looked at too.
    return guide.state == NoviceGuideState::Unlocked && guide.delayTimer == 0;
}

void NoviceGuideSystem::FollowScreens() {
    for (const auto& [id, section] : sectionDic) {
        Guide* guide = section.state == NoviceGuideState::Unlocked ? Find(section.currentIndex) : nullptr;
        if (guide && IsWaiting(*guide)) FollowScreen(*guide);
    }
}

// Two views at once would hide each other's words: the later one speaks.
void NoviceGuideSystem::FollowScreen(Guide& guide) {
    constexpr double readingTime = 4;
    const auto view = uiDic.find(guide.id);
    // ShowUI calls FollowScreens again, but only once the view exists, so the nested pass doesn't
    // come back here for this guide.
    if (view == uiDic.end() || !view->second) return ShowUI(guide);
    auto speaksOver = [&](const auto& shown) {
        const Guide& other = guideDic.at(shown.first);
        // Of two waiting guides shown at 10 and 12 seconds, the one from 10 is hidden until the
        // other is completed or loses its place. Equal times silence neither.
        return shown.second && other.shownAt > guide.shownAt && IsWaiting(other) && FindPlace(other);
    };
    const bool isFree = FindPlace(guide) && std::ranges::none_of(uiDic, speaksOver);
    const bool isRead = guide.completeType == CompleteType_2 && Engine::Time::Now() - guide.shownAt > readingTime;
    // The time runs from the showing, even while the view is hidden. Shown at 10 and covered, the
    // guide is only hidden by a pass at 12, but a pass at 15 completes it.
    if (!isFree && isRead) return Forward(guide.section);
    view->second->SetActive(isFree);
    // The button may have come only with the present screen, so each pass tries again until one is
    // found.
    if (guide.completeType == CompleteType_3 && !guide.specifiedButton) Listen(guide);
}

// The widget that the guide's view fills: none while it isn't in its place on the screen, or lies under another one.
SceneObject* NoviceGuideSystem::FindPlace(const Guide& guide) const {
    if (guide.uiAttackTo.empty()) return UICanvas.Get();
    if (AreWidgetsMoving()) return nullptr;
    SceneObject* place = Scene::FindPath(guide.uiAttackTo);
    const UIBase* screen = place ? place->GetInParents<UIBase>() : nullptr;
    // A widget with no UIBase above it is in place as soon as it is found; others only while their
    // screen is the current one.
    return screen && screen != UIMgr::CurrentUI() ? nullptr : place;
}

// Who has had their say makes room at once, or would be seen twice. The same one in the same kind of view talks on.
void NoviceGuideSystem::TakeTheWord(const Guide& next) {
    // This may add an entry, but references into a std::map stay valid, so `own` can receive a
    // view in the middle of the walk. The earlier guide's entry is then empty, and hiding or
    // closing that guide no longer touches the view.
    auto& own = uiDic[next.id];
    for (auto& [id, view] : uiDic) {
        Guide& last = guideDic.at(id);
        if (!view || last.state != NoviceGuideState::Completed) continue;
        if (!own && last.uiName == next.uiName && last.npcId == next.npcId)
            own = std::exchange(view, nullptr);
        else
            Close(last);
    }
}

// None for a guide without a view, and while there is no place for it.
SceneObject* NoviceGuideSystem::PutInPlace(const Guide& guide) {
    if (guide.uiName.empty()) return nullptr;
    SceneObject* parent = FindPlace(guide);
    // This only postpones the view: FollowScreens comes back for a current guide that still waits.
    if (!parent && !guide.uiAttackTo.empty()) {
        Debug::LogI([&] { return Format("{0} isn't on the screen", guide.uiAttackTo); });
        return nullptr;
    }
    TakeTheWord(guide);
    auto& view = uiDic[guide.id];
    if (!view) view = Scene::Instantiate(ResMgr::Load<Engine::Template>(guide.uiName)->Root(), parent);
    // A reused view still has the parent and size that TakeBack gave it, so its whole placement is
    // set anew.
    view->SetParent(parent);
    view->transform.SetLocalPosition({});
    view->transform.SetLocalScale({1, 1, 1});
    view->transform.SetOffsets({}, {});
    view->SetActive(true);
    return view.Get();
}

// A view that says goodbye no longer depends on the widget that it belonged to.
SceneObject* NoviceGuideSystem::TakeBack(const Guide& guide) {
    const auto found = uiDic.find(guide.id);
    if (found == uiDic.end() || !found->second) return nullptr;
    SceneObject* view = found->second.Get();
    // Read before the change of parent, because a size that depends on the parent would change
    // with it.
    const Engine::Vector2 size = view->transform.Size();
    view->SetParent(UICanvas.Get());
    view->transform.SetSize(size);
    return view;
}

void NoviceGuideSystem::ShowUI(Guide& guide) {
    if (const SceneObject* view = PutInPlace(guide)) {
        // Has to be set before FollowScreens, which compares these times to decide which view
        // speaks.
        guide.shownAt = Engine::Time::Now();
        for (auto* part : view->GetAllInChildren<NoviceGuideUI>(true)) {
            part->Owner().SetActive(true);
            part->Show(guide.id);
        }
        if (guide.sound != 0) audioSource = SoundMgr::Instance().Play(guide.sound);
        FollowScreens();
    }
    // FollowScreens may already have attached the listener; a second one would replace the only
    // reference through which the first can be removed. Guides without a view get theirs here too.
    if (guide.completeType == CompleteType_3 && !guide.specifiedButton) Listen(guide);
}

void NoviceGuideSystem::HideUI(Guide& guide) {
    StopListening(guide);
    const SceneObject* view = TakeBack(guide);
    if (!view) return;
    for (auto* part : view->GetAllInChildren<NoviceGuideUI>()) part->Hide();
    SoundMgr::Instance().Stop(audioSource);
}

void NoviceGuideSystem::Close(Guide& guide) {
    StopListening(guide);
    SceneObject* view = TakeBack(guide);
    if (!view) return;
    // Unlike HideUI, this takes the view off the screen at once, before its parts are told.
    view->SetActive(false);
    for (auto* part : view->GetAllInChildren<NoviceGuideUI>(true)) part->Close();
}

// ---- the game's own buttons ----

void NoviceGuideSystem::Listen(Guide& guide) {
    SceneObject* button = Scene::FindPath(guide.completeCondition);
    if (!button) return Debug::LogI([&] { return Format("{0} isn't on the screen", guide.completeCondition); });
    guide.specifiedButton = button->Add<NoviceGuideComponent_Button>();
    guide.specifiedButton->AddEvent(guide.id);
}

void NoviceGuideSystem::StopListening(Guide& guide) {
    if (guide.specifiedButton) Scene::Destroy(guide.specifiedButton.Get());
    guide.specifiedButton = nullptr;
}

}
