/*
 * Runs a column of shortcut buttons: a tap opens the screen behind a button, and the models decide
 * which of the buttons for limited offers are there. OnCreated adds the listeners; after that,
 * OnEnabled and the models' events lead to the same checks, which read the models afresh, so the
 * order in which answers arrive doesn't matter. ShowUntil also sets a timer that takes an event's
 * button away when the event ends. Apart from all this, OnLateStep works out from the current
 * layout how far each button fades and what the arrow shows.
 */
#include "Scripts/Game/UI/MergeSceneUI/ActivityButtonsCtrl.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Layout.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/ActivityNewModel.h"
#include "Scripts/Game/PlayerData/FirstGiftUIModel.h"
#include "Scripts/Game/PlayerData/HeroPackModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CumulativeRechargeLotteryUI/CumulativeRechargeLotteryModel.h"
#include "Scripts/Game/UI/CumulativeRechargeLotteryUI/CumulativeRechargeLotteryUICtrl.h"
#include "Scripts/Game/UI/DailyCountOfForgingGetUI/DailyCountOfForgingGetUICtrl.h"
#include "Scripts/Game/UI/FirstGiftUI/FirstGiftUICtrl.h"
#include "Scripts/Game/UI/ForgeActivityUI/ForgeActivityModel.h"
#include "Scripts/Game/UI/ForgeActivityUI/ForgeActivityUICtrl.h"
#include "Scripts/Game/UI/HeroPackUI/HeroPackUICtrl.h"
#include "Scripts/Game/UI/LevelPassUI/LevelPassUICtrl.h"
#include "Scripts/Game/UI/MonthCardNewUI/MonthCardNewUICtrl.h"
#include "Scripts/Game/UI/OnlineRewardsUI/OnlineRewardsUICtrl.h"
#include "Scripts/Game/UI/PassUI/PassUICtrl.h"
#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftUICtrl.h"
#include "Scripts/Game/UI/SevenDaySignInUI/SevenDaySignInModel.h"
#include "Scripts/Game/UI/SevenDaySignInUI/SevenDaySignInUICtrl.h"

