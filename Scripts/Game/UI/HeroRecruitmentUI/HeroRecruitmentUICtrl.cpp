/*
 * Runs the recruitment board: it deals the cards, lets the player choose a multiple, and plays
 * each draw as a light that moves from card to card. The winner is known before the light starts,
 * so the marquee is mere show. Its state goes from Ended to Duration on a draw, to Ending when the
 * light stops, and back to Ended in ProcessLotteryResult. A new board that arrives meanwhile waits
 * in isDirtyData. Celebrations are held for that time, and what was won flies off after they are
 * over.
 */
#include "Scripts/Game/UI/HeroRecruitmentUI/HeroRecruitmentUICtrl.h"

#include "Engine/Animation/Animator.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimeUtil.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/CustomToggle.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/CommonComponent/Countdown.h"
#include "Scripts/CommonComponent/TipFly/TipFlyMgr.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CommonAwardUI/Celebrations.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/HeroRecruitmentUI/HeroRecruitmentItem.h"
#include "Scripts/Game/UI/HeroRecruitmentUI/HeroRecruitmentView.h"
#include "Scripts/Game/UI/HeroRecruitmentUI/RefreshUICtrl.h"
#include "Scripts/Game/UI/ScoreShopUI/ScoreShopUICtrl.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroRecruitmentView)
REGISTER_COMPONENT(HeroRecruitmentUICtrl)

void HeroRecruitmentUICtrl::OnCreate() {
    view->backBtn->Event_Clicked.Add(this, &HeroRecruitmentUICtrl::HideThisUI);
    view->recruitmentBtn->Event_Clicked.Add(this, &HeroRecruitmentUICtrl::OnRecruitmentBtnClick);
    view->scoreShopBtn->Event_Clicked.Add(this, [] { UIMgr::ShowUI<ScoreShopUICtrl>(); });
    view->refreshBtn->Event_Clicked.Add(this, [] { UIMgr::ShowUI<RefreshUICtrl>(); });
    view->giveUpBtn->Event_Clicked.Add(
        this, [] { HeroLotteryModel::DirectRefreshLotteryData(HeroLotteryModel::RefreshType::Automatic); });
    int multiple = 0;
    // Each handler keeps its own number through the init capture: 1, 2 and 3 in the order of the
    // buttons.
    for (const auto& button : {view->multiple1Btn, view->multiple2Btn, view->multiple3Btn})
        button->Event_Clicked.Add(this, [this, chosen = ++multiple] { MultipleCut(chosen); });
    HeroLotteryModel::Event_RefreshLotteryItem.Add(this, &HeroRecruitmentUICtrl::Event_RefreshLotteryItem);
    // Fires for whichever screen hides. Rewards fly just when this one is on top again and no
    // celebration is left, so the flight isn't covered.
    UIMgr::Event_UIHide.Add(this, [this](const UIBase&) {
        if (UIMgr::CurrentUI() == this && Celebrations::AreOver()) FlyWhatWasWon();
    });
    // The cost is asked for anew at each change, as its article isn't fixed here.
    PlayerModel::OnPlayerAttributeChanged.Add(this, [this](int type, int64_t, int64_t) {
        if (type == HeroLotteryModel::GetCostArticle().id) SetPriceShow();
    });
}

void HeroRecruitmentUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear).SetMaskEnable(false);
    view->rateToggle->SetOn(false);
    // Forgets a win from an earlier visit, whose card may show another hero by now.
    wonCard = {};
    SetTimerShow();
    RefreshView();
}

// What was won is shown, whoever hides the screen.
void HeroRecruitmentUICtrl::OnHide() {
    // Does nothing unless a draw is running. If one is, this ends it early and lets the held
    // celebrations go on.
    ProcessLotteryResult();
    UIBase::OnHide();
}

void HeroRecruitmentUICtrl::OnStep() {
    if (marqueeState == MarqueeState::Duration) MarqueeUpdate();
}

void HeroRecruitmentUICtrl::HideThisUI() {
    NoviceGuideMgr::ForwardRecruitmentGuide();
    UIMgr::HideUI(*this);
    // More heroes owned than placed in the team means that one is waiting: 6 owned and 5 in the
    // team, for example.
    const bool isSomeoneWaiting = HeroModel::GetAllOwnedHeros().size() > HeroModel::HeroTeamDatas.Size();
    if (isSomeoneWaiting) NoviceGuideMgr::CheckGetNewHeroGuide();  // it points at an empty seat
}

