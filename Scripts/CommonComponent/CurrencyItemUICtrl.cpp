#include "Scripts/CommonComponent/CurrencyItemUICtrl.h"

#include "Engine/Animation/Animator.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "Scripts/CommonComponent/AnimMgr/RewardTargets.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/ComUtil.h"

namespace Game {

REGISTER_COMPONENT(CurrencyItemUICtrl)

void CurrencyItemUICtrl::OnCreated() {
    if (btnCurrency) btnCurrency->Event_Clicked.Add(this, &CurrencyItemUICtrl::OnCurrencyClick);
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(currencyType, this, &CurrencyItemUICtrl::OnChangeValue);
    SetCurrencyInfo(currencyType);
}

void CurrencyItemUICtrl::SetCurrencyInfo(int type) {
    if (type != currencyType) {
        PlayerModel::RemoveTypeOfPlayerAttributeChangedListener(currencyType, this);
        PlayerModel::AddTypeOfPlayerAttributeChangedListener(type, this, &CurrencyItemUICtrl::OnChangeValue);
        currencyType = type;
    }
    if (isRewardTarget)
        RewardTargets::Set(type, imgCurrencyIcon->Owner(), [bar = Engine::Ref(this)](bool isFull) {
            if (bar) isFull ? bar->PlayFullAnimation() : bar->PlayAddAnimation();
        });
    int64_t count = PlayerModel::GetPlayerAttribute(type);
    OnChangeValue(count, count);
    imgCurrencyIcon->SetSprite(SpriteAtlasMgr::GetSuppliedIcon(type));
    if (imageBg) imageBg->SetEnabled(!slider);
    if (slider) slider->SetValueWithOutAnimation(static_cast<float>(std::min<int64_t>(count, 1)));
}

void CurrencyItemUICtrl::OnChangeValue(int64_t, int64_t newValue) {
    txtCurrencyCount->SetText(ComUtil::ConvertIntToString_K(static_cast<float>(newValue)));
}

void CurrencyItemUICtrl::SetTrigger(const char* trigger) {
    if (animator) animator->SetTrigger(trigger);
}

void CurrencyItemUICtrl::PlayAddAnimation() { SetTrigger("add"); }

void CurrencyItemUICtrl::PlayFullAnimation() { SetTrigger("full"); }

void CurrencyItemUICtrl::HideAddIcon() {
    if (imgAddIcon) imgAddIcon->Owner().SetActive(false);
}

void CurrencyItemUICtrl::SetClickable(bool isClickable) {
    if (btnCurrency) btnCurrency->SetInteractable(isClickable);
}

void CurrencyItemUICtrl::DisableClick() { SetClickable(false); }

void CurrencyItemUICtrl::EnableClick() { SetClickable(true); }

}
