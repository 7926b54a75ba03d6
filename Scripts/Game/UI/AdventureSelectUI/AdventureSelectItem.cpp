/*
 * Fills the card of one adventure from its data and passes clicks on as an event.
 * SetAdventureItemInfo stores the data, writes the texts, chooses which parts show and then gives
 * the tower its own picture. The click event carries the data stored last, so the card has to be
 * filled before a click means anything.
 */
#include "Scripts/Game/UI/AdventureSelectUI/AdventureSelectItem.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Util/ConstValue.h"
#include "Scripts/Game/Util/RowOf.h"

#include <stdexcept>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(AdventureSelectItem)

void AdventureSelectItem::OnCreated() {
    // Raises a copy, so the handlers keep the data of the clicked card even if one of them has the
    // card filled anew.
    goToTargetBtn->Event_Clicked.Add(this, [this] { Event_OnItemBtnClick.Raise(Info(adventureSelectItemInfo)); });
}

void AdventureSelectItem::SetAdventureItemInfo(const Info& info) {
    adventureSelectItemInfo = info;
    openTimeTxt->SetText(info.openDesc);
    adventureTitleTxt->SetText(info.title);
    adventureDescTxt->SetText(info.desc);
    TextExpansion::SetText(adventureRemainTxt, Texts::adventureDaysLeft, info.openDate);
    TextExpansion::SetText(challengerNumTxt, Texts::adventureEntries, info.enterCount, info.enterMaxCount);

    bool isTower = info.adventureType == Type::Tower;
    openTimeGo->SetActive(!info.openDesc.empty());
    // The days left are shown only for a positive number and not for the tower.
    adventureRemainTxt->Owner().SetActive(info.openDate > 0 && !isTower);
    challengerNumTxt->Owner().SetActive(info.enterMaxCount > 0);
    maskGo->SetActive(!info.isOpen);
    SetEnterLimit(info.adventureType);
    if (!isTower) return;
    itemBg->SetSprite(SpriteAtlasMgr::LoadSprite("trial_icon_TrialMap", "TransmitTrial"));
    heroPainting->SetData(ResMgr::Load<Engine::SkeletonData>("5502_SkeletonData"));
    heroPainting->Initialize(true);
}

void AdventureSelectItem::SetEnterLimit(Type type) {
    constexpr int towerEntry = 3025, arenaEntry = 3001;
    // Only Tower and Arena are accepted. Another type throws, after SetAdventureItemInfo has
    // already changed the texts and the mask.
    if (type != Type::Tower && type != Type::Arena)
        throw std::out_of_range(Format("_adventureType: no adventure is called {0}", type));
    for (Engine::SceneObject* part : {&goToTargetBtn->Owner(), &challengerNumTxt->Owner(), &enterLimitTxt->Owner()})
        part->SetActive(false);
    // Takes two lookups: ConstValue turns the fixed key into a row id, and that row of the
    // teleport table names the entry.
    const auto& entry = RowOf<TeleportTableData>(ConstValue(type == Type::Tower ? towerEntry : arenaEntry));
    TextExpansion::SetText(enterLimitTxt, Texts::opensAfter, L10Mgr::GetText(entry.nameText));
}

}
