/*
 * Shows the player's chests on the home screen: progress pips, the number of chests, the chest
 * level and the tickets for raising it. Changes in the models redraw the parts concerned, and
 * OnCreated draws them a first time. A tap opens a chest or, if there is none, the screen for
 * raising the level. A piece that is on offer is presented by ShowPiece, which is tried after each
 * change of the chests and again when the home screen comes to rest.
 */
#include "Scripts/Game/UI/MergeSceneUI/BoxProgressItem.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/ComText.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/CommonComponent/AnimMgr/RewardTargets.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/ChestLvUpUI/ChestLvUpUICtrl.h"
#include "Scripts/Game/UI/CommonAwardUI/Celebrations.h"
#include "Scripts/Game/UI/EquipUI/EquipUICtrl.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(BoxProgressItem)

void BoxProgressItem::OnCreated() {
    BoxTipButton->Event_Clicked.Add(this, &BoxProgressItem::OnBoxTipButtonClick);
    RewardTargets::Set(gameNetworkData::RecruitTicket, *currencyItem110);
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::RecruitTicket, this,
                                                         &BoxProgressItem::UpdateResourceText);
    Celebrations::Event_HomeAtRest.Add(this, &BoxProgressItem::ShowPiece);
    EquipChestModel::Event_ChestsChanged.Add(this, &BoxProgressItem::ShowChests);
    EquipModel::Event_OutputLevelUpgrade.Add(this, &BoxProgressItem::Event_OutputLevelUpgrade);
    ShowChests();
    Event_OutputLevelUpgrade();
}

void BoxProgressItem::ShowChests() {
    ShowPips();
    const int count = EquipChestModel::Chests();
    // The box's loop would start over each time if an unchanged count were drawn again. The
    // exchange keeps the new count for the next comparison.
    if (std::exchange(shownCount, count) != count) ShowCount(count);
    // Must follow ShowCount, whose animation would replace the opening of the box.
    ShowPiece();
}

void BoxProgressItem::ShowPips() {
    const int lit = EquipChestModel::Pips();
    for (int i = 0; i < std::ssize(progressValueArr); i++) {
        SkeletonView& pip = *progressValueArr[static_cast<size_t>(i)];
        // Made active before it plays. With 3 lit, pips 0 to 2 light up and the others vanish;
        // more lit than there are pips just fills them all.
        pip.Owner().SetActive(i < lit);
        if (i < lit) pip.Play(0, "light", false);
    }
}

void BoxProgressItem::ShowCount(int count) {
    // The number and the sign for an empty box are never shown together.
    stageCountText->Owner().SetActive(count >= 1);
    if (count >= 1) stageCountText->SetText(Format("x{0}", count));
    whileEmpty->SetActive(count < 1);
    boxPainting->Play(0, count >= 1 ? "box_jump" : "box", true);
}

// It waits while anything lies over the home screen, such as a level-up that a dismantled piece has brought, and for
// the end of a battle.
void BoxProgressItem::ShowPiece() {
    const auto* piece = EquipChestModel::Offered();
    // Leaving here loses nothing: the offer stays in the model, and Event_HomeAtRest brings
    // another try.
    if (!piece || !Celebrations::IsHomeFree()) return;
    boxPainting->Play(0, "box_open", false);
    // Queued behind the opening, so the box returns to its loop without a callback.
    boxPainting->Queue(0, "box_jump", true, 0);
    EquipUICtrl::Show(*piece, BoxTipButton->GetTransform().WorldRect().Center());
}

void BoxProgressItem::Event_OutputLevelUpgrade() {
    chestLevelText->SetText(Format("lv.{0}", EquipModel::EquipData().equipoutputlevel()));
    // The price of the next level depends on the level, so the tickets' text must follow it.
    UpdateResourceText();
}

void BoxProgressItem::UpdateResourceText() {
    // Returns before the price is asked for, as the highest level has no next one.
    if (EquipModel::IsChestLevelHighest()) return resourceText->SetText(L10Mgr::GetText(Texts::maxLevel));
    const int64_t have = PlayerModel::GetPlayerAttribute(gameNetworkData::RecruitTicket);
    resourceText->SetText(ComText::ConvertIntToString_K(have) + "/" +
                          ComText::ConvertIntToString_K(EquipModel::GetChestLevelUpGradeCost().count));
}

void BoxProgressItem::OnBoxTipButtonClick() {
    // The cast drops what ShowUI returns, so that the call can stand in the return of a void
    // method.
    if (EquipChestModel::Chests() < 1) return void(UIMgr::ShowUI<ChestLvUpUICtrl>());
    // Draws nothing itself: the display follows from Event_ChestsChanged.
    EquipChestModel::OpenChest();
}

}
