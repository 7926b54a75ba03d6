#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Game/TriggerSystem/Counters/CounterBases.h"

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
        auto isPassed = [chapter](int64_t current) {
            const int64_t passed = current - 1;
            return chapter == 0 ? passed > 0 : passed == chapter;  // the first one opens without a fight
        };
        if (chapter != 0 && isPassed(ChapterModel::CurrentChapterId())) return counted.ModifyCount(1);
        AttributeChange{gameNetworkData::chapterId}.Add(&counted, [=, &counted](int64_t, int64_t current) {
            if (isPassed(current)) counted.ModifyCount(1);
        });
    }
};
REGISTER_CLASS(Counters, PassLevelCounter)

// 1 while the player can pay for the next chapter.
class FightableCounter : public NoneParamsCounter {
    static bool IsFightable() {
        const auto* row =
            OrbFramework::TableDataMgr::GetSingle<OrbFramework::LevelTableData>(ChapterModel::CurrentChapterId());
        return row && row->enterConsume &&
               PlayerModel::PlayerAttributeGreaterThan(row->enterConsume->id, row->enterConsume->count);
    }

public:
    void BindCounter(IBeCounted& counted) override {
        Follow(counted, &IsFightable, AttributeChange{gameNetworkData::chapterId},
               AttributeChange{gameNetworkData::FatigueValue});
    }
};
REGISTER_CLASS(Counters, FightableCounter)

// Up to 2: a normal talent and a great one that the player can learn now.
class UnlockableTalentCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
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
            return PlayerModel::Level() >= level ? TalentModel::WaitingRoomCount() : 0;
        };
        Follow(counted, count, TalentModel::Event_RoomStatusChanged, PlayerModel::OnLevelChanged);
    }
};
REGISTER_CLASS(Counters, WaitingRoomCounter)

// Talents that were learned.
class UpgradeGeneCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override { CountEach(counted, TalentModel::Event_UpGradeTalent); }
};
REGISTER_CLASS(Counters, UpgradeGeneCounter)

}

}
