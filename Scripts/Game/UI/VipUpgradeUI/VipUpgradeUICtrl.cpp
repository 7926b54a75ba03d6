/*
 * Fills the popup for a new VIP level. Show passes the old and the new level as arguments 0 and 1,
 * and OnShow reads them back by the same positions, so the two must change together. The new level
 * also goes to SetVipShow, which pairs the level's bonuses with the labels of the view.
 */
#include "Scripts/Game/UI/VipUpgradeUI/VipUpgradeUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/ShowEach.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/UI/VipUpgradeUI/VipUpgradeView.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(VipUpgradeView)
REGISTER_COMPONENT(VipUpgradeUICtrl)

void VipUpgradeUICtrl::Show(int oldLevel, int newLevel) { UIMgr::ShowUI<VipUpgradeUICtrl>({oldLevel, newLevel}); }

void VipUpgradeUICtrl::OnCreate() { view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI); }

void VipUpgradeUICtrl::OnShow(const UIArgs& args) {
    // Without arguments there are no levels to read, so the texts stay as they were.
    if (args.IsEmpty()) return;  // on top already
    TransformExpansion::PlayUIAnimation(*view->outline, UIAnimationEnum::Appear);
    TextExpansion::SetText(view->vipLevelText1, Texts::vipLevel, args.Get<int>(0));
    TextExpansion::SetText(view->vipLevelText2, Texts::vipLevel, args.Get<int>(1));
    SetVipShow(args.Get<int>(1));
}

void VipUpgradeUICtrl::SetVipShow(int level) {
    ShowEach(view->texts, PayMallModel::GetVipAttribute(level), [](Engine::Label& text, const auto& bonus) {
        // An Attribute of 5 reads as the translated name followed by a coloured +5.
        text.SetText(Format("{0} <color=#A5E280>+{1}</color>", L10Mgr::GetText(bonus.AttributeName), bonus.Attribute));
    });
}

}
