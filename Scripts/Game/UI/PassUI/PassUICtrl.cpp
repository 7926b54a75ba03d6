/*
 * Feeds the shared pass screen from PassModel and the growth fund table. PassScreen calls the
 * overrides while it refreshes or when a button is clicked, and a change of reward status in
 * PassModel starts such a refresh. No pass data is kept here.
 */
#include "Scripts/Game/UI/PassUI/PassUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/UI/PassUI/PassModel.h"
#include "Scripts/Game/UI/PassUI/PassView.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(PassView)
REGISTER_COMPONENT(PassUICtrl)

void PassUICtrl::OnCreate() {
    // The base wires the buttons and the reward list; without this call the screen would have
    // neither.
    PassScreen::OnCreate();
    PassModel::OnPassRewardStatusChanged.Add(this, &PassUICtrl::Refresh);
}

void PassUICtrl::ShowProgress() {
    const int64_t spent = PassModel::ExpendedVitality();
    // Takes the last table row as the highest goal, so the rows must be in rising order. If that
    // row asks for 1000, a spent total of 1000 already counts as complete.
    const bool isComplete = spent >= TableDataMgr::GetAll<GrowthFundTableData>().back()->consumeVitality;
    const std::string highest = isComplete ? " · " + L10Mgr::GetText(Texts::maxLevel) : "";
    TextExpansion::SetText(view->expendText, Texts::energySpent,
                           Format("<color=#FFEA60>{0}</color>{1}", spent, highest));
}

std::vector<PassStep> PassUICtrl::Steps() const {
    std::vector<PassStep> steps;
    // Table order becomes the order of the steps on screen.
    for (const auto* row : TableDataMgr::GetAll<GrowthFundTableData>())
        steps.push_back(PassRewards::Step(*row, row->consumeVitality, &PassModel::GetRewardStatus));
    return steps;
}

int PassUICtrl::PurchaseId(Column column) const { return PassModel::GetPurchaseId(column); }
bool PassUICtrl::IsPurchased(Column column) const { return PassModel::IsTypePurchased(column); }
void PassUICtrl::Purchase(Column column) { PassModel::Purchase(column); }
void PassUICtrl::Claim() { PassModel::Claim(); }

}
