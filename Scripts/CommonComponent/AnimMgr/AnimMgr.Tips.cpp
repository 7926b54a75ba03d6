/*
 * Shows short messages above the screens, on widgets that come from pools and are put on the tip
 * canvas. Third-level tips start in TakeToast, which sends the previous one away and resets the
 * new one; the caller then moves it if there is a better place, and fills it last. A score goes on
 * in a score toast that is still out, if there is one. For first-level tips only the animation is
 * made here.
 */
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"

#include "Engine/Run/Time.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/CommonComponent/Tips/FirstLevelTip.h"
#include "Scripts/CommonComponent/Tips/SecondLevelTip.h"
#include "Scripts/CommonComponent/Tips/ThirdLevelTip.h"

using namespace Engine;
using namespace OrbFramework;

namespace Game {

constexpr float toastHeight = 450;  // above the middle of the screen

static ThirdLevelTip& TakeToast() {
    std::vector<ThirdLevelTip*> shown = PoolMgr_ThirdLevelTip::Out();
    if (!shown.empty()) shown.back()->PlayHideAnimation();
    ThirdLevelTip& toast = *PoolMgr_ThirdLevelTip::Get();
    toast.Owner().SetParent(&PoolMgr::TipCanvas(), false);
    // A pooled toast may still stand where its last use put it, so scale and place are set anew.
    toast.GetTransform().SetLocalScale({1, 1, 1});
    toast.GetTransform().SetLocalPosition({0, toastHeight, 0});
    return toast;
}

// Where the screen has a place for it, so that it covers nothing that matters there.
static bool PutWhereTheScreenWants(ThirdLevelTip& toast, const UIBase* screen, std::string_view placeName) {
    const SceneObject* place = screen ? screen->Owner().FindDescendant(placeName) : nullptr;
    if (place) toast.GetTransform().SetPosition(place->transform.Position());
    return place;
}

void AnimMgr::ShowThirdLevelTip(std::string_view text) {
    ThirdLevelTip& toast = TakeToast();
    PutWhereTheScreenWants(toast, UIMgr::CurrentUI(), "toastPlace");
    toast.Show(text, ThirdLevelTip::Layout::Text);
}

void AnimMgr::ShowThirdLevelTip(std::string_view text, Vector3 worldPosition) {
    ThirdLevelTip& toast = TakeToast();
    toast.GetTransform().SetPosition(worldPosition);
    // Taken off in local units once the world position is set, so that the 30 follow the scale of
    // the canvas.
    toast.GetTransform().SetLocalPosition(toast.GetTransform().LocalPosition() - Vector3{0, 30, 0});  // it rises there
    toast.Show(text, ThirdLevelTip::Layout::TextAtPlace);
}

static ThirdLevelTip& TakeScore() {
    const auto shown = PoolMgr_ThirdLevelTip::Out();
    const auto score = std::ranges::find_if(shown, &ThirdLevelTip::ShowsScore);
    return score == shown.end() ? TakeToast() : **score;
}

// A dialog without a place of its own leaves it to the screen below.
void AnimMgr::ShowThirdLevelTip_Power(int64_t oldScore, int64_t newScore) {
    ThirdLevelTip& toast = TakeScore();
    const UIBase* screen = UIMgr::CurrentUI();
    // Goes down through the dialogs and stops at the first screen that has the place or is no
    // dialog. If none has it, the toast stays at TakeToast's height, or where the score toast
    // already stands.
    while (screen && !PutWhereTheScreenWants(toast, screen, "powerTipPlace"))
        screen = UIMgr::IsDialog(*screen) ? screen->PreviousUI() : nullptr;
    toast.ShowScore(oldScore, newScore);
}

void AnimMgr::ShowPackageFullTip(int itemType) {
    constexpr double fakeItemTipTextInterval = 3;
    // Starts at -3 so that a tip at time 0 passes: 0 - (-3) is not below 3. All item types share
    // this time, so a second full resource within the interval stays silent.
    static double lastfakeItemTipTextTime = -fakeItemTipTextInterval;
    if (Time::Now() - lastfakeItemTipTextTime < fakeItemTipTextInterval) return;
    lastfakeItemTipTextTime = Time::Now();
    // The item's own text has the id 113000000 plus its type: 101 gives 113000101.
    ShowThirdLevelTip(L10Mgr::GetText(Texts::storageFull, L10Mgr::GetText(113000000 + itemType)));
}

void AnimMgr::ShowSecondLevelTip(std::string_view text) {
    // Earlier tips of this kind are not sent away here, unlike toasts.
    SecondLevelTip& tip = *PoolMgr_SecondLevelTip::Get();
    tip.Owner().SetParent(&PoolMgr::TipCanvas(), false);
    tip.GetTransform().SetLocalScale({1, 1, 1});
    tip.GetTransform().SetAnchoredPosition({0, -100});
    tip.Refresh(text);
}

Sequence AnimMgr::PlayFirstLevelTipAnimation(FirstLevelTip& tip, Action onEnd) {
    Label& content = tip.Content();
    SceneObject& moved = content.Owner();
    // Ends what still moves the label, or two tweens would set its height at once.
    Tweens::KillAll(moved);
    moved.transform.SetAnchoredPosition({});
    // Rises to 40, 60 and 80 in .35, .35 and 1 s, so it slows down in steps. It fades in during
    // the first part and out during the last, and onEnd runs after 1.7 s.
    return Sequence(&moved)
        .Append(MoveAnchoredYTo(moved, 40, .35f).SetEase(Ease::Linear))
        .Join(FadeTo(content, 1, .35f))
        .Append(MoveAnchoredYTo(moved, 60, .35f).SetEase(Ease::Linear))
        .Append(MoveAnchoredYTo(moved, 80, 1).SetEase(Ease::Linear))
        .Join(FadeTo(content, 0, 1))
        .Call(std::move(onEnd));
}

}
