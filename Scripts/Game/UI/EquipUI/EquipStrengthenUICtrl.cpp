/*
 * Lets the player pick an equipment slot, compare its present level with the next one and pay for
 * an attempt to raise it. The chosen slot widget in equipItem and the price in upGradeCost are the
 * state that the methods share: SetSelectedItem sets the first, ShowEquipInfo reads the second
 * from the table, and the cost text and the attempt rely on both being up to date. After an
 * attempt the slots and the details are drawn again before the outcome is played.
 */
#include "Scripts/Game/UI/EquipUI/EquipStrengthenUICtrl.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/EquipmentRows.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Protocol/Collections.h"
#include "Scripts/CommonComponent/BaseEquipItem.h"
#include "Scripts/CommonComponent/PriceText.h"
#include "Scripts/CommonComponent/StatusDotComponent.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/EquipUI/EquipStrengthenView.h"
#include "Scripts/Game/Util/EAttrType.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(EquipStrengthenView)
REGISTER_COMPONENT(EquipStrengthenUICtrl)

void EquipStrengthenUICtrl::Show(int slot) { UIMgr::ShowUI<EquipStrengthenUICtrl>({slot}); }

void EquipStrengthenUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->strengthenBtn->Event_Clicked.Add(this, &EquipStrengthenUICtrl::OnStrengthenBtnClick);
    view->redDot->Init(EquipChestModel::Event_OnStrengthenRedDotChange);
    PlayerModel::OnPlayerAttributeChanged.Add(this, [this](int type, int64_t, int64_t) {
        // Only the currency of the shown price matters, and only while the screen is open; OnShow
        // brings the text up to date anyway.
        if (IsActive() && type == upGradeCost.id) UpdateCostText();
    });
    for (const auto& item : view->equipList)
        item->Event_BaseEquipItemBtnClick.Add(this, &EquipStrengthenUICtrl::SetSelectedItem);
}

void EquipStrengthenUICtrl::OnShow(const UIArgs& args) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    // Slots count from 1, the list from 0: slot 3 is equipList[2]. Without an argument the first
    // slot is chosen.
    const int slot = args.IsEmpty() ? 1 : args.Get<int>(0);
    SetSlot();
    SetSelectedItem(*view->equipList.at(static_cast<size_t>(slot - 1)));
}

void EquipStrengthenUICtrl::SetSlot() {
    int slot = 0;
    for (const auto& item : view->equipList) {
        // A widget's place in equipList decides its slot, so the order of that list must follow
        // the slot numbers.
        item->SetEmptyEquipItemData(++slot);
        item->SetRedDot(EquipModel::AbleToBeStrengthenedEquipment(slot));
    }
}

void EquipStrengthenUICtrl::SetSelectedItem(BaseEquipItem& chosen) {
    // Goes through all the items, so that the one chosen before loses its mark.
    for (const auto& item : view->equipList) item->SetItemSelectStatus(item == &chosen);
    // Set before ShowEquipInfo, which reads the slot from it.
    equipItem = &chosen;
    ShowEquipInfo();
}

// ---- now and next ----

void EquipStrengthenUICtrl::ShowEquipInfo() {
    view->currentEquip->SetEmptyEquipItemData(equipItem->feild);
    const auto rows = EquipModel::GetEquipStrengthenTableData(equipItem->feild);
    if (rows.empty()) return;
    // The first row is the present level, the last one the next. With a single row both are the
    // same, and isHighest decides whether a next value is shown.
    const StrengthenTableData &now = *rows.front(), &next = *rows.back();
    const bool isHighest = now.level == EquipModel::MaxEquipLevel;
    ShowLine(0, Texts::strengthenLevel, Format("{0}", now.level), isHighest ? "" : Format("{0}", next.level));

    // One bonus for all attributes of the slot's piece.
    const std::string bonus = Format("{0:0.#}%", now.percentAddition * 100);
    // With an addition of 0.05 now and 0.075 next, bonus is "5%" and gain "7.5%", followed by
    // "(+2.5%)" in green.
    const std::string gain = Format("{0:0.#}%<color=#7FE640>(+{1:0.#}%)</color>", next.percentAddition * 100,
                                    (next.percentAddition - now.percentAddition) * 100);
    size_t line = 0;
    for (EAttrType type : {EAttrType::Attack, EAttrType::MaxHp, EAttrType::Defence})
        if (const auto* row = TableDataMgr::GetSingle<AttributeTableData>(static_cast<int>(type)))
            ShowLine(++line, row->textID, bonus, isHighest ? "" : gain);

    // A row without a price leaves the former cost in place.
    if (!now.consume.empty()) upGradeCost = now.consume.front();
    // Comes last because it also writes the cost text from upGradeCost.
    ShowChance(isHighest);
}

