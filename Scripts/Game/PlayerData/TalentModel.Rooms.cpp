/*
 * Lets heroes make pieces of themselves over time, up to the limit in the room's row. The saved
 * room record holds the state, and a timer per room only wakes the code when the next piece is
 * due. Each wake-up recounts the pieces from the start time and sets the next timer, until the
 * limit ends the training. StartTraining brings a saved room back onto the same path.
 */
#include "Scripts/Game/PlayerData/TalentModel.h"

#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/PlayerData/SecretRoomDataStatus.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;
using gameNetworkData::SecretRoomData;

// The training rooms.
namespace Game {

// operator[] adds an empty entry for a number it doesn't know, so ask only for rooms from 1 to
// fieldTotalCount.
static SecretRoomData& Room(int room) { return (*TalentModel::talentDatas().mutable_trainingdic())[room]; }

static SecretRoomDataStatus StatusOf(int room) { return static_cast<SecretRoomDataStatus>(Room(room).status()); }

static void SetStatus(SecretRoomData& room, SecretRoomDataStatus status) {
    room.set_status(static_cast<int>(status));
    TalentModel::Event_RoomStatusChanged.Raise();
}

// A room without a row makes nothing.
static const SecretRoomTableData& RoomRow(int room) {
    static const SecretRoomTableData none;
    const auto* row = TableDataMgr::GetSingle<SecretRoomTableData>(room);
    return row ? *row : none;
}

// A training that began while the clock was ahead keeps what it has made; the next piece comes after one interval.
static void ComeBackToTheClock(SecretRoomData& room) {
    const int64_t now = TimerMgr::TimestampSecond(), interval = RoomRow(room.id()).outputTime;
    if (room.nextrefreshtime() <= now + interval) return;
    // The start moves back by what is already made, so that counting from it stays right. With 3
    // pieces, an interval of 600 and now at 10000 it becomes 8200; at 10600 the count is 2400 /
    // 600 = 4.
    room.set_starttime(now - room.outputcount() * interval);
    room.set_nextrefreshtime(now + interval);
}

int TalentModel::WaitingRoomCount() {
    return static_cast<int>(std::ranges::count_if(talentDatas().trainingdic(), [](const auto& entry) {
        const auto status = static_cast<SecretRoomDataStatus>(entry.second.status());
        return status == SecretRoomDataStatus::Idel || status == SecretRoomDataStatus::TrainingEnd;
    }));
}

void TalentModel::UnlockRoom(int room) { SetStatus(Room(room), SecretRoomDataStatus::Idel); }

void TalentModel::ChangleIdleToTraining(int id, int heroId) {
    SecretRoomData& room = Room(id);
    const int64_t now = TimerMgr::TimestampSecond();
    SetStatus(room, SecretRoomDataStatus::Training);
    room.set_heroid(heroId);
    room.set_starttime(now);
    room.set_nextrefreshtime(now + RoomRow(id).outputTime);
    StartTimerCount(id);
}

void TalentModel::ChangleTrainingToIdle(int id) {
    SecretRoomData& room = Room(id);
    // Copied first, because Clear wipes the hero and the count. It wipes the id too, which is why
    // that is set again.
    const Article pieces{room.heroid(), room.outputcount()};
    StopTaining(id);
    room.Clear();
    room.set_id(id);
    SetStatus(room, SecretRoomDataStatus::Idel);
    if (pieces.count > 0) Rewards::Grant({pieces});
}

// Goes on with a training that was saved.
void TalentModel::StartTraining(int id) {
    SecretRoomData& room = Room(id);
    if (StatusOf(id) != SecretRoomDataStatus::Training) return;
    ComeBackToTheClock(room);
    if (TimerMgr::TimestampSecond() >= room.nextrefreshtime())
        CalulateTrainingCount(room);
    else if (room.heroid() != 0)
        StartTimerCount(id);
}

// All that has been made since the start, also while the game was in the background or closed.
void TalentModel::CalulateTrainingCount(SecretRoomData& room) {
    const auto& row = RoomRow(room.id());
    // With a start of 1000, an outputTime of 600 and now at 2900 this gives 3, and the next piece
    // is due at 1000 + 4 * 600 = 3400. The max prevents a division by zero.
    const int64_t count = (TimerMgr::TimestampSecond() - room.starttime()) / std::max(row.outputTime, 1);
    if (count < row.outputLimit) {
        room.set_outputcount(static_cast<int>(count));
        room.set_nextrefreshtime(room.starttime() + (count + 1) * row.outputTime);
        return StartTimerCount(room.id());
    }
    room.set_starttime(0);
    room.set_outputcount(row.outputLimit);
    SetStatus(room, SecretRoomDataStatus::TrainingEnd);
}

void TalentModel::StartTimerCount(int room) {
    // Stopping first leaves a room with one timer at most. The callback keeps only the room's
    // number and looks the record up when it fires.
    StopTaining(room);
    trainingTimerIds[static_cast<size_t>(room)] =
        TimerMgr::StartTimerWithTimestamp(Room(room).nextrefreshtime(), [room](const std::any&) { OnTimerEnd(room); });
}

void TalentModel::StopTaining(int room) { TimerMgr::Stop(trainingTimerIds[static_cast<size_t>(room)]); }

void TalentModel::OnTimerEnd(int id) {
    // Counted before the event, so that listeners find the new number of pieces.
    CalulateTrainingCount(Room(id));
    Event_OutputPieaces.Raise(id);
}

}
