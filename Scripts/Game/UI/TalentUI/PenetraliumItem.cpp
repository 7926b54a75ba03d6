/*
 * Shows one training room: its price while locked, and otherwise its hero, output and remaining
 * time. SetPenetraliumItem chooses the room and has to come first, as the other methods look up
 * their data by that number. The room's data is read afresh from TalentModel each time, so
 * SetStatus can redraw after a change without being given anything. While a hero trains, OnStep
 * keeps the clock and the bars moving.
 */
#include "Scripts/Game/UI/TalentUI/PenetraliumItem.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimeUtil.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/SecretRoomDataStatus.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/RowOf.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(PenetraliumItem)

static constexpr int firstName = 122003001;

void PenetraliumItem::OnCreated() {
    lockBtn->Event_Clicked.Add(this, [this] { Event_OnPenetraliumLockBtnClick.Raise(*this); });
    selfBtn->Event_Clicked.Add(this, [this] { Event_OnPenetraliumClick.Raise(*this); });
}

// The room must be in the training data, since at() doesn't allow for a missing key.
const gameNetworkData::SecretRoomData& PenetraliumItem::Data() const {
    return TalentModel::talentDatas().trainingdic().at(room);
}

SecretRoomDataStatus PenetraliumItem::Status() const { return static_cast<SecretRoomDataStatus>(Data().status()); }

void PenetraliumItem::SetPenetraliumItem(int newRoom) {
    room = newRoom;
    // Rooms count from 1 and sprites from 0, so room 1 takes sprite 0.
    placeImg->SetSprite(placeSprites.at(static_cast<size_t>(room - 1)));
    // Seconds to whole hours: 7200 gives 2. One hour has a text of its own.
    const int hours = RowOf<SecretRoomTableData>(room).outputTime / 3600;
    TextExpansion::SetText(unLockdeclare, hours == 1 ? Texts::roomYieldsHourly : Texts::roomYieldsEvery, hours);
    ShowPrice();
    SetStatus();
}

void PenetraliumItem::ShowPrice() {
    const auto& row = RowOf<SecretRoomTableData>(room);
    const bool canPay = ComUtil::AreSuppliesSufficient(row.unlockConsumeType, row.unlockConsume);
    lockBtnIcon->SetSprite(SpriteAtlasMgr::GetSuppliedIcon(row.unlockConsumeType));
    lockBtnTxt->SetText(Format("<color={0}>{1}</color>", canPay ? "#323232" : "#d36d6d", row.unlockConsume));
}

void PenetraliumItem::SetStatus() {
    using enum SecretRoomDataStatus;
    const auto status = Status();
    const bool isLocked = status == Locked;
    for (const auto& part : {lockedGroup, mask, lockedImg}) part->SetActive(isLocked);
    unLockGroup->SetActive(!isLocked);
    selfBtn->SetInteractable(!isLocked);
    plusImg->SetActive(status == Idel);
    rewards->SetActive(status == TrainingEnd);
    // The names of the rooms follow each other in the text table: room 1 has 122003001, room 3 has
    // 122003003. A locked room doesn't give its name away.
    TextExpansion::SetText(titleTxt, isLocked ? Texts::unknownRoom : firstName + room - 1);
    if (status == TrainingEnd) rewardHeroIcon->SetSprite(SpriteAtlasMgr::GetHeroHead(Data().heroid()));
    ShowProgress();
    SetHeroAnimation();
}

void PenetraliumItem::ShowProgress() {
    const auto& row = RowOf<SecretRoomTableData>(room);
    puzzleTxt->SetText(Format("{0}/{1}", Data().outputcount(), row.outputLimit));
    // Both counts are made float first, as whole numbers would give 0 until the limit is reached:
    // 3 of 12 is 0.25.
    puzzleProgress->SetValueWithOutAnimation(static_cast<float>(Data().outputcount()) /
                                             static_cast<float>(row.outputLimit));
    if (Status() == SecretRoomDataStatus::TrainingEnd) {
        timeProgress->SetValueWithOutAnimation(1);
        return TextExpansion::SetText(timeTxt, Texts::trainingDone);
    }
    // Locked and idle rooms have no running time, so the timer below isn't asked for them.
    if (Status() != SecretRoomDataStatus::Training) {
        timeProgress->SetValueWithOutAnimation(0);
        return timeTxt->SetText("00:00");
    }
    // The timers are indexed by the room number itself, not by one less as the sprites are.
    const int timer = TalentModel::trainingTimerIds[static_cast<size_t>(room)];
    const float left = TimerMgr::GetRemainTimeToSecond(timer), whole = static_cast<float>(row.outputTime);
    timeTxt->SetText(TimeUtil::ConvertSecondsToDateTime_Colon(left));
    // The bar shows the time that has passed: with 3600 in all and 900 left, it stands at 0.75.
    timeProgress->SetValueWithOutAnimation((whole - left) / whole);
}

void PenetraliumItem::OnStep() {
    // The test for 0 comes first, because Status would look up a room that hasn't been set. Once
    // training ends nothing more is drawn from here, and SetStatus has to be called to show the
    // result.
    if (room == 0 || Status() != SecretRoomDataStatus::Training) return;
    time += Engine::Time::Delta();
    // Redraws about once a second rather than at each step.
    if (time <= 1) return;
    time = 0;
    ShowProgress();
}

void PenetraliumItem::SetHeroAnimation() {
    const int hero = Data().heroid();
    heroAnim->Owner().SetActive(hero != 0);
    // The exchange stores the new hero and returns the former one, so the same hero isn't loaded
    // again and the animation runs on. An empty room returns before it and leaves shownHero as it
    // was.
    if (hero == 0 || std::exchange(shownHero, hero) == hero) return;
    heroAnim->SetData(ResMgr::Load<Engine::SkeletonData>(Format("{0}_SkeletonData", hero)));
    // The skeleton is built from the data set just above, and needs to be there before an
    // animation can play on it.
    heroAnim->Initialize(true);
    heroAnim->Play(0, "attack", true);
}

}
