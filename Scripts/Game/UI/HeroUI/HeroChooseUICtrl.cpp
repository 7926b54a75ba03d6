/*
 * Lets the player arrange heroes on the seats of a line-up, with a list below that can be filtered
 * by tag. Who is owned and who sits where is kept in HeroModel; this screen keeps the battle type,
 * the chosen tag and the ids on show, and redraws from the model. A launch or a rest redraws the
 * seat concerned, while changes of pieces, seat count or meat redraw everything through
 * RefreshView. A drag runs from begin through move to end, with a separate figure standing in for
 * the hero, and the model moves the hero only when it ends over another seat.
 */
#include "Scripts/Game/UI/HeroUI/HeroChooseUICtrl.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Dropdown.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/StatusDotComponent.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/HeroUI/HeroChooseItem.h"
#include "Scripts/Game/UI/HeroUI/HeroChooseView.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"
#include "Scripts/Game/UI/HeroUI/HeroStand.h"
#include "Scripts/Game/UI/HeroUI/HeroStandDrag.h"
#include "Scripts/Game/UI/MergeSceneUI/HeroStandPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneView.h"
#include "Scripts/Game/Util/RowOf.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroChooseView)
REGISTER_COMPONENT(HeroChooseUICtrl)

static void UpdateHomeScene() {
    // The home scene need not exist while this screen is open; then there is nothing to update.
    if (MainSceneUICtrl::Instance) MainSceneUICtrl::Instance->view->heroStandPanel->UpdateStandHero();
}

void HeroChooseUICtrl::Show(int lineUp) { UIMgr::ShowUI<HeroChooseUICtrl>({lineUp}); }

void HeroChooseUICtrl::OnCreate() {
    view->heroScrollView->Initialize(false);
    view->heroScrollView->Event_OnRefreshScrollViewItem.Add(this, [this](Engine::SceneObject& item, int index) {
        // The index counts within the filtered list, not among all heroes. Only ids are stored
        // there, so each entry is filled with the hero's present data.
        const auto& hero = HeroModel::GetHeroDataById(shownHeros.at(static_cast<size_t>(index)));
        item.Get<HeroChooseItem>()->SetHeroChooseItemInfo(hero, curBattleType);
    });
    view->closeBtn->Event_Clicked.Add(this, &HeroChooseUICtrl::HideThisUI);
    view->heroBattleBtn->Event_Clicked.Add(this, &HeroChooseUICtrl::OnHeroBattleBtnClick);
    view->challengeBtn->Event_Clicked.Add(this, &HeroChooseUICtrl::OnChallengeBtnClick);
    view->heroTagDropdown->Event_Changed.Add(this, &HeroChooseUICtrl::DropdownItemChanged);
    for (const auto& stand : view->heroStandItem) ListenToDrags(*stand);

    HeroModel::Event_HeroLaunch.Add(this, &HeroChooseUICtrl::Event_LaunchHero);
    HeroModel::Event_HeroRest.Add(this, &HeroChooseUICtrl::EventHeroRestSucceed);
    HeroModel::Event_OnHeroPiecesChanged.Add(this, &HeroChooseUICtrl::RefreshView);
    HeroModel::Event_CurrentMaxSeatCountChanged.Add(this, &HeroChooseUICtrl::RefreshView);
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::Meat, this,
                                                         [this](int64_t, int64_t) { RefreshView(); });
    Instance = this;
}

void HeroChooseUICtrl::OnShow(const UIArgs& args) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear).SetMaskEnable(false);
    // Shown again without arguments, the screen stays with the battle type it had.
    if (!args.IsEmpty()) curBattleType = args.Get<int>(0);
    view->challengeBtn->Owner().SetActive(curBattleType == 2);
    view->dragSkeletal->Owner().SetActive(false);

    constexpr int firstTagText = 144000000, tagCount = 10;
    std::vector<std::string> tags;
    // The text ids run on from the first, so option 3 takes 144000003. The option's index is also
    // the tag number that RefreshList filters by, which ties the order of these texts to the tags
    // in the hero table.
    for (int i = 0; i < tagCount; i++) tags.push_back(L10Mgr::GetText(firstTagText + i));
    view->heroTagDropdown->SetOptions(std::move(tags));
    // Without notice, as DropdownItemChanged would otherwise build the list once more before
    // RefreshView does. That is why curIndex is reset by hand.
    view->heroTagDropdown->SetValueWithoutNotify(0);
    curIndex = 0;
    NoviceGuideMgr::ForwardGetNewHeroGuide();
    RefreshView();
    MoveToTop();  // those on the wall, for whom home has a dot
}

void HeroChooseUICtrl::HideThisUI() {
    NoviceGuideMgr::ForwardGetNewHeroGuide();
    UIMgr::HideUI(*this);
}

void HeroChooseUICtrl::RefreshView() {
    RefreshList();
    InitStandHero();
    SetHeroLaunchedText();
}

// ---- the list ----

void HeroChooseUICtrl::DropdownItemChanged(int index) {
    curIndex = index;
    RefreshList();
    MoveToTop();
}

void HeroChooseUICtrl::RefreshList() {
    shownHeros.clear();
    for (const auto* hero : HeroModel::GetHeroSortedList()) {
        const auto& tags = RowOf<HeroTableData>(hero->templateid()).heroTags;
        // Option 0 lets everyone through; option 3 keeps only heroes with 3 among their tags. The
        // order is that of the sorted list.
        if (curIndex == 0 || std::ranges::count(tags, curIndex)) shownHeros.push_back(hero->templateid());
    }
    view->heroScrollView->Refresh(static_cast<int>(shownHeros.size()), true);
}

