/*
 * Shows either the talents or the training rooms and carries out what the player taps in them.
 * CreateLists wires the rows once; afterwards a Refresh passes a count, and the handlers fill rows
 * by an index from 0, while talent and room ids begin at 1. Purchases are recorded in TalentModel
 * first and paid through PlayerModel after that, whose listeners redraw the lists. Choosing a hero
 * takes two taps joined by currentRoom and heroes, so ChooseHero has to run before
 * Event_OnHeroItemClick.
 */
#include "Scripts/Game/UI/TalentUI/TalentUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/SecretRoomDataStatus.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/TalentUI/BookHouseItem.h"
#include "Scripts/Game/UI/TalentUI/GiftUIPopMaskItem.h"
#include "Scripts/Game/UI/TalentUI/HeroScrollViewItem.h"
#include "Scripts/Game/UI/TalentUI/PenetraliumItem.h"
#include "Scripts/Game/UI/TalentUI/TalentView.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;
using Engine::SceneObject;

namespace Game {

REGISTER_COMPONENT(TalentView)
REGISTER_COMPONENT(TalentUICtrl)

static void ForwardGuides() {
    // Both guides get the call at each use: when the screen is shown, when it is closed and at a
    // tap on a great talent.
    NoviceGuideMgr::ForwardTalentGuide();
    NoviceGuideMgr::ForwardSecondTalentGuide();
}

void TalentUICtrl::OnCreate() {
    // Empty until the screen has been created, so LockTalentScrollView can't be reached through it
    // earlier.
    Instance = this;
    view->closeBtn->Event_Clicked.Add(this, &TalentUICtrl::HideThisUI);
    view->bookHouseBtn->Event_Clicked.Add(this, [this] { OnToggleButtonChange(true); });
    view->trainningBtn->Event_Clicked.Add(this, &TalentUICtrl::OnPenetraliumBtnClick);
    view->closeSelectHeroBtn->Event_Clicked.Add(this, [this] { view->selectHero->SetActive(false); });
    view->popMaskItem->Event_OnPopMaskBtnClick.Add(this, &TalentUICtrl::Learn);
    CreateLists();
    TalentModel::Event_OutputPieaces.Add(this, &TalentUICtrl::Event_OutputPieaces);
    // A change of either stone redraws the talents whichever tab is open.
    for (int stone : {gameNetworkData::TalentStone, gameNetworkData::BigTalentStone})
        PlayerModel::AddTypeOfPlayerAttributeChangedListener(stone, this,
                                                             [this](int64_t, int64_t) { RefreshTalents(); });
    for (int currency : {gameNetworkData::Banknote, gameNetworkData::Copper})
        PlayerModel::AddTypeOfPlayerAttributeChangedListener(currency, this, [this](int64_t, int64_t) {
            // A hidden list can wait, since OnToggleButtonChange refreshes the rooms when their
            // tab opens.
            if (view->penetraliumTwScrollView->IsActive()) RefreshRooms();  // their prices
        });
}

void TalentUICtrl::CreateLists() {
    TwScrollView &talents = *view->bookHouseTwScrollView, &rooms = *view->penetraliumTwScrollView,
                 &choice = *view->heroScrollView;
    for (TwScrollView* list : {&talents, &rooms, &choice}) list->Initialize(false);

    // Subscriptions are made when a row object is created. In the refresh handler, which can meet
    // the same object again, they could pile up and answer one tap several times.
    talents.Event_OnCreateScrollViewItem.Add(this, [this](SceneObject& object) {
        auto& item = *object.Get<BookHouseItem>();
        GiftUIPopMaskItem* details = view->popMaskItem.Get();
        item.Event_OnBookHouseOnClick.Add(details, &GiftUIPopMaskItem::ShowTalentLevelDetail);
        item.Event_OnBookHouseNormalItemOnClick.Add(details, &GiftUIPopMaskItem::ShowNormalTalentDetail);
        item.Event_OnBookHouseExpertItemOnClick.Add(details, &GiftUIPopMaskItem::ShowGreateTalent);
        // A second handler on the same event: the tap opens the details and also moves the guides
        // on.
        item.Event_OnBookHouseExpertItemOnClick.Add(this, [](const auto&...) { ForwardGuides(); });
    });
    // Index 0 shows talent 1, index 1 talent 2 and so on. As the count is the size of the table,
    // the ids have to run from 1 without gaps.
    talents.Event_OnRefreshScrollViewItem.Add(
        this, [](SceneObject& object, int index) { object.Get<BookHouseItem>()->SetBookHouseItem(index + 1); });

    rooms.Event_OnCreateScrollViewItem.Add(this, [this](SceneObject& object) {
        auto& item = *object.Get<PenetraliumItem>();
        item.Event_OnPenetraliumClick.Add(this, &TalentUICtrl::Event_OnPenetraliumClick);
        item.Event_OnPenetraliumLockBtnClick.Add(this, &TalentUICtrl::Event_OnPenetraliumLockBtnClick);
    });
    rooms.Event_OnRefreshScrollViewItem.Add(
        this, [](SceneObject& object, int index) { object.Get<PenetraliumItem>()->SetPenetraliumItem(index + 1); });

    choice.Event_OnCreateScrollViewItem.Add(this, [this](SceneObject& object) {
        object.Get<HeroScrollViewItem>()->Event_OnHeroItemClick.Add(this, &TalentUICtrl::Event_OnHeroItemClick);
    });
    // Reads heroes by index, so ChooseHero fills it before the refresh; at() throws for an index
    // beyond its end.
    choice.Event_OnRefreshScrollViewItem.Add(this, [this](SceneObject& object, int index) {
        object.Get<HeroScrollViewItem>()->SetHeroScrollViewItem(*heroes.at(static_cast<size_t>(index)));
    });
}

// Each opening starts afresh on the talents tab with the hero choice closed, whatever was open
// before.
void TalentUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear).SetMaskEnable(false);
    view->selectHero->SetActive(false);
    OnToggleButtonChange(true);
    ForwardGuides();
}

