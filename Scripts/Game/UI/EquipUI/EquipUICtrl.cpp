/*
 * Puts a piece from a chest beside the one worn in the same field and carries out the choice. The
 * piece and the chest's position travel as UI arguments from Show to OnShow, which fills both
 * panels; a click there comes back as an event and leads, at once or through a question, to
 * EquipChestModel and then to a save. The model's events close the screen, and hiding it withdraws
 * the offer. While auto-merge is on, a timer lets the new piece's panel decide.
 */
#include "Scripts/Game/UI/EquipUI/EquipUICtrl.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/UI/EquipUI/EquipInfo.h"
#include "Scripts/Game/UI/EquipUI/EquipView.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(EquipView)
REGISTER_COMPONENT(EquipUICtrl)

void EquipUICtrl::Show(const EquipItemData& piece, Engine::Vector2 chest) {
    // OnShow reads these by index, so order and types must match: 0 is the piece, 1 the chest.
    UIMgr::ShowUI<EquipUICtrl>({piece, chest});
}

void EquipUICtrl::OnCreate() {
    instance = this;
    view->autoBreakToggle->SetOnWithoutNotify(EquipChestModel::IsAutoBroken());
    EquipInfo::Event_OnEquipBtnClick.Add(this, &EquipUICtrl::Event_OnEquipBtnClick);
    EquipInfo::Event_OnBreakBtnClick.Add(this, &EquipUICtrl::Event_OnBreakBtnClick);
    EquipChestModel::Event_BrokenEquip.Add(this, &EquipUICtrl::HideThisUI);
    EquipChestModel::Event_ChestsChanged.Add(this, &EquipUICtrl::HideWhenDecided);
    UIMgr::Event_UIHide.Add(this, &EquipUICtrl::AutoEquipSoon);  // of what lay over it
}

void EquipUICtrl::OnShow(const UIArgs& args) {
    if (args.IsEmpty()) return;  // it shows its piece already
    LeapOutOf(args.Get<Engine::Vector2>(1));
    const auto piece = args.Get<EquipItemData>(0);
    view->NewEquip->Show(piece);
    // Null means that nothing is worn in this field, so there is no old piece to compare with.
    if (const auto* worn = EquipModel::IsWornEquip(piece.fieldid()))
        view->OldEquip->Show(*worn);
    else
        view->OldEquip->Hide();
    AutoEquipSoon();
}

// In an arc to the middle of the screen. The buttons work as soon as it is there.
void EquipUICtrl::LeapOutOf(Engine::Vector2 chest) {
    constexpr float seconds = .23f, height = 160, smallest = .1f, fadeTime = .1f;
    Engine::SceneObject& sheet = *view->outLine;
    TransformExpansion::PlayUIAnimation(sheet, UIAnimationEnum::Appear, UIAnimationDirEnum::PlayerSet)
        .SetAnimationAttribute(ChangeEnum::Scale, smallest, 1, seconds)
        .SetAnimationAttribute(ChangeEnum::Alpha, 0, 1, fadeTime)
        .SetEase(Engine::Ease::OutQuad);
    // The sheet is first put at the chest, converted to its parent's space; the jump then ends at
    // that parent's origin. Jump and growth both last .23 seconds, so it lands at full size.
    sheet.transform.SetLocalPosition(sheet.Parent()->transform.ToLocal(chest));
    JumpLocalTo(sheet, {}, height, 1, seconds).SetEase(Engine::Ease::OutQuad).SetUnscaled();
}

void EquipUICtrl::OnHide() {
    UIBase::OnHide();
    EquipChestModel::Withdraw();
}

void EquipUICtrl::HideWhenDecided() {
    if (UIMgr::IsOpen(Name()) && !EquipChestModel::Offered()) HideThisUI();
}

// While the board plays by itself.
void EquipUICtrl::AutoEquipSoon() {
    if (!GridMapMgr::autoMerge || UIMgr::CurrentUI() != this) return;
    // This runs again whenever a screen above closes; stopping the earlier timer keeps two from
    // being pending at once.
    TimerMgr::Stop(autoEquipTimer);
    autoEquipTimer = TimerMgr::StartTimerWithTimeInterval(1, [](const std::any&) {
        // By now the screen may be gone or covered, so both are tested again.
        if (instance && UIMgr::CurrentUI() == instance.Get()) instance->AutoEquipLogic();
    });
}

void EquipUICtrl::AutoEquipLogic() { view->NewEquip->AutoEquipLogic(); }

// ---- the player's decision ----

void EquipUICtrl::Event_OnEquipBtnClick(const EquipItemData& piece) {
    // A difference of 0 asks nothing on either button. At -5 wearing needs a yes and dismantling
    // doesn't; at 5 it is the other way round.
    if (EquipModel::CombatDiffWithOldEquip(piece) >= 0) return Wear();
    Ask(Texts::weakerPieceQuestion, Texts::equip, Texts::cancel, &EquipUICtrl::Wear);
}

void EquipUICtrl::Event_OnBreakBtnClick(const EquipItemData& piece) {
    if (EquipModel::CombatDiffWithOldEquip(piece) <= 0) return Dismantle();
    Ask(Texts::strongerPieceQuestion, Texts::dismantle, Texts::keepIt, &EquipUICtrl::Dismantle);
}

void EquipUICtrl::Wear() {
    EquipChestModel::Wear();
    GameMgr::SaveData();
}

void EquipUICtrl::Dismantle() {
    EquipChestModel::Dismantle();
    GameMgr::SaveData();
}

void EquipUICtrl::Ask(int question, int confirm, int cancel, std::function<void()> onConfirm) {
    // Cancelling has no callback, so the piece stays on offer.
    ComUtil::ShowDialog_TwoButton(L10Mgr::GetText(Texts::areYouSure), L10Mgr::GetText(question),
                                  L10Mgr::GetText(confirm), L10Mgr::GetText(cancel), std::move(onConfirm), {});
}

}