// With the rim above the first row, over which its dots stand out.
void HeroChooseUICtrl::MoveToTop() { view->heroScrollView->ScrollRect()->SetVerticalPosition(1); }

// ---- the seats ----

HeroStand* HeroChooseUICtrl::GetHeroStandItem(int seatId) {
    const auto& stands = view->heroStandItem;
    auto found = std::ranges::find(stands, seatId, [](const auto& stand) { return stand->seat; });
    // Null if no stand has this seat. The handlers of the model's events check for it; those of
    // the drags don't, as their seat ids come from the stands themselves.
    return found == stands.end() ? nullptr : found->Get();
}

void HeroChooseUICtrl::InitStandHero() {
    for (int i = 0; i < std::ssize(view->heroStandItem); i++) {
        HeroStand& stand = *view->heroStandItem[static_cast<size_t>(i)];
        // The hero is found by the stand's own seat number, while the line below goes by its
        // position in the list. With a maximum of 3, the first three stands stay on and the rest
        // are hidden, which also rules them out as targets of a drag.
        stand.SetHeroStandDataForMain(HeroModel::GetHeroDataBySeat(stand.seat), curBattleType);
        stand.Owner().SetActive(i < HeroModel::CurrentMaxSeatCount);
    }
}

void HeroChooseUICtrl::SetHeroLaunchedText() {
    view->heroStandText->SetText(HeroLooks::SeatCount());
    const int waiting = static_cast<int>(HeroModel::GetAllOwnedHeros().size() - HeroModel::HeroTeamDatas.Size());
    // The dot counts the heroes who could sit down right now: with 7 owned, 4 in the team and 2
    // seats empty, 3 are waiting but the dot gets 2. With no empty seat it gets 0, however many
    // wait.
    view->hasSeatRedDot->CallbackHandler(std::min(waiting, HeroModel::GetEmptySeatCount()));
}

void HeroChooseUICtrl::Event_LaunchHero(int seatId) {
    if (HeroStand* stand = GetHeroStandItem(seatId)) {
        const auto* hero = HeroModel::GetHeroDataBySeat(seatId);
        stand->SetHeroStandData(hero, curBattleType);  // so that the figure drops in anew
        stand->SetHeroStandDataForMain(hero, curBattleType);
    }
    SetHeroLaunchedText();
    // The entries show who is seated, so the list has to follow each change of seats.
    RefreshList();
}

void HeroChooseUICtrl::EventHeroRestSucceed(int seatId) {
    // A stand given no hero is shown as empty.
    if (HeroStand* stand = GetHeroStandItem(seatId)) stand->SetHeroStandDataForMain(nullptr, curBattleType);
    SetHeroLaunchedText();
    RefreshList();
}

void HeroChooseUICtrl::OnHeroBattleBtnClick() {
    HeroModel::FillTeam();
    // Filling the team can change several seats at once, so everything is redrawn, and the home
    // scene after it, as it shows the same team.
    RefreshView();
    UpdateHomeScene();
}

// Only the trial's line-up has this button, and no screen chooses a floor for it.
void HeroChooseUICtrl::OnChallengeBtnClick() { throw std::logic_error("selectTable不能为空"); }

// ---- dragging a hero to another seat ----

void HeroChooseUICtrl::ListenToDrags(HeroStand& stand) {
    auto& drag = *stand.Owner().Get<HeroStandDrag>();
    // The seat number goes in along with the figure; the handlers below receive a seat id and find
    // the stand by it.
    drag.SetSkeletalData(*stand.heroSkeletonAnimation, stand.seat);
    drag.Event_DragBegin.Add(this, &HeroChooseUICtrl::Event_DragBegin);
    drag.Event_OnDrag.Add(this, &HeroChooseUICtrl::Event_OnDrag);
    drag.Event_DragEnd.Add(this, &HeroChooseUICtrl::Event_DragEnd);
}

void HeroChooseUICtrl::Event_DragBegin(int seatId) {
    view->dragSkeletal->SetData(GetHeroStandItem(seatId)->heroSkeletonAnimation->GetData());
    view->dragSkeletal->Initialize(true);
    view->dragSkeletal->Play(0, "idle", true);
}

void HeroChooseUICtrl::Event_OnDrag(int seatId) {
    view->dragSkeletal->Owner().SetActive(true);
    view->dragSkeletal->GetTransform().SetPosition(
        GetHeroStandItem(seatId)->heroSkeletonAnimation->GetTransform().Position());
}

HeroStand* HeroChooseUICtrl::SeatUnderDrag(int exceptSeat) {
    const Engine::Rect dragged = view->dragSkeletal->GetTransform().WorldRect();
    for (const auto& stand : view->heroStandItem)
        if (stand->seat != exceptSeat && stand->Owner().IsActive() &&
            stand->heroSkeletonAnimation->GetTransform().WorldRect().Overlaps(dragged))
            return stand.Get();
    return nullptr;
}

void HeroChooseUICtrl::Event_DragEnd(int seatId) {
    view->dragSkeletal->Owner().SetActive(false);
    const HeroStand* target = SeatUnderDrag(seatId);
    // Dropped over no other seat, the figure goes back to its place and the model is left alone.
    if (!target) return GetHeroStandItem(seatId)->Owner().Get<HeroStandDrag>()->ResetPosition();
    HeroModel::MoveHero(seatId, target->seat);
    // A move concerns two seats, so all stands are filled again instead of a single one.
    InitStandHero();
    UpdateHomeScene();
}

}