// ---- the board ----

void HeroRecruitmentUICtrl::Event_RefreshLotteryItem() {
    SetTimerShow();
    // During a draw the cards have to stay: the light walks over them, and the drawn slot refers
    // to this board. ProcessLotteryResult shows the new one afterwards.
    if (marqueeState == MarqueeState::Ended)
        ShowNewBoard();
    else
        isDirtyData = true;
}

void HeroRecruitmentUICtrl::ShowNewBoard() {
    // The toggle keeps the chosen multiple for the next board; without it each new board starts at
    // 1.
    if (!view->rateToggle->IsOn()) HeroLotteryModel::ModifyMultiple(1);
    // Closed before the cards are exchanged; the sequence in SetHeroCardInfoAnimated opens it
    // again.
    view->curtain->SetBool("Closed", true);
    RefreshView();
}

void HeroRecruitmentUICtrl::RefreshView() {
    // Cleared because the filling below reads the newest board from the model.
    isDirtyData = false;
    SetHeroCardInfoAnimated();
    SetRecruitmentCount();
}

void HeroRecruitmentUICtrl::SetHeroCardInfoAnimated() {
    Interactable(false);
    // A second refresh may come while cards still fall. The old sequence is dropped with its
    // closing Interactable(true), and the new one brings its own.
    dropping.Kill();
    Engine::Sequence sequence(&Owner());
    // The cards are taken away and refilled after 0.1 seconds, the curtain opens at 0.3, and then
    // they fall 0.3 seconds apart. Six cards would take 0.3 + 6 * 0.3 = 2.1 seconds until the
    // buttons return.
    sequence.Wait(.1f).Call([this] {
        for (const auto& card : view->heroRecruitmentItemList) card->SetDropped(false);
        SetHeroCardInfo();
    });
    sequence.Wait(.2f).Call([this] { view->curtain->SetBool("Closed", false); });
    for (const auto& card : view->heroRecruitmentItemList) sequence.Call([card] { card->SetDropped(true); }).Wait(.3f);
    sequence.Call([this] { Interactable(true); });
    dropping = sequence;
}

void HeroRecruitmentUICtrl::SetHeroCardInfo() {
    // The card at a position shows the slot of the same index, which is what lets drawn.slot pick
    // a card later. There have to be at least as many cards as slots, as at() throws otherwise.
    const auto& slots = HeroLotteryModel::LotteryHeroData().list();
    for (int i = 0; i < slots.size(); i++)
        view->heroRecruitmentItemList.at(static_cast<size_t>(i))
            ->SetHeroRecruitmentItemInfo(slots[i], HeroLotteryModel::ScoreOf(slots[i]));
}

static std::string TimeLeft(float seconds) {
    constexpr float mostShown = 24 * 60 * 60 - 1;  // a whole day would read as 00:00:00
    return L10Mgr::GetText(Texts::recruitsRefreshIn,
                           TimeUtil::ConvertSecondsToDateTime_Colon(std::min(seconds, mostShown)));
}

void HeroRecruitmentUICtrl::SetTimerShow() {
    view->refreshTimeText->Run(HeroLotteryModel::LotteryHeroData().refreshtime(), &TimeLeft);
}

void HeroRecruitmentUICtrl::SetRecruitmentCount() {
    const int count = HeroLotteryModel::LotteryHeroData().highqualitycurrentcounts();
    const int required = HeroLotteryModel::HighQualityRequiredCounts();
    TextExpansion::SetText(view->recruitmentCountText, Texts::highQualityProgress, count, required);
    // A count beyond the requirement is held at a full bar; 3 of 10 gives 0.3.
    view->recruitmentCountSlider->SetValue(count > required ? 1
                                                            : static_cast<float>(count) / static_cast<float>(required));
}

