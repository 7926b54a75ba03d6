#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/Game/Util/EAttrType.h"

#include <array>
#include <vector>

namespace gameNetworkData {
class SecretRoomData;
class TalentDatas;
}
namespace OrbFramework {
struct TalentTableData;
}

namespace Game {

// The talents, and the training rooms in which heroes make pieces of themselves. A talent goes by its row's id, a room
// by its number from 1 to 4. Some talents have a great part beside the normal one, which is learned by itself.
class TalentModel : public OrbFramework::IModel {
public:
    enum Status { Locked, Unlockable, Learned };
    enum Part { Great, Normal };

    void Initialize() override;
    void InitializeGameData() override;

    // Throws before the first login.
    static gameNetworkData::TalentDatas& talentDatas();
    static constexpr int fieldTotalCount = 4;                               // rooms
    static inline std::array<int, fieldTotalCount + 1> trainingTimerIds{};  // by room
    static inline Engine::Event<int> Event_OutputPieaces;                   // room
    static inline Engine::Event<int> Event_UpGradeTalent;                   // talent

    // Opens the talents that are next and counts the hero seats anew. Due whenever something changes on which seats
    // depend: level, talents, VIP level, first gift.
    static void CorrectTalentData();
    // Whether a talent that isn't learned yet brings a hero seat.
    static bool HasSeatToLearn();

    // The caller has checked and paid the price; ChangeAttribute comes next.
    static void UpGradeTalent(int talent, Part part);
    static void ChangeAttribute(const OrbFramework::TalentTableData& row, Part part);
    // The bonuses of all learned parts, and their sum for one attribute.
    static std::vector<OrbFramework::AttributeValue> GetBaseTalentAddtionAttributeValues();
    static float GetTaltentAttributeByType(EAttrType type, const std::vector<OrbFramework::AttributeValue>& values);
    static float GetTalentAttributeValue(EAttrType type);
    // -1 when there is none.
    static int GetFirstUnlockableId(bool isNormal);
    // There is one, and the player can pay it.
    static bool IsTalentUnlockable(bool isNormal);

    // Rooms that a hero could use, and those whose pieces lie ready.
    static int WaitingRoomCount();
    static inline Engine::Event<> Event_RoomStatusChanged;
    // The caller has checked and paid the price.
    static void UnlockRoom(int room);
    static void ChangleIdleToTraining(int room, int heroId);
    // Grants the pieces that the room has made.
    static void ChangleTrainingToIdle(int room);

private:
    static void CreateTalentData();
    static void CreateTrainingData();
    static void OpenNextNormalTalent();
    static void OpenNextGreatTalent();
    static void StartTraining(int room);
    static void CalulateTrainingCount(gameNetworkData::SecretRoomData& room);
    static void StartTimerCount(int room);
    static void StopTaining(int room);
    static void OnTimerEnd(int room);
};

}
