/*
 * Keeps a bar's number in step with one attribute of the player. Changes come in through
 * OnChangeValue: losses are shown at once, but gains on a reward target wait in CountUpSoon until
 * a reward lands and PlayAddAnimation starts CountUp, or until the delay runs out. The tweens
 * waiting and counting hold this state, and shown is the number on the label.
 */
#include "Scripts/CommonComponent/CurrencyItemUICtrl.h"

#include "Engine/Animation/Animator.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/ColorUtil.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/CommonComponent/AnimMgr/RewardTargets.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CommonAwardUI/Celebrations.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CurrencyItemUICtrl)

void CurrencyItemUICtrl::OnCreated() {
    if (btnCurrency) btnCurrency->Event_Clicked.Add(this, &CurrencyItemUICtrl::OnCurrencyClick);
    // Registered here, since SetCurrencyInfo moves the listener only when the type differs, and
    // the call below passes the same one.
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(currencyType, this, &CurrencyItemUICtrl::OnChangeValue);
    GameMgr::OnLoggedIn.Add(this, [this] { SetCurrencyInfo(currencyType); });
    UIMgr::Event_UIHide.Add(this, [this](const UIBase&) {
        // A view that closes may let the icons go, so the two seconds start anew.
        if (waiting.IsPlaying()) CountUpSoon();
    });
    SetCurrencyInfo(currencyType);
}

void CurrencyItemUICtrl::SetCurrencyInfo(int type) {
    if (type != currencyType) {
        PlayerModel::RemoveTypeOfPlayerAttributeChangedListener(currencyType, this);
        PlayerModel::AddTypeOfPlayerAttributeChangedListener(type, this, &CurrencyItemUICtrl::OnChangeValue);
        currencyType = type;
    }
    if (isRewardTarget)
        RewardTargets::Set(type, imgCurrencyIcon->Owner(), [bar = Ref(this)](bool isFull) {
            // The callback may be held longer than the bar lives, hence the test of the Ref.
            if (bar) isFull ? bar->PlayFullAnimation() : bar->PlayAddAnimation();
        });
    int64_t count = PlayerModel::GetPlayerAttribute(type);
    // Old and new are equal, so this can't count as a gain: the number is set at once and running
    // tweens end.
    OnChangeValue(count, count);
    imgCurrencyIcon->SetSprite(SpriteAtlasMgr::GetSuppliedIcon(type));
    if (imageBg) imageBg->SetEnabled(!slider);
    if (slider) slider->SetValueWithOutAnimation(static_cast<float>(std::min<int64_t>(count, 1)));
}

// Energy has its limit beside it, and a text of its own.
bool CurrencyItemUICtrl::IsCountedUp() const { return isRewardTarget && currencyType != gameNetworkData::FatigueValue; }

void CurrencyItemUICtrl::OnChangeValue(int64_t oldValue, int64_t newValue) {
    if (IsCountedUp() && newValue > oldValue) return CountUpSoon();
    waiting.Kill();
    counting.Kill();
    ShowCount(newValue);
}

void CurrencyItemUICtrl::ShowCount(int64_t count) {
    // Follows each value of the tween too, so a count that is cut short goes on from what the
    // label says.
    shown = count;
    txtCurrencyCount->SetText(ComUtil::ConvertIntToString_K(count));
}

// Icons leave when the last celebration is closed and this bar is seen. It counts up when the first of them lands here;
// when none comes, as late as the slowest would have.
void CurrencyItemUICtrl::CountUpSoon() {
    constexpr float longestFlight = 2;
    waiting.Kill();
    waiting = Delay(longestFlight, &Owner()).OnComplete([this] {
        // While a celebration is open or no target is found, another two seconds are waited.
        Celebrations::AreOver() && RewardTargets::Find(currencyType) ? CountUp() : CountUpSoon();
    });
}

void CurrencyItemUICtrl::CountUp() {
    constexpr float seconds = .6f;
    waiting.Kill();
    counting.Kill();
    // The end is read now, not when the gain was reported, so gains that came meanwhile are in the
    // same run.
    counting = AnimateValue(&Owner(), shown, PlayerModel::GetPlayerAttribute(currencyType), seconds,
                            [this](int64_t count) { ShowCount(count); });
}

void CurrencyItemUICtrl::SetTrigger(const char* trigger) {
    if (animator) animator->SetTrigger(trigger);
}

void CurrencyItemUICtrl::PlayAddAnimation() {
    SetTrigger("add");
    // The first icon starts the count; those that land while it runs leave it alone.
    if (IsCountedUp() && !counting.IsPlaying()) CountUp();
}

void CurrencyItemUICtrl::PlayFullAnimation() { SetTrigger("full"); }

void CurrencyItemUICtrl::SetAddNumAnimation(int count, int number) {
    // A call that shows nothing still counts: with number 3, those that bring fackCount to 1 and 2
    // return, and the one that brings it to 3 shows.
    if (!addNumberTxt || ++fackCount != number) return;
    SceneObject& text = addNumberTxt->Owner();
    // An earlier swell, on completing, would hide the new number.
    Tweens::KillAll(text);
    Color color = ColorUtil::ParseHexString(count < 1 ? "d36d6d" : "a5e280");
    addNumberTxt->SetColor(color);
    addNumberTxt->SetOutline(color, 1);
    addNumberTxt->SetText(Format(count < 1 ? "-{0}" : "+{0}", std::abs(count)));
    text.SetActive(true);
    ScaleTo(text, 1.5f, .3f).SetEase(Ease::OutBack).OnComplete([this] { HideAddNumber(); });
}

void CurrencyItemUICtrl::HideAddNumber() {
    if (!addNumberTxt) return;
    fackCount = 0;
    addNumberTxt->Owner().SetActive(false);
    addNumberTxt->GetTransform().SetLocalScale({1, 1, 1});
}

void CurrencyItemUICtrl::HideAddIcon() {
    if (imgAddIcon) imgAddIcon->Owner().SetActive(false);
}

void CurrencyItemUICtrl::SetClickable(bool isClickable) {
    if (btnCurrency) btnCurrency->SetInteractable(isClickable);
}

void CurrencyItemUICtrl::DisableClick() { SetClickable(false); }

void CurrencyItemUICtrl::EnableClick() { SetClickable(true); }

}
