/*
 * Shows one chapter of the hunt list: its picture, score and progress steps, and below them a tile
 * for each target. SetData is the way in; it can give the same item another chapter at any time,
 * so whatever depends on the chapter is set anew there. Tiles are made from a hidden template when
 * needed and kept for later chapters. Clicks on the item and on its tiles go out as events.
 */
#include "Scripts/Game/UI/HuntListUI/HuntListItem.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "Scripts/CommonComponent/ShowEach.h"
#include "Scripts/CommonComponent/StatusDotComponent.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/UI/HuntListUI/HuntListModel.h"
#include "Scripts/Game/UI/HuntListUI/HuntListSubItem.h"
#include "Scripts/Game/UI/HuntListUI/HuntProgressItem.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HuntListItem)

// As the template lays out its two parts.
Engine::Vector2 HuntListItem::SizeOf(bool isExpanded) { return {694, isExpanded ? 550.f : 284.f}; }

void HuntListItem::OnCreated() {
    // Reads index at the moment of the click, so it stays right after SetData has given the item
    // another chapter.
    selfBtn->Event_Clicked.Add(this, [this] { Event_OnHuntListClick.Raise(index); });
    // The template itself stays hidden; ShowTargets makes copies of it.
    huntListSubItem->Owner().SetActive(false);
}

void HuntListItem::SetData(int newIndex, bool isExpanded) {
    index = newIndex;
    // The list counts from 0, chapters from 1.
    const int chapter = index + 1;
    // The part with the targets is faded out rather than switched off, so it must also stop taking
    // touches, or invisible tiles could be clicked.
    subItemContentCanvasGroup->SetAlpha(isExpanded ? 1 : 0);
    subItemContentCanvasGroup->SetInteractable(isExpanded);
    subItemContentCanvasGroup->SetBlocksTouches(isExpanded);
    ShowChapter(chapter);
    ShowTargets(chapter);
    redDot->CallbackHandler(HuntListModel::HasReward(HuntListModel::handBookDataList[chapter]));
}

void HuntListItem::ShowChapter(int chapter) {
    const auto& row = RowOf<ChapterTableData>(chapter);
    int score = 0;
    // A target adds its killScore once its status is GetReward; the others add nothing.
    for (const auto& target : HuntListModel::handBookDataList[chapter])
        if (target.status == HuntListModel::HuntStatus::GetReward) score += target.handbookTableData->killScore;
    // The last condition serves as the full score, so a chapter needs at least one, and the last
    // must not be 0 as it divides the score below.
    const int fullScore = row.conditions.back();
    chapterImg->SetSprite(
        SpriteAtlasMgr::LoadSprite(Format(SpriteAtlasMgr::Transmit_Bg, chapter), SpriteAtlasMgr::TransmitTrial));
    TextExpansion::SetText(chapterName, row.nameText);
    scoreTxt->SetText(Format("{0} {1}/{2}", L10Mgr::GetText(Texts::huntScore), score, fullScore));
    // Without the casts the division would drop the fraction: 30 of 120 has to give 0.25, not 0.
    scoreSlider->SetValue(static_cast<float>(score) / static_cast<float>(fullScore));
    for (size_t i = 0; i < huntProgressItems.size(); i++) {
        huntProgressItems[i]->Owner().SetActive(i < row.conditions.size());
        // Each step needs its entry in attrAddition and counts as reached from exactly its
        // condition on.
        if (i < row.conditions.size())
            huntProgressItems[i]->SetHuntProgressItemInfo(row.attrAddition.at(i), score >= row.conditions[i]);
    }
}

// Chapters differ in how many there are.
void HuntListItem::ShowTargets(int chapter) {
    const auto& targets = HuntListModel::handBookDataList[chapter];
    // Makes just the tiles that are lacking: after a chapter with 3 targets, one with 5 adds 2.
    while (subItemList.size() < targets.size()) {
        auto* tile = Engine::Scene::Instantiate(huntListSubItem->Owner(), subItemContent.Get())->Get<HuntListSubItem>();
        // Added once, when the tile is made, so filling it again doesn't multiply its clicks. The
        // tile's object goes along with the target it shows.
        tile->Event_OnClick.Add(this, [this, tile](const HandbookTableData& target) {
            Event_OnHuntListSubItemClick.Raise(target, tile->Owner());
        });
        subItemList.push_back(tile);
    }
    ShowEach(subItemList, targets, [](HuntListSubItem& tile, const auto& target) { tile.SetData(target); });
}

}