// Without a next value there is no higher level.
void EquipStrengthenUICtrl::ShowLine(size_t line, int title, const std::string& now, const std::string& next) {
    // The four lists run in parallel, one entry per line; at() throws if one of them is too short.
    TextExpansion::SetText(view->attrTitleTxt.at(line), title);
    view->attrCurrentValueTxt.at(line)->SetText(now);
    view->attrNextValueTxt.at(line)->SetText(next.empty() ? "-" : next);
    view->attrNextUpImg.at(line)->Owner().SetActive(!next.empty());
}

void EquipStrengthenUICtrl::ShowChance(bool isHighest) {
    const auto* state = Protocol::Find(EquipModel::EquipData().equipupgradeleveldata(), equipItem->feild);
    // A slot without stored state shows a chance of 0. Higher values are capped, so 1.2 is shown
    // as 100% and not 120%.
    const float chance = state ? std::min(state->upgradeprobability(), 1.f) : 0;
    view->strengthenLuckValTxt->SetText(isHighest ? "-" : Format("{0:0}%", chance * 100));
    view->strengthenMaxTxt->Owner().SetActive(isHighest);
    view->strengthenBtn->Owner().SetActive(!isHighest);
    UpdateCostText();
}

void EquipStrengthenUICtrl::UpdateCostText() {
    const int64_t have = PlayerModel::GetPlayerAttribute(upGradeCost.id);
    view->strengthenCostIcon->SetSprite(SpriteAtlasMgr::GetSuppliedIcon(upGradeCost.id));
    // Only the amount held is coloured, by whether it covers the price; holding exactly the price
    // is enough.
    const std::string held = PriceText::OnDark(std::to_string(have), have >= upGradeCost.count);
    view->strengthenCostTxt->SetText(Format("{0}/{1}", held, upGradeCost.count));
}

// ---- the attempt ----

void EquipStrengthenUICtrl::OnStrengthenBtnClick() {
    if (!PlayerModel::PlayerAttributeGreaterThan(upGradeCost.id, upGradeCost.count))
        return CommonHintUICtrl::ShowShortage(upGradeCost);
    // The price is gone whether the attempt succeeds or fails.
    PlayerModel::ModifyPlayerAttribute(upGradeCost.id, -upGradeCost.count);
    // Read before UpdateEquipLevel, as the old level is what tells success from failure: 4 before
    // and 5 after is a success, 4 and 4 a failure.
    const int level = equipItem->equipLevel;
    const bool hasSucceeded = EquipModel::UpdateEquipLevel(equipItem->feild).upgradelevel() > level;
    SetSlot();
    // Also loads the price of the next attempt, which differs if the level has risen.
    ShowEquipInfo();
    PlayOutcome(hasSucceeded);
}

void EquipStrengthenUICtrl::PlayOutcome(bool hasSucceeded) {
    Engine::SceneObject& piece = view->currentEquip->Owner();
    // Ends an animation that is still running, so that quick taps don't start a shake or a scaling
    // from a piece halfway through the last one.
    outcome.Complete();
    if (hasSucceeded) {
        // Success makes the piece jump to 115% and shrink back to its normal size within a quarter
        // of a second.
        piece.transform.SetLocalScale({1.15f, 1.15f, 1});
        outcome = ScaleTo(piece, 1, .25f);
        return;
    }
    // Failure shakes it sideways only, for half a second, and adds a sound and a toast.
    outcome = ShakePosition(piece, .5f, {20, 0});
    SoundMgr::Instance().Play(SDEnum::sfx_battle_die_2);
    GameLink::ShowToast(Texts::strengthenFailed);
}

}
