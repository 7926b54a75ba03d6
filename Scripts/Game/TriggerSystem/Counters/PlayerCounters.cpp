/*
 * Counts what the player owns, can afford or has achieved. Some counters pass Follow a function
 * that works out the present number, with the events that can change it. PassLevelCounter and
 * UpgradeGeneCounter keep a running tally instead: they add 1 at once if their goal was already
 * reached, and otherwise add 1 per matching event and give EndWhen a test for when nothing is left
 * to achieve.
 */
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Game/TriggerSystem/Counters/CounterBases.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

namespace Game {

namespace {

class CoinCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        Follow(
            counted, [] { return PlayerModel::GetPlayerAttribute(gameNetworkData::Copper); },
            AttributeChange{gameNetworkData::Copper});
    }
};
REGISTER_CLASS(Counters, CoinCounter)

// Times that a chapter was passed: the given one, or any.
class PassLevelCounter : public IntParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        const int chapter = FirstParam();
        // The current chapter is the one after the last passed, so a player at chapter 5 has
        // already passed 3: a counter for 3 gets its 1 here and needs no subscription. With 0 this
        // is skipped, so earlier passes are not counted.
        if (chapter != 0 && ChapterModel::CurrentChapterId() > chapter) return counted.ModifyCount(1);
        // A change to chapter 4 means that 3 was passed, which adds 1 for a counter set to 3 or to
        // 0, and nothing for one set to 2.
        AttributeChange{gameNetworkData::chapterId}.Add(&counted, [=, &counted](int64_t, int64_t current) {
            const int64_t passed = current - 1;  // 0: the first opens without a fight
            if (chapter == 0 ? passed > 0 : passed == chapter) counted.ModifyCount(1);
        });
        EndWhen(counted, &ChapterModel::HasWonAll, AttributeChange{gameNetworkData::chapterId});
    }
};
REGISTER_CLASS(Counters, PassLevelCounter)

// 1 while the player can pay for the next chapter.
class FightableCounter : public NoneParamsCounter {
    static bool IsFightable() {
        // No row for the chapter, or a row without an entry cost, gives false and so a count of 0.
        const auto* row =
            OrbFramework::TableDataMgr::GetSingle<OrbFramework::LevelTableData>(ChapterModel::CurrentChapterId());
        return row && row->enterConsume &&
               PlayerModel::PlayerAttributeGreaterThan(row->enterConsume->id, row->enterConsume->count);
    }

public:
    void BindCounter(IBeCounted& counted) override {
        // The chapter decides which cost applies and FatigueValue what the player has to pay it
        // with, so a change of either can turn the answer.
        Follow(counted, &IsFightable, AttributeChange{gameNetworkData::chapterId},
               AttributeChange{gameNetworkData::FatigueValue});
    }
};
REGISTER_CLASS(Counters, FightableCounter)

// Up to 2: a normal talent and a great one that the player can learn now.
class UnlockableTalentCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        // The two answers are added so that both kinds can show at once. The stones, the level and
        // the learning of a talent are each followed.
        Follow(
            counted, [] { return TalentModel::IsTalentUnlockable(true) + TalentModel::IsTalentUnlockable(false); },
            AttributeChange{gameNetworkData::TalentStone}, AttributeChange{gameNetworkData::BigTalentStone},
            PlayerModel::OnLevelChanged, TalentModel::Event_UpGradeTalent);
    }
};
REGISTER_CLASS(Counters, UnlockableTalentCounter)

// Training rooms that wait for the player, from the given level on.
class WaitingRoomCounter : public IntParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        const auto count = [level = FirstParam()] {
            // The level itself is included: with a parameter of 10, a player at 9 gets 0 and one
            // at 10 gets the number of waiting rooms. This is why the level event is followed too,
            // as a rise can change the count while no room does.
            return PlayerModel::Level() >= level ? TalentModel::WaitingRoomCount() : 0;
        };
        Follow(counted, count, TalentModel::Event_RoomStatusChanged, PlayerModel::OnLevelChanged);
    }
};
REGISTER_CLASS(Counters, WaitingRoomCounter)

// Talents that were learned: the given one, or any.
class UpgradeGeneCounter : public IntParamsCounter {
    static bool IsLearned(int talent) {
        const auto& talents = TalentModel::talentDatas().talentdic();
        // A talent without an entry counts as not learned.
        const auto found = talents.find(talent);
        return found != talents.end() && found->second.normaltalentstatus() == TalentModel::Learned;
    }
    static bool AreAllLearned() {
        const auto& talents = TalentModel::talentDatas().talentdic();
        // Goes by the rows of the table, not by the player's entries, so a talent the player has
        // no entry for makes this false. The great talent is asked for only where the row has a
        // greatConsume.
        return std::ranges::all_of(OrbFramework::TableDataMgr::GetAll<OrbFramework::TalentTableData>(), [&](auto* row) {
            const auto talent = talents.find(row->id);
            return talent != talents.end() && talent->second.normaltalentstatus() == TalentModel::Learned &&
                   (!row->greatConsume || talent->second.greattalentstatus() == TalentModel::Learned);
        });
    }

public:
    void BindCounter(IBeCounted& counted) override {
        const int talent = FirstParam();
        // A talent learned before the binding gives its 1 here, and no handler is added that could
        // count it again.
        if (IsLearned(talent)) return counted.ModifyCount(1);
        TalentModel::Event_UpGradeTalent.Add(&counted, [=, &counted](int learned) {
            if (talent == 0 || talent == learned) counted.ModifyCount(1);
        });
        EndWhen(counted, &AreAllLearned, TalentModel::Event_UpGradeTalent);
    }
};
REGISTER_CLASS(Counters, UpgradeGeneCounter)

}

}