void HeroRecruitmentUICtrl::Interactable(bool isEnabled) {
    view->backBtn->SetInteractable(isEnabled);
    view->subMask->SetActive(!isEnabled);
    for (const auto& object : {view->mutipleParent, Engine::Ref(&view->describeText->Owner()),
                               Engine::Ref(&view->recruitmentBtn->Owner()), Engine::Ref(&view->giveUpBtn->Owner())})
        object->SetActive(isEnabled);
    // Switching on shows all the controls first, and SetBtnShow then hides those that don't fit
    // the state of the board. The multiple is set again so that buttons, cards and price agree
    // with the model.
    if (!isEnabled) return;
    MultipleCut(HeroLotteryModel::Multiple());
    SetBtnShow();
}

// ---- multiple and price ----

// The multiple can be changed until the board's first draw.
void HeroRecruitmentUICtrl::SetBtnShow() {
    // A count of 1 means that the draw to come is the first on this board.
    const bool isFirst = HeroLotteryModel::GetDrawsCount() == 1;
    view->mutipleParent->SetActive(isFirst);
    view->giveUpBtn->Owner().SetActive(!isFirst);
    // After the first draw the line stays just to remind of a multiple above 1.
    view->describeText->Owner().SetActive(isFirst || HeroLotteryModel::Multiple() > 1);
    TextExpansion::SetText(view->recruitmentBtnText, isFirst ? Texts::recruit : Texts::recruitAgain);
    SetPriceShow();
}

void HeroRecruitmentUICtrl::MultipleCut(int multiple) {
    constexpr Engine::Color chosen, other{.66f, .7f, .9f};
    const Engine::Ref<Engine::Image> images[] = {view->multiple1Image, view->multiple2Image, view->multiple3Image};
    const Engine::Ref<Engine::Label> labels[] = {view->multiple1Text, view->multiple2Text, view->multiple3Text};
    for (int i = 0; i < 3; i++) {
        images[i]->SetAlpha(i + 1 == multiple ? 1 : 0);
        labels[i]->SetColor(i + 1 == multiple ? chosen : other);
    }
    // The model has to change first, since the cards and the price below read the multiple or the
    // cost from it.
    HeroLotteryModel::ModifyMultiple(multiple);
    TextExpansion::SetText(view->describeText, multiple > 1 ? Texts::multiplierIsOn : Texts::chooseMultiplier);
    for (const auto& card : view->heroRecruitmentItemList) card->ShowMultiple();
    SetPriceShow();
}

void HeroRecruitmentUICtrl::SetPriceShow() {
    constexpr Engine::Color affordable, lacking{.827451f, .427451f, .427451f};
    const Article cost = HeroLotteryModel::GetCostArticle();
    view->priceIcon->SetSprite(SpriteAtlasMgr::GetSuppliedIcon(cost.id));
    view->priceText->SetText(std::to_string(cost.count));
    // Checked again on each call, so the colour follows both the price and what the player owns.
    view->priceText->SetColor(ComUtil::AreSuppliesSufficient(cost) ? affordable : lacking);
}

// ---- a draw ----

void HeroRecruitmentUICtrl::OnRecruitmentBtnClick() {
    const Article cost = HeroLotteryModel::GetCostArticle();
    if (!ComUtil::AreSuppliesSufficient(cost)) return CommonHintUICtrl::ShowShortage(cost);
    const auto draw = HeroLotteryModel::DrawOne();
    // Without a result nothing has been changed on the screen yet, so leaving here needs no
    // clean-up.
    if (!draw) return;
    // Held until ProcessLotteryResult, so that a celebration doesn't give the winner away while
    // the light still runs.
    Celebrations::Hold();
    drawn = *draw;
    marqueeState = MarqueeState::Duration;
    // Skipping goes straight to the result, with neither light nor delay, but through the same
    // ending as a full run.
    if (view->skipToggle->Checked()) return MarqueeEnd(0);
    Interactable(false);
    currentMarqueeIndex = 0;
    marqueeStartTime = Engine::Time::Now();
}

