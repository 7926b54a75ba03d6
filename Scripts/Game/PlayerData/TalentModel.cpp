/*
 * Keeps the player's talents and works out what they bring: attribute bonuses and hero seats. The
 * saved data holds a status for each of a talent's two parts, while prices, level limits and
 * bonuses come from the table rows. CorrectTalentData opens what is next and rebuilds the seat
 * count; it runs when a player's data is set up, after a part is learned and on the events bound
 * in Initialize. Heroes get a new bonus through ChangeAttribute, which UpGradeTalent doesn't call
 * itself.
 */
#include "Scripts/Game/PlayerData/TalentModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/FirstGiftUIModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/MonthCardNewModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/ConstValue.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;
using gameNetworkData::TalentData;

namespace Game {

REGISTER_MODEL(TalentModel)

void TalentModel::Initialize() {
    // Takes any arguments, so that one function fits events of different kinds.
    const auto correct = [](auto&&...) { CorrectTalentData(); };
    PlayerModel::OnLevelChanged.Add(correct);
    PayMallModel::OnVipLevelChanged.Add(correct);
    FirstGiftUIModel::OnFirstGiftPurchased.Add(correct);
    MonthCardNewModel::OnExpirationTimeChanged.Add(correct);
}

void TalentModel::InitializeGameData() {
    // The order counts: CorrectTalentData returns at once while there are no talents, and
    // StartTraining below needs the rooms.
    CreateTalentData();
    CreateTrainingData();
    CorrectTalentData();
    for (int room = 1; room <= fieldTotalCount; room++) {
        StopTaining(room);  // of the last player
        StartTraining(room);
    }
}

gameNetworkData::TalentDatas& TalentModel::talentDatas() { return *PlayerModel::GameData().mutable_talentdatas(); }

// All for a new player, later those that an update brought.
void TalentModel::CreateTalentData() {
    auto& talents = *talentDatas().mutable_talentdic();
    for (const auto* row : TableDataMgr::GetAll<TalentTableData>()) {
        if (talents.contains(row->id)) continue;
        TalentData& talent = talents[row->id];
        talent.set_level(row->id);
        talent.set_normaltalentstatus(row->playerLevel == 1 ? Unlockable : Locked);
        talent.set_greatlevel(row->bigTalentIndex);
    }
}

void TalentModel::CreateTrainingData() {
    auto& rooms = *talentDatas().mutable_trainingdic();
    if (!rooms.empty()) return;
    for (int room = 1; room <= fieldTotalCount; room++) rooms[room].set_id(room);
    UnlockRoom(1);
}

// ---- talents ----

void TalentModel::CorrectTalentData() {
    if (!PlayerModel::IsLoggedIn() || talentDatas().talentdic().empty()) return;
    // Set back to the base before anything is added, so that repeated calls don't pile up seats.
    // With a base of 4, one learned seat talent, the first gift and two VIP rows reached, the
    // result is 4 + 1 + 1 + 2 = 8.
    HeroModel::CurrentMaxSeatCount = ConstValue(505);
    OpenNextNormalTalent();
    OpenNextGreatTalent();
    if (FirstGiftUIModel::IsFirstGiftPurchased()) HeroModel::ModifyCurrentMaxHeroSeatCount(1);
    const int vipLevel = PayMallModel::VipLevel();
    // Each row up to the player's VIP level with a nonzero addTeammate gives one seat, whatever
    // its number is.
    const auto vipSeats = std::ranges::count_if(TableDataMgr::GetAll<VipTableData>(), [&](const VipTableData* row) {
        return row->addTeammate != 0 && row->id <= vipLevel;
    });
    if (vipSeats > 0) HeroModel::ModifyCurrentMaxHeroSeatCount(static_cast<int>(vipSeats));
}

// The row of a talent that the player's level allows; none for others.
static const TalentTableData* AllowedRow(int talent) {
    const auto* row = TableDataMgr::GetSingle<TalentTableData>(talent);
    return row && row->playerLevel <= PlayerModel::Level() ? row : nullptr;
}

static bool BringsSeat(const TalentTableData& row) { return row.greatTalentSpecialAddition == "1"; }

// One after another: the next opens when all before it are learned.
void TalentModel::OpenNextNormalTalent() {
    // Sorted, because a protobuf map has no fixed order and the next talent is the one with the
    // lowest id. Talents that AllowedRow refuses are stepped over and don't hold up those behind
    // them. One that is already Unlockable is just set again, so repeated calls open nothing
    // further.
    for (auto& [id, talent] : Protocol::Sorted(*talentDatas().mutable_talentdic())) {
        if (!AllowedRow(id) || talent.normaltalentstatus() == Learned) continue;
        talent.set_normaltalentstatus(Unlockable);
        return;
    }
}

// Each call opens one more, whether those before it are learned or not. One without a price is learned at once.
void TalentModel::OpenNextGreatTalent() {
    for (auto& [id, talent] : Protocol::Sorted(*talentDatas().mutable_talentdic())) {
        const auto* row = AllowedRow(id);
        if (!row) continue;
        if (talent.greattalentstatus() == Locked) {
            talent.set_greattalentstatus(row->greatConsume ? Unlockable : Learned);
            if (row->greatConsume) return;
        }
        // Deliberately no else: a part that was learned just above for want of a price has its
        // seat counted in the same pass.
        if (talent.greattalentstatus() == Learned && BringsSeat(*row)) HeroModel::ModifyCurrentMaxHeroSeatCount(1);
    }
}

bool TalentModel::HasSeatToLearn() {
    // The player's level plays no part here, so a seat that is still far ahead counts too.
    return std::ranges::any_of(talentDatas().talentdic(), [](const auto& talent) {
        const auto* row = TableDataMgr::GetSingle<TalentTableData>(talent.first);
        return row && BringsSeat(*row) && talent.second.greattalentstatus() != Learned;
    });
}

void TalentModel::UpGradeTalent(int talent, Part part) {
    // The status must be set before CorrectTalentData runs, which reads it to open what follows
    // and to count a new seat.
    TalentData& learned = (*talentDatas().mutable_talentdic())[talent];
    if (part == Normal)
        learned.set_normaltalentstatus(Learned);
    else
        learned.set_greattalentstatus(Learned);
    Event_UpGradeTalent.Raise(talent);
    CorrectTalentData();
}

static void AddBonuses(std::vector<AttributeValue>& values, const TalentTableData& row, TalentModel::Part part) {
    if (part == TalentModel::Normal)
        values.insert(values.end(), row.normalTalentAddition.begin(), row.normalTalentAddition.end());
    else if (row.greatTalentAddition)
        values.push_back(*row.greatTalentAddition);
}

void TalentModel::ChangeAttribute(const TalentTableData& row, Part part) {
    // Only this part's bonuses go on top of what the heroes already have, so a second call for the
    // same part would add them twice. An attribute that a hero has no entry for isn't created.
    std::vector<AttributeValue> bonuses;
    AddBonuses(bonuses, row, part);
    int64_t gained = 0;
    for (auto& hero : HeroModel::heroDatas()) {
        // Read before UpdateHeroCombat renews the score. If two heroes in battle rise from 1000 to
        // 1040 and from 500 to 520, and one with battle 0 from 300 to 310, the player gains 60.
        int64_t oldPower = hero.battlescore();
        for (auto& [type, value] : *hero.mutable_attribute())
            value += GetTaltentAttributeByType(static_cast<EAttrType>(type), bonuses);
        HeroModel::UpdateHeroCombat(hero);
        if (hero.battle() != 0) gained += hero.battlescore() - oldPower;
    }
    PlayerModel::ModifyPlayerAttribute(gameNetworkData::playerBattleScore, gained);
}

std::vector<AttributeValue> TalentModel::GetBaseTalentAddtionAttributeValues() {
    std::vector<AttributeValue> values;
    // Built anew from the statuses at each call. The same attribute may occur several times;
    // GetTaltentAttributeByType adds such entries up, so that 5 and 2.5 for one type give 7.5.
    for (const auto& [id, talent] : Protocol::Sorted(PlayerModel::GameData().talentdatas().talentdic())) {
        const auto* row = TableDataMgr::GetSingle<TalentTableData>(id);
        if (row && talent.normaltalentstatus() == Learned) AddBonuses(values, *row, Normal);
        if (row && talent.greattalentstatus() == Learned) AddBonuses(values, *row, Great);
    }
    return values;
}

float TalentModel::GetTaltentAttributeByType(EAttrType type, const std::vector<AttributeValue>& values) {
    float sum = 0;
    for (const AttributeValue& value : values)
        if (value.id == static_cast<int>(type)) sum += value.attribute;
    return sum;
}

float TalentModel::GetTalentAttributeValue(EAttrType type) {
    return GetTaltentAttributeByType(type, GetBaseTalentAddtionAttributeValues());
}

int TalentModel::GetFirstUnlockableId(bool isNormal) {
    for (const auto& [id, talent] : Protocol::Sorted(talentDatas().talentdic())) {
        const auto* row = TableDataMgr::GetSingle<TalentTableData>(id);
        if (!row) continue;
        if (isNormal && talent.normaltalentstatus() == Unlockable) return id;
        // A great part whose row has a bigTalentIndex of 0 isn't offered, even when its status is
        // Unlockable.
        if (!isNormal && talent.greattalentstatus() == Unlockable && row->bigTalentIndex != 0) return id;
    }
    return -1;
}

bool TalentModel::IsTalentUnlockable(bool isNormal) {
    // The -1 for no talent finds no row, and so the answer is false. A part without a price only
    // has to be unlockable.
    const auto* row = TableDataMgr::GetSingle<TalentTableData>(GetFirstUnlockableId(isNormal));
    if (!row) return false;
    const auto& price = isNormal ? row->normalConsume : row->greatConsume;
    return !price || PlayerModel::PlayerAttributeGreaterThan(price->id, price->count);
}

}