void TalentUICtrl::OnHide() {
    // The details are closed here because OnShow resets only the tab and the hero choice.
    view->popMaskItem->HidePop();
    UIBase::OnHide();
}

void TalentUICtrl::HideThisUI() {
    ForwardGuides();
    UIMgr::HideUI(*this);
}

// Neither OnShow nor OnHide turns scrolling back on, so each lock needs its own
// UnlockTalentScrollView.
void TalentUICtrl::LockTalentScrollView() {
    view->bookHouseTwScrollView->Owner().Get<Engine::ScrollRect>()->SetVertical(false);
}

void TalentUICtrl::UnlockTalentScrollView() {
    view->bookHouseTwScrollView->Owner().Get<Engine::ScrollRect>()->SetVertical(true);
}

// ---- tabs ----

void TalentUICtrl::OnPenetraliumBtnClick() {
    // The limit is inclusive: a player exactly at penetraliumLv gets in. Below it the open tab
    // stays as it is.
    if (PlayerModel::Level() >= penetraliumLv) return OnToggleButtonChange(false);
    GameLink::ShowToast(Texts::opensAtPlayerLevel, penetraliumLv);
}

void TalentUICtrl::OnToggleButtonChange(bool showsTalents) {
    auto showTab = [this](Engine::Image& tab, Engine::Label& text, bool isOn) {
        tab.SetSprite(isOn ? view->selectBtnSprite : view->unSelectBtnSprite);
        text.SetColor(isOn ? ComUtil::tipColorIsOn : ComUtil::tipColorNotOn);
    };
    showTab(*view->bookHouseBtnImg, *view->bookHouseBtnTxt, showsTalents);
    showTab(*view->penetraliumBtnImg, *view->penetraliumBtnTxt, !showsTalents);
    view->bookHouseTwScrollView->Owner().SetActive(showsTalents);
    view->currencyItemUICtrl107Go->SetActive(showsTalents);
    view->currencyItemUICtrl108Go->SetActive(showsTalents);
    view->penetraliumTwScrollView->Owner().SetActive(!showsTalents);
    view->currencyItemUICtrl103Go->SetActive(!showsTalents);
    if (!showsTalents) return RefreshRooms();
    // The list gets its number of rows before it is asked to move to one of them.
    RefreshTalents();
    CenterOnNextTalent();
}

// ---- talents ----

void TalentUICtrl::RefreshTalents() {
    view->bookHouseTwScrollView->Refresh(static_cast<int>(TableDataMgr::GetAll<TalentTableData>().size()));
}

