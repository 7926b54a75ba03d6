/*
 * Checks the model of talents and training rooms without a screen: the order in which talents
 * open, the seats and bonuses they bring, and the pieces that rooms make over time. The tests
 * change the state through TalentModel and read it back from its records or from HeroModel. Time
 * passes by running frames, by a restart after a pause or by a step of the clock, and all three
 * must count alike for a room.
 */
#include "Scripts/Game/PlayerData/TalentModel.h"

#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/SecretRoomDataStatus.h"
#include "Scripts/Support/NewPlayer.h"

using namespace Game;

class TalentModelTest : public NewPlayer {
public:
    // Each talent's two states, as digits.
    static std::string States() {
        std::string states;
        // Protobuf maps have no fixed order, so the talents are sorted by id. Each gives its
        // normal digit, then its great one: 0 is locked, 1 open, 2 learned.
        for (const auto& [id, talent] : Protocol::Sorted(TalentModel::talentDatas().talentdic()))
            states += std::to_string(talent.normaltalentstatus()) + std::to_string(talent.greattalentstatus()) + " ";
        return states;
    }
    static const gameNetworkData::SecretRoomData& Room(int id) {
        return TalentModel::talentDatas().trainingdic().at(id);
    }
    static int StatusOf(SecretRoomDataStatus status) { return static_cast<int>(status); }
};

TEST_F(TalentModelTest, TalentsOpenInTurnAndBringSeats) {
    BeginWith("TalentTableData", R"([
        {"id": 1, "playerLevel": 1, "normalConsume": {"id": 107, "count": 3}},
        {"id": 2, "playerLevel": 1, "bigTalentIndex": 1, "greatConsume": {"id": 108, "count": 9999},
         "greatTalentSpecialAddition": "1"},
        {"id": 3, "playerLevel": 1, "bigTalentIndex": 2, "greatConsume": {"id": 108, "count": 1}},
        {"id": 4, "playerLevel": 1, "greatTalentSpecialAddition": "1"},
        {"id": 5, "playerLevel": 9}])");
    EXPECT_EQ(States(), "12 11 10 10 00 ") << "the first great talent has no price";
    EXPECT_EQ(HeroModel::CurrentMaxSeatCount, 4);
    EXPECT_EQ(TalentModel::GetFirstUnlockableId(true), 1);
    EXPECT_EQ(TalentModel::GetFirstUnlockableId(false), 2);
    // Open isn't the same as affordable: great talent 2 is the first open one, but with a price of
    // 9999 the answer here is no.
    EXPECT_FALSE(TalentModel::IsTalentUnlockable(false));

    TalentModel::UpGradeTalent(1, TalentModel::Normal);
    EXPECT_EQ(States(), "22 11 11 10 00 ") << "an open great talent doesn't hold back the next one";
    TalentModel::UpGradeTalent(2, TalentModel::Great);
    // Learning great talent 2 also brings great talent 4, which has no price and so goes from 0
    // straight to 2. Both have a special addition of 1, which makes 4 seats into 6.
    EXPECT_EQ(States(), "22 12 11 12 00 ");
    EXPECT_EQ(HeroModel::CurrentMaxSeatCount, 6) << "talents 2 and 4";

    Game().set_isfirstgiftpurchased(true);
    PayMallModel::ModifyRecharge(1'000'000);
    // The first gift brings the seventh seat. The recharge has to be high enough for every VIP
    // row, as the expected sum counts all rows that add a seat.
    auto vipSeats = std::ranges::count_if(OrbFramework::TableDataMgr::GetAll<OrbFramework::VipTableData>(),
                                          [](const auto* row) { return row->addTeammate != 0; });
    EXPECT_EQ(HeroModel::CurrentMaxSeatCount, 7 + vipSeats);
}

