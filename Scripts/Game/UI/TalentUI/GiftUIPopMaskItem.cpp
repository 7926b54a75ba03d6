/*
 * Shows a pop-up over the talent list, either with the level that a row needs or with one of its
 * talents and a button to learn it. The public Show methods write the text and then place the
 * panel through ShowPopMask. For a talent, ShowPart also stores the row and the part, which the
 * price text and the learn button read later. Learning itself is left to the listener of
 * Event_OnPopMaskBtnClick.
 */
#include "Scripts/Game/UI/TalentUI/GiftUIPopMaskItem.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Mask.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/GameLink.h"
#include "Protocol/Collections.h"
#include "Scripts/CommonComponent/PriceText.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/TalentUI/BookHouseItem.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(GiftUIPopMaskItem)

void GiftUIPopMaskItem::OnCreated() {
    selfBtn->Event_Clicked.Add(this, &GiftUIPopMaskItem::HidePop);
    unlockBtn->Event_Clicked.Add(this, [] { GameLink::ShowToast(Texts::learnEarlierTalents); });
    lvUpBtn->Event_Clicked.Add(this, [this] { Event_OnPopMaskBtnClick.Raise(*row, talentType); });
    // A change in either stone can make the price payable or not, so the price is drawn again.
    for (int stone : {gameNetworkData::TalentStone, gameNetworkData::BigTalentStone})
        PlayerModel::AddTypeOfPlayerAttributeChangedListener(stone, this,
                                                             [this](int64_t, int64_t) { CheckToUpDataText(); });
}

void GiftUIPopMaskItem::HidePop() { Owner().SetActive(false); }

// It stands on what was tapped. Where that would hide the title it hangs below, mirrored but for what is written on it.
void GiftUIPopMaskItem::ShowPopMask(Engine::SceneObject& panel, const Engine::SceneObject& place) {
    for (const auto& each : {attributeInfoGo, bookHouseInfoGo}) each->SetActive(each == &panel);
    Owner().SetActive(true);
    // The scale is reset before measuring, since the last showing may have left the panel mirrored
    // or in the middle of its tween.
    panel.transform.SetLocalScale({1, 1, 1});
    Engine::Vector3 tip = place.transform.Position();
    // The height between the tip and the top of the enclosing mask. With the top at 500 and the
    // tip at 420 it is 80, so a panel 200 high, whose half is 100, hangs.
    const float room = place.GetInParents<Engine::Mask>()->Owner().transform.WorldRect().Max().y - tip.y;
    const bool hangs = room < panel.transform.WorldRect().height / 2;
    // Reflects the tip about the centre of the place's parent: with the centre at 400, a tip at
    // 420 moves to 380.
    if (hangs) tip.y = 2 * place.Parent()->transform.WorldRect().Center().y - tip.y;
    const float side = hangs ? -1.f : 1.f;
    // The sheet is mirrored along with the panel, and the two cancel out (-1 times -1 is 1), which
    // keeps its contents upright.
    panel.Find("sheet")->transform.SetLocalScale({1, side, 1});
    panel.transform.SetPosition(tip);
    panel.transform.SetLocalScale({});
    // The tween must end on the same side as the sheet's scale, or the contents would be upside
    // down.
    ScaleTo(panel, {1, side, 1}, .2f);
}

void GiftUIPopMaskItem::ShowTalentLevelDetail(const BookHouseItem& item) {
    TextExpansion::SetText(bookHouseInfo, Texts::reachPlayerLevel, item.Row().playerLevelShow);
    ShowPopMask(*bookHouseInfoGo, *item.bookHousePopPos);
}

// One line for each value.
static std::string BonusesOf(const TalentTableData& row) {
    std::string lines;
    // The first value gets no line break before it, and each value loses its fraction.
    for (const AttributeValue& value : row.normalTalentAddition)
        lines += (lines.empty() ? "" : "\n") + ComUtil::ConvertIntToString_K(std::trunc(value.attribute));
    return lines;
}

// A share as a percentage; one more seat on the wall is 1.
static std::string GreatBonusOf(const TalentTableData& row) {
    // Without a numeric addition the special text is returned as it stands. Otherwise a share of
    // 0.25 gives 25.
    if (!row.greatTalentAddition) return row.greatTalentSpecialAddition;
    return ComUtil::ConvertIntToString_K(std::trunc(row.greatTalentAddition->attribute * 100));
}

void GiftUIPopMaskItem::ShowNormalTalentDetail(const BookHouseItem& item) {
    TextExpansion::SetText(attributeInfoTxt, item.Row().normalTalentAdditionText, BonusesOf(item.Row()));
    ShowPart(item, TalentModel::Normal, *item.normalPopPos);
}

void GiftUIPopMaskItem::ShowGreateTalent(const BookHouseItem& item) {
    TextExpansion::SetText(attributeInfoTxt, item.Row().greatTalentAdditionText, GreatBonusOf(item.Row()));
    ShowPart(item, TalentModel::Great, *item.expertPopPos);
}

void GiftUIPopMaskItem::ShowPart(const BookHouseItem& item, Part part, const Engine::SceneObject& place) {
    // Row and part are set before CheckToUpDataText, which picks the price by them. The row is a
    // pointer to the item's table data, not a copy.
    row = &item.Row();
    talentType = part;
    ShowPopMask(*attributeInfoGo, place);
    CheckToUpDataText();
    const auto* talent = Protocol::Find(TalentModel::talentDatas().talentdic(), row->id);
    if (talent) SetBtnStatus(part == TalentModel::Normal ? talent->normaltalentstatus() : talent->greattalentstatus());
}

void GiftUIPopMaskItem::CheckToUpDataText() {
    // The stone listeners may call this before a talent has been shown.
    if (!row) return;
    const auto& price = talentType == TalentModel::Normal ? row->normalConsume : row->greatConsume;
    if (!price) return;
    lvUpBtnIcom->SetSprite(SpriteAtlasMgr::GetSuppliedIcon(price->id));
    lvUpBtnTxt->SetText(PriceText::Marked(std::to_string(price->count), ComUtil::AreSuppliesSufficient(*price)));
}

// One status, one widget: a locked talent gets the button that only shows a hint, the next one the
// button to learn it, and a learned one the finished image.
void GiftUIPopMaskItem::SetBtnStatus(int status) {
    unlockBtn->Owner().SetActive(status == TalentModel::Locked);
    lvUpBtn->Owner().SetActive(status == TalentModel::Unlockable);
    finishImg->SetActive(status == TalentModel::Learned);
}

}