namespace Game {

REGISTER_COMPONENT(ActivityButtonsCtrl)

template <class Screen>
static void Open() {
    OrbFramework::UIMgr::ShowUI<Screen>();
}

// A battle may have begun before the server has answered.
static void ShowHeroPack() {
    if (GameMgr::CurrentState() == GameState::MergeScene) Open<HeroPackUICtrl>();
}

void ActivityButtonsCtrl::OnCreated() {
    const struct {
        Engine::Ref<Engine::Button> button;
        void (*open)();
    } entries[] = {
        {firstChargeBtn, &Open<PurchaseGiftUICtrl>},
        {firstGiftBtn, &Open<FirstGiftUICtrl>},
        {monthCardBtn, &Open<MonthCardNewUICtrl>},
        {signInBtn, &Open<SevenDaySignInUICtrl>},
        {giftBtn, &Open<OnlineRewardsUICtrl>},
        {passBtn, &Open<PassUICtrl>},
        {levelPassBtn, &Open<LevelPassUICtrl>},
        {dailyCountOfForgingGetBtn, &Open<DailyCountOfForgingGetUICtrl>},
        {cumulativeRechargeLotteryBtn, &Open<CumulativeRechargeLotteryUICtrl>},
        {forgeActivityBtn, &Open<ForgeActivityUICtrl>},
    };
    // A shortcut that just opens a screen needs no more than a row above. The draw fund's button
    // and the arrow stay out of the table because they do something else first.
    for (const auto& [button, open] : entries) button->Event_Clicked.Add(this, open);
    drawFundBtn->Event_Clicked.Add(this, [] { HeroPackModel::GetDrawFundData(&ShowHeroPack); });
    scrollArrow->Event_Clicked.Add(this, &ActivityButtonsCtrl::ScrollOn);
    // Refusals are listened to as well as answers: an event that turns out not to be open has to
    // lose its button. One handler serves them all, since it checks all three events each time.
    for (auto* event :
         {&ActivityNewModel::Event_RequestActivityOpenInfoSucceed, &HeroPackModel::Event_DrawFundDataChanged,
          &CumulativeRechargeLotteryModel::OnStatesReceived, &CumulativeRechargeLotteryModel::OnNotOpen,
          &ForgeActivityModel::Event_RequesForgeActivityDataSucceed, &ForgeActivityModel::Event_NotOpen})
        event->Add(this, &ActivityButtonsCtrl::CheckToShowEvents);
    FirstGiftUIModel::OnFirstGiftPurchased.Add(this, [this] { firstGiftBtn->Owner().SetActive(false); });
    SevenDaySignInModel::OnStatusChange.Add(this, &ActivityButtonsCtrl::CheckToShowSignIn);
}

// Also after a battle, which may have brought the player far enough for an event.
void ActivityButtonsCtrl::OnEnabled() {
    firstGiftBtn->Owner().SetActive(!FirstGiftUIModel::IsFirstGiftPurchased());
    CheckToShowSignIn();
    CheckToShowEvents();
}

// Until they are laid out the buttons lie on one spot, and would all seem to fit.
void ActivityButtonsCtrl::OnStart() { Engine::Layout::Rebuild(*scroll->Content()); }

// No button is seen cut in two: it fades on its way over the edge.
static float AlphaAt(const Engine::Rect& place, float overEdge) {
    // With a height of 100, a button is fully seen up to 4 over the edge, half seen at 14 and gone
    // at 24. A negative overhang, inside the view, is clamped to 1.
    return std::clamp(1.2f - 5 * (overEdge / place.height), 0.f, 1.f);
}

// The arrow points down until all was seen, then back to the first, and has a badge while a faded button there is lit.
void ActivityButtonsCtrl::OnLateStep() {
    const Engine::Rect view = scroll->Viewport().transform.WorldRect();
    const auto& buttons = *scroll->Content();
    const bool leadsBack = IsAtEnd();
    // How far the list has been moved up: 0 at its top, growing towards the end.
    const float scrolled = buttons.transform.WorldRect().Max().y - view.Max().y;
    bool isWaiting = false, isTooLong = false;
    for (int i = 0; i < buttons.ChildCount(); i++) {
        const Engine::SceneObject& button = *buttons.Child(i);
        const Engine::Rect place = button.transform.WorldRect();
        // Positive when the button sticks out past that edge, negative while it is inside. World y
        // grows upwards, so y is the lower edge and Max().y the upper one.
        const float below = view.y - place.y, above = place.Max().y - view.Max().y;
        // The content's children each need a CanvasGroup, and one named "lit" below them; neither
        // is checked for.
        button.Get<Engine::CanvasGroup>()->SetAlpha(AlphaAt(place, std::max(below, above)));
        // Looks just at the side the arrow leads to: above once the end is reached, else below.
        const bool isThere = AlphaAt(place, leadsBack ? above : below) < 1;
        isWaiting |= isThere && button.Find("lit")->IsActive();
        // Adding the scrolled way undoes the scrolling, so the arrow doesn't come and go as the
        // list moves. A button now 30 inside the view, in a list scrolled by 200, would stick out
        // by 170 at the top. Hidden buttons don't count.
        isTooLong |= button.IsActive() && AlphaAt(place, below + scrolled) < 1;  // with the list at its top
    }
    scrollArrow->Owner().SetActive(isTooLong);
    scrollArrow->GetTransform().SetAngle(leadsBack ? 180 : 0);
    scrollBadge->SetActive(isWaiting);
}

// The position runs from 1 at the top to 0 at the end; the margin allows for a scroll that stops
// just short.
bool ActivityButtonsCtrl::IsAtEnd() const { return scroll->NormalizedPosition().y < .01f; }

// By the rows that are seen at once; from the end back to the first.
void ActivityButtonsCtrl::ScrollOn() {
    const float seen = scroll->Viewport().transform.Size().y, all = scroll->Content()->transform.Size().y;
    // Whole rows only, so that a button cut by the edge comes into full view next. A view of 500
    // with rows of 120 moves by 480. The gift button's height stands for all rows.
    const float row = giftBtn->GetTransform().Size().y, step = std::floor(seen / row) * row;
    // The position is a share of the way that can be scrolled, which is the content less the view.
    // With a content of 1320 that is 820, so 480 leads from 1 to about .41. The content must be
    // taller than the view here, or the division fails.
    const float position = scroll->NormalizedPosition().y, next = IsAtEnd() ? 1 : position - step / (all - seen);
    // The next step of the example would end at about -.17 and is held at 0, which IsAtEnd then
    // sees.
    Engine::AnimateValue(&Owner(), position, std::max(next, 0.f), .3f,
                         [this](float value) { scroll->SetVerticalPosition(value); });
}

// The gifts of the sign-in come once: with the last of them its button goes.
void ActivityButtonsCtrl::CheckToShowSignIn() {
    const auto isOpen = [](RewardStatus status) { return status != RewardStatus::Claimed; };
    // An empty list has nothing open, so the button stays hidden until there are statuses.
    signInBtn->Owner().SetActive(std::ranges::any_of(SevenDaySignInModel::StatusList(), isOpen));
}

// Only a server runs events, and tells of them.
void ActivityButtonsCtrl::CheckToShowEvents() {
    using Lottery = CumulativeRechargeLotteryModel;
    // The lottery's end is in seconds, while ShowUntil wants milliseconds. The 64-bit factor keeps
    // the product from overflowing a smaller type.
    constexpr int64_t milliseconds = 1000;
    const bool isFarEnough = PlayerModel::Level() >= Lottery::NeedLevel;
    ShowUntil(cumulativeRechargeLotteryBtn, Lottery::EndTime > 0 && isFarEnough, Lottery::EndTime * milliseconds,
              lotteryHideTimer);
    // An end above 0 is itself the sign of an offer for the forge and the lottery, so the unknown
    // end of 0 can arise only for the draw fund below.
    ShowUntil(forgeActivityBtn, ForgeActivityModel::endTime > 0, ForgeActivityModel::endTime, forgeHideTimer);
    ShowUntil(drawFundBtn, !HeroPackModel::drawFundDataList.empty(), HeroPackModel::endTime, heroPackHideTimer);
}

// An end of 0 isn't known yet.
void ActivityButtonsCtrl::ShowUntil(const Engine::Ref<Engine::Button>& button, bool isOffered, int64_t endMillisecond,
                                    int& hideTimer) {
    using OrbFramework::TimerMgr;
    const bool isAhead = endMillisecond > TimerMgr::TimestampMillisecond();
    // At a time of 3000, an end of 5000 shows the button and sets a timer, 2000 hides it, and 0
    // shows it with no timer if it is offered.
    button->Owner().SetActive(isOffered && (isAhead || endMillisecond == 0));
    // The old timer goes first, even if no new one follows: it would hide the button at an end
    // that no longer holds.
    TimerMgr::Stop(hideTimer);
    if (isOffered && isAhead)
        hideTimer = TimerMgr::StartTimerWithMillisecondTimestamp(endMillisecond, [button](const std::any&) {
            // The timer holds its own reference, and the button may be gone by the time it fires.
            if (button) button->Owner().SetActive(false);
        });
}

}