void HeroRecruitmentUICtrl::MarqueeUpdate() {
    const double now = Engine::Time::Now();
    // The curve gives the pause between two steps for the time since the start, so its shape alone
    // sets how the light slows down.
    const float pause = marqueeAnimationCurve(static_cast<float>(now - marqueeStartTime));
    if (now - lastMarqueeUpdateTime < pause) return;
    lastMarqueeUpdateTime = now;
    MoveLight();

    // IsTook is as old as the last filling, so the card being drawn still counts as left. With a
    // single one left there is nothing to choose from, and the run ends after its first step.
    const auto left =
        std::ranges::count_if(view->heroRecruitmentItemList, [](const auto& card) { return !card->IsTook(); });
    // Slow means within 0.01 of the curve's last value: if that is 0.3, a pause above 0.29 will
    // do. Until then the light passes over the drawn card without stopping; afterwards it stops
    // there the next time it arrives.
    const bool isSlow = std::abs(pause - marqueeAnimationCurve.LastKey().value) < .01f;
    if (left == 1 || view->skipToggle->Checked())
        MarqueeEnd(0);
    else if (isSlow && currentMarqueeIndex == drawn.slot)
        MarqueeEnd(1);
}

// To the next card that is still there.
void HeroRecruitmentUICtrl::MoveLight() {
    auto& cards = view->heroRecruitmentItemList;
    // All cards still in play go dark first, then the one under the light is lit. Drawn ones are
    // left as they are.
    for (const auto& card : cards)
        if (!card->IsTook()) card->SetMaskShow(true);
    auto next = [&] { currentMarqueeIndex = (currentMarqueeIndex + 1) % static_cast<int>(cards.size()); };
    // Steps at least once and wraps at the end: from 4 on a board of five it goes to 0, and on to
    // 1 if 0 is taken. It relies on one card being left, or it wouldn't stop.
    for (next(); cards[static_cast<size_t>(currentMarqueeIndex)]->IsTook();) next();
    // With skipping switched on during the run, the light jumps to the winner before MarqueeUpdate
    // ends it.
    if (view->skipToggle->Checked()) currentMarqueeIndex = drawn.slot;
    cards[static_cast<size_t>(currentMarqueeIndex)]->SetMaskShow(false);
    // Steps can follow faster than the sound lasts, so the previous one is cut off.
    SoundMgr::Instance().Stop(spinAudioSource);
    spinAudioSource = SoundMgr::Instance().Play(SDEnum::sfx_ui_lottery_start);
}

void HeroRecruitmentUICtrl::MarqueeEnd(float delay) {
    // Stops OnStep from moving the light on, so it rests on the winner during the delay.
    marqueeState = MarqueeState::Ending;
    if (delay > 0)
        Engine::Delay(delay, &Owner()).OnComplete([this] { ProcessLotteryResult(); });
    else
        ProcessLotteryResult();
}

void HeroRecruitmentUICtrl::ProcessLotteryResult() {
    // The result can be asked for twice, by the delay and by hiding the screen in the meantime;
    // the second call ends here.
    if (marqueeState == MarqueeState::Ended) return;
    marqueeState = MarqueeState::Ended;
    // Stored before the celebrations go on, because FlyWhatWasWon looks for it when their screens
    // hide.
    wonCard = view->heroRecruitmentItemList[static_cast<size_t>(drawn.slot)];
    if (!drawn.isNewHero) SoundMgr::Instance().Play(SDEnum::sfx_ui_lottery_reward);
    Celebrations::GoOn();
    // The new board brings its own filling and switches the controls back on at the end of its
    // sequence.
    if (isDirtyData) return ShowNewBoard();
    // Filling the cards again puts the tick on the drawn one and brings its piece count up to
    // date.
    SetHeroCardInfo();
    Interactable(true);
    // Comes last, with the state at Ended, so that a refresh started from here is shown at once
    // and not put off.
    HeroLotteryModel::JudgeToRefreshMethod();
}

void HeroRecruitmentUICtrl::FlyWhatWasWon() {
    // Taken out and emptied in one step, so further screens that hide don't let the same reward
    // fly again.
    const auto card = std::exchange(wonCard, {});
    if (!card) return;
    const Article score{gameNetworkData::ScoreShop, drawn.score};
    TipFlyMgr::Instance().PlayFlyAnimations(score, card->GetTransform().Position(),
                                            view->scoreShopBtn->GetTransform().Position(), TipFlyType::UIToUI,
                                            AnimMgr::TipFlyAnimeCompleteCallBack, .8f, true);
    if (card->IsTook()) card->PlayGetAnimation();  // otherwise it belongs to another board by now
}

}