TEST_F(TalentModelTest, LearnedBonusesLast) {
    auto attack = [](int id) { return HeroModel::GetAttributValue(HeroModel::GetHeroDataById(id), EAttrType::Attack); };
    const float before = attack(5001);
    const auto* row = OrbFramework::TableDataMgr::GetSingle<OrbFramework::TalentTableData>(1);  // 6 attack
    TalentModel::UpGradeTalent(1, TalentModel::Normal);
    // The bonus is applied by a call of its own. After the restart it must be there exactly once:
    // a gain of 0 would mean that it was lost, 12 that it was added to a value that had it
    // already.
    TalentModel::ChangeAttribute(*row, TalentModel::Normal);
    EXPECT_FLOAT_EQ(attack(5001), before + 6);
    Restart();
    EXPECT_FLOAT_EQ(attack(5001), before + 6);
    EXPECT_FLOAT_EQ(TalentModel::GetTalentAttributeValue(EAttrType::Attack), 6);
}

TEST_F(TalentModelTest, ARoomMakesPiecesWhileTheGameRunsAndWhileItIsClosed) {
    constexpr int hour = 3600;
    EXPECT_EQ(Room(1).status(), StatusOf(SecretRoomDataStatus::Idel));
    EXPECT_EQ(Room(2).status(), StatusOf(SecretRoomDataStatus::Locked));
    TalentModel::ChangleIdleToTraining(1, 5001);
    const int64_t start = Room(1).starttime();
    Run(hour + 10, 10);
    EXPECT_EQ(Room(1).outputcount(), 1);

    // So far 3610 seconds have run, and 7290 more pass while the game is closed. That makes 3
    // hours and 100 seconds, so 3 pieces, with the fourth due 4 hours after the start.
    Restart(2 * hour + 90);
    EXPECT_EQ(Room(1).outputcount(), 3);
    EXPECT_EQ(Room(1).nextrefreshtime(), start + 4 * hour);

    Restart(4 * hour);
    int raised = 0;
    // After the second pause it is 7 hours and 100 seconds. The listener is added only now, so it
    // hears just the eighth piece, which fills the room and ends the training.
    TalentModel::Event_OutputPieaces.Add([&](int) { raised++; });
    Run(hour, 10);
    EXPECT_EQ(Room(1).outputcount(), 8);
    EXPECT_EQ(Room(1).status(), StatusOf(SecretRoomDataStatus::TrainingEnd));
    EXPECT_EQ(raised, 1);

    TalentModel::ChangleTrainingToIdle(1);
    EXPECT_EQ(HeroModel::GetHeroDataById(5001).pieces(), 8);
    EXPECT_EQ(Room(1).outputcount(), 0);
    EXPECT_EQ(Room(1).status(), StatusOf(SecretRoomDataStatus::Idel));

    TalentModel::ChangleIdleToTraining(1, 5002);
    // The hero is taken out at once, and the hour that follows must not count for the training
    // that was broken off.
    TalentModel::ChangleTrainingToIdle(1);
    Run(hour + 10, 10);
    EXPECT_EQ(Room(1).outputcount(), 0) << "an empty room makes nothing";

    TalentModel::ChangleIdleToTraining(1, 5002);
    // A hundred hours away still bring 8, the most that a room holds.
    Restart(100 * hour);
    EXPECT_EQ(Room(1).outputcount(), 8);
    EXPECT_EQ(Room(1).status(), StatusOf(SecretRoomDataStatus::TrainingEnd));
}

TEST_F(TalentModelTest, ARoomGoesOnInTheBackgroundAndAfterAClockThatWasAhead) {
    constexpr int hour = 3600;
    TalentModel::ChangleIdleToTraining(1, 5001);
    // A single frame has to make up for all three hours, not just for one piece.
    clock->Step(3 * hour + 100);
    RunFrame();
    EXPECT_EQ(Room(1).outputcount(), 3);

    auto& room = TalentModel::talentDatas().mutable_trainingdic()->at(1);
    // Both setters are given nextrefreshtime plus 1000 hours, so starttime must come first; the
    // other way round it would land 2000 hours ahead.
    for (auto set :
         {&gameNetworkData::SecretRoomData::set_starttime, &gameNetworkData::SecretRoomData::set_nextrefreshtime})
        (room.*set)(room.nextrefreshtime() + 1000 * hour);
    // Taken as they are, the saved times would hold the fourth piece back for 1000 hours. It must
    // come within the next one, and the 3 made before must stay.
    Restart();
    Run(hour + 10, 10);
    EXPECT_EQ(Room(1).outputcount(), 4);
}
