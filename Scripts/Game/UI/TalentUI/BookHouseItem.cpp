/*
 * Fills one row of the talent list from its table row and the player's progress. SetBookHouseItem
 * stores the table row and sets what depends on it alone, then SetItemStatus looks up the learned
 * state and passes it to the normal part and, if shown, the great part. Both parts share ShowNode
 * for the icon, background, marks and connecting line. Taps are raised as events with the item
 * itself, so that a listener can read Row and the places for the details.
 */
#include "Scripts/Game/UI/TalentUI/BookHouseItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(BookHouseItem)

void BookHouseItem::OnCreated() {
    bookHouseLevelBtn->Event_Clicked.Add(this, [this] { Event_OnBookHouseOnClick.Raise(*this); });
    normalItemBtn->Event_Clicked.Add(this, [this] { Event_OnBookHouseNormalItemOnClick.Raise(*this); });
    expertItemBtn->Event_Clicked.Add(this, [this] { Event_OnBookHouseExpertItemOnClick.Raise(*this); });
}

// A talent without a sprite name keeps the picture that the icon already has.
static void SetIcon(Engine::Image& icon, const std::string& sprite) {
    if (!sprite.empty()) icon.SetSprite(SpriteAtlasMgr::LoadSprite(sprite, "Gift"));
}

void BookHouseItem::SetBookHouseItem(int talent) {
    const auto* row = TableDataMgr::GetSingle<TalentTableData>(talent);
    // An unknown talent leaves the item as it was, with its former row.
    if (!row) return;
    talentTableData = row;
    lineGroup->SetActive(row->playerLevelShow != 0);
    bookHouseLevelBtn->Owner().SetActive(row->playerLevel != 0);
    bookHouseLvTxt->SetText(std::to_string(row->playerLevelShow));
    ImageExpand::SetGrayMode(*bookHouseLevelBtn, PlayerModel::Level() < row->playerLevel);
    // Has to be set before SetItemStatus, which reads this active state to decide whether to draw
    // the great part.
    expertItemBtn->Owner().SetActive(row->greatTalentAddition || !row->greatTalentSpecialAddition.empty());
    // Only the first addition is shown here, without its fraction: 12.7 becomes 12, and no
    // additions give 0.
    const float bonus = row->normalTalentAddition.empty() ? 0 : row->normalTalentAddition.front().attribute;
    normalAttributeValueTxt->SetText("+ " + ComUtil::ConvertIntToString_K(std::trunc(bonus)));
    SetIcon(*normalIcon, row->normalTalentIcon);
    SetIcon(*expertIcon, row->greatTalentIcon);
    SetItemStatus();
}

// ---- what is learned, and what is next ----

struct BookHouseItem::Node {
    // References to the widgets of either part, so that one method can draw both. It lives only
    // for the call.
    Engine::Image &icon, &background;
    Engine::SceneObject& lockedMask;
    const std::vector<Engine::Ref<Engine::SceneObject>>& marks;
};

void BookHouseItem::SetItemStatus() {
    const auto& talents = TalentModel::talentDatas().talentdic();
    const auto* talent = Protocol::Find(talents, talentTableData->id);
    if (!talent) return;
    // The first row has the long bottom column in place of the usual one.
    const bool isFirst = talentTableData->id == 1;
    normalBottomCol->Owner().SetActive(!isFirst);
    normalBottomColLong->Owner().SetActive(isFirst);
    ShowNormalStatus(talent->normaltalentstatus());
    if (expertItemBtn->Owner().IsActiveSelf()) ShowGreatStatus(talent->greattalentstatus());
}

// A talent without a price counts as payable.
static bool CanPay(const std::optional<Article>& price) { return !price || ComUtil::AreSuppliesSufficient(*price); }

void BookHouseItem::ShowNormalStatus(int status) {
    const bool isLearned = status == TalentModel::Learned, isNext = status == TalentModel::Unlockable;
    const bool canPay = CanPay(talentTableData->normalConsume);
    ShowNode({*normalIcon, *normalBg, *normalLockedMask, normalLvUpRedDot}, status, canPay);
    // The mask lifts for a learned talent, and also for the next one once the player can pay it.
    normalLockedMask->SetActive(!isLearned && !(isNext && canPay));
    normalBg->Owner().SetActive(isLearned);  // it glows
    normalTopCol->SetColor(isLearned ? greenColor : blackColor);
    normalBottomCol->SetColor(isLearned ? greenColor : blackColor);
    // The long column is green as soon as the talent is next, while the two above wait until it is
    // learned.
    normalBottomColLong->SetColor(isLearned || isNext ? greenColor : blackColor);
}

void BookHouseItem::ShowGreatStatus(int status) {
    const bool isLearned = status == TalentModel::Learned;
    // The line is shared with the normal part, and this call comes later, so the great status
    // decides its colour. With the normal talent learned and the great one next, it ends in
    // currentColor.
    ShowNode({*expertIcon, *expertBg, *expertLockedMask, expertLvUpRedDot}, status,
             CanPay(talentTableData->greatConsume));
    // Unlike the normal mask, this one stays until the talent is learned, even if it can be paid.
    expertLockedMask->SetActive(!isLearned);
    for (const auto& column : {expertTopCol, expertCenterCol, expertBottomCol})
        column->SetColor(status == TalentModel::Locked ? blackColor : yellowColor);
}

void BookHouseItem::ShowNode(const Node& node, int status, bool canPay) {
    const bool isLearned = status == TalentModel::Learned, isNext = status == TalentModel::Unlockable;
    line->SetColor(isLearned ? previousColor : isNext ? currentColor : nextColor);
    node.icon.SetMaterial(isLearned ? nullptr : grayMaterial);
    node.background.SetMaterial(isLearned ? nullptr : grayMaterial);
    // The order in the list matters: mark 0 is for a next talent that can be paid, mark 1 for one
    // that can't. Both must exist, as at() throws otherwise.
    node.marks.at(0)->SetActive(isNext && canPay);
    node.marks.at(1)->SetActive(isNext && !canPay);
}

}
