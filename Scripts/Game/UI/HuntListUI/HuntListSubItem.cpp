/*
 * Shows one monster of a chapter with its picture, score and reward state, and handles the tap on
 * it. SetData fills the widgets from an entry of HuntListModel and keeps a copy of that entry,
 * which the tap handler reads later. A tap therefore needs an earlier SetData, since the row
 * pointer starts as null.
 */
#include "Scripts/Game/UI/HuntListUI/HuntListSubItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/StatusDotComponent.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HuntListSubItem)

using HuntStatus = HuntListModel::HuntStatus;

void HuntListSubItem::OnCreated() { selfBtn->Event_Clicked.Add(this, &HuntListSubItem::OnSelfBtnClick); }

void HuntListSubItem::SetData(const HuntListModel::HandBookData& newTarget) {
    constexpr int elite = 4, boss = 5;
    target = newTarget;
    const HandbookTableData& row = *target.handbookTableData;
    // Puts the quality into the sprite's name: quality 4 turns "handbook_quality_{0}" into
    // "handbook_quality_4".
    auto sprite = [&row](const char* name) {
        return SpriteAtlasMgr::LoadSprite(Format(name, row.quality), SpriteAtlasMgr::TransmitTrial);
    };
    icon->SetSprite(SpriteAtlasMgr::LoadSprite(row.imageName, SpriteAtlasMgr::Head));
    scoreValue->SetText(Format("{0}{1}", row.killScore, L10Mgr::GetText(Texts::huntScoreUnit)));
    iconBg->SetSprite(sprite("handbook_quality_{0}"));

    monsterTypeGo->SetActive(row.quality == elite || row.quality == boss);
    monsterTypeImg->SetSprite(sprite("handbook_textBg_{0}"));
    // Qualities below elite get the elite text too, but it stays unseen, as their monsterTypeGo
    // was switched off above.
    TextExpansion::SetText(monsterTypeText, row.quality == boss ? Texts::boss : Texts::elite);

    // Every object is set both ways, so that a tile used again for another monster keeps nothing
    // of the last one.
    scoreGo->SetActive(target.status != HuntStatus::GetReward);
    maskGetGo->SetActive(target.status == HuntStatus::GetReward);
    unLockGo->SetActive(target.status == HuntStatus::Unlock);
    redDot->CallbackHandler(target.status == HuntStatus::Unlock);
}

void HuntListSubItem::OnSelfBtnClick() {
    const HandbookTableData& row = *target.handbookTableData;
    // The copy in target stays at Unlock after the request. The model changes its own entry once
    // the server grants the reward, and the next SetData brings that here.
    target.status == HuntStatus::Unlock ? HuntListModel::GetReward(row) : Event_OnClick.Raise(row);
}

}
