#include "Scripts/Game/PlayerData/ChapterModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NewBattle/System/ChapterBattleSystem.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>
#include <stdexcept>

namespace Game {

REGISTER_MODEL(ChapterModel)

void ChapterModel::InitializeGameData() {
    if (CurrentChapterId() == 0) PlayerModel::ModifyPlayerAttribute(gameNetworkData::chapterId, 1);
    ChallengeChapterId = CurrentChapterId();
}

int ChapterModel::CurrentChapterId() {
    return static_cast<int>(PlayerModel::GetPlayerAttribute(gameNetworkData::chapterId));
}

bool ChapterModel::HasWonAll() {
    const auto* level = CurrentLevel();
    return level && level->id < CurrentChapterId();
}

const OrbFramework::LevelTableData* ChapterModel::CurrentLevel() {
    const OrbFramework::LevelTableData* current = nullptr;
    for (const auto* row : OrbFramework::TableDataMgr::GetAll<OrbFramework::LevelTableData>())
        if (!current || row->id <= CurrentChapterId()) current = row;
    return current;
}

void ChapterModel::ModifyChapterId() {
    if (ChallengeChapterId == CurrentChapterId()) PlayerModel::ModifyPlayerAttribute(gameNetworkData::chapterId, 1);
}

void ChapterModel::StartTimerCount() {
    StopTimerCount();
    roundTime = 0;
    ChapterTimerId = GameModelMgr::Chapter().Event_OnUpdate.Add(&ChapterModel::PassTime);
}

void ChapterModel::StopTimerCount() { GameModelMgr::Chapter().Event_OnUpdate.Remove(ChapterTimerId); }

void ChapterModel::PassTime(float seconds) {
    roundTime += seconds;
    if (roundTime < static_cast<float>(MaxRoundTime)) return;
    StopTimerCount();
    OrbFramework::Debug::LogI("倒计时结束，停止本局游戏");
}

const OrbFramework::RoleLevelTableData& ChapterModel::GetRoleLevelTableData() {
    const auto* row = OrbFramework::TableDataMgr::GetSingle<OrbFramework::RoleLevelTableData>(PlayerModel::Level());
    if (!row) throw std::runtime_error("roleLevelTableData is null");
    return *row;
}

}