// Great talents may be left when all others are learned; after those comes what a higher level opens.
void TalentUICtrl::CenterOnNextTalent() {
    // A negative id means that nothing was found, and the next, weaker choice is tried.
    int next = TalentModel::GetFirstUnlockableId(true);
    if (next < 0) next = TalentModel::GetFirstUnlockableId(false);
    if (next < 0) {
        const auto& rows = TableDataMgr::GetAll<TalentTableData>();
        // Takes the first row in table order above the player's level. At level 10, with rows for
        // 5, 10 and 15, that is the third; at level 15 none is left and the last row is taken. The
        // table needs at least one row for back().
        const auto later =
            std::ranges::find_if(rows, [](auto* row) { return row->playerLevel > PlayerModel::Level(); });
        next = (later == rows.end() ? rows.back() : *later)->id;
    }
    // Turns the id back into an index, the reverse of the index + 1 in the refresh handler.
    view->bookHouseTwScrollView->MoveTargetToCenter(next - 1);
}

// Level and price are checked before anything changes, so a refused attempt leaves the models
// untouched and the details open.
void TalentUICtrl::Learn(const TalentTableData& row, TalentModel::Part part) {
    if (PlayerModel::Level() < row.playerLevel) return GameLink::ShowToast(Texts::roomLocked);
    // A part without a price in the table falls back to a default Article and then passes through
    // the same check and payment.
    const Article price = (part == TalentModel::Normal ? row.normalConsume : row.greatConsume).value_or(Article());
    if (!ComUtil::AreSuppliesSufficient(price)) return CommonHintUICtrl::ShowShortage(price);
    // Recorded before the payment, because a change of stones can redraw the list through the
    // listener from OnCreate, which should already find the talent learned.
    TalentModel::UpGradeTalent(row.id, part);
    TalentModel::ChangeAttribute(row, part);
    PlayerModel::ModifyPlayerAttribute(price.id, -price.count);
    view->popMaskItem->HidePop();
    // Needed where the price is in something other than the two stones that OnCreate listens to.
    RefreshTalents();
}

// ---- training rooms ----

void TalentUICtrl::RefreshRooms() { view->penetraliumTwScrollView->Refresh(TalentModel::fieldTotalCount); }

// What a tap does depends on the state of the room. A locked one falls to the default, as its lock
// button has its own event.
void TalentUICtrl::Event_OnPenetraliumClick(PenetraliumItem& room) {
    switch (room.Status()) {
    case SecretRoomDataStatus::Idel: return ChooseHero(room);
    case SecretRoomDataStatus::Training: return GameLink::ShowToast(Texts::heroIsTraining);
    // The room is made idle first, then SetStatus redraws this one row from the changed data.
    case SecretRoomDataStatus::TrainingEnd: TalentModel::ChangleTrainingToIdle(room.RoomId()); return room.SetStatus();
    default: return;
    }
}

void TalentUICtrl::Event_OnPenetraliumLockBtnClick(PenetraliumItem& room) {
    const auto* row = TableDataMgr::GetSingle<SecretRoomTableData>(room.RoomId());
    // The state is read at the moment of the click, so a second click on a room that is already
    // unlocked doesn't charge again.
    if (!row || room.Status() != SecretRoomDataStatus::Locked) return;
    if (!ComUtil::AreSuppliesSufficient(row->unlockConsumeType, row->unlockConsume))
        return CommonHintUICtrl::ShowShortage({row->unlockConsumeType, row->unlockConsume});
    // As in Learn, unlocking comes before the payment, whose listener may redraw the rooms at
    // once.
    TalentModel::UnlockRoom(room.RoomId());
    PlayerModel::ModifyPlayerAttribute(row->unlockConsumeType, -row->unlockConsume);
    RefreshRooms();
}

void TalentUICtrl::ChooseHero(PenetraliumItem& room) {
    // Keeps the id rather than the item, since the choice comes later and the row is looked up
    // again by then.
    currentRoom = room.RoomId();
    TransformExpansion::PlayUIAnimation4Panel(*view->selectHero, UIAnimationEnum::Appear);
    // Fetched anew at each opening and set before Refresh, whose handler reads it. These are plain
    // pointers that this class doesn't own.
    heroes = HeroModel::GetAllOwnedHeros();
    view->heroScrollView->Refresh(static_cast<int>(heroes.size()));
}

// Uses the room stored by ChooseHero, then redraws it through the handler that also serves the
// model's event.
void TalentUICtrl::Event_OnHeroItemClick(int hero) {
    TalentModel::ChangleIdleToTraining(currentRoom, hero);
    Event_OutputPieaces(currentRoom);
    view->selectHero->SetActive(false);
}

void TalentUICtrl::Event_OutputPieaces(int room) {
    // Room 3 sits at index 2. A null item means that the list has no row object for the room, and
    // there is nothing to redraw.
    if (auto* shown = view->penetraliumTwScrollView->GetItem(room - 1))
        shown->Owner().Get<PenetraliumItem>()->SetStatus();
}

}
