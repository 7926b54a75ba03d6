#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

#include <cstdint>
#include <functional>
#include <map>
#include <vector>

namespace gameNetwork {
class RequestTalentOpenResponse;
}
namespace gameNetworkData {
class CommonItem;
class HeroData;
class SecretRoomData;
class TalentData;
}

namespace Game {

// Talents and training rooms as a game server keeps them, for a game that is played on one. Without a connection nobody
// answers, and all of it stays empty; TalentModel has those that are played.
class GiftUIModel : public OrbFramework::IModel {
public:
    using TalentData = gameNetworkData::TalentData;
    using SecretRoomData = gameNetworkData::SecretRoomData;
    using HeroData = gameNetworkData::HeroData;
    using Items = std::vector<gameNetworkData::CommonItem>;

    void Clear() override;

    static const std::vector<TalentData>& talentDatas();
    static inline int maxTalentLevel = 1;
    static inline std::map<int, bool> openTalents;
    static const std::vector<SecretRoomData>& secretRoomDatas();
    static const std::vector<HeroData>& heroDatas();  // who may go into a room, the best first

    // ---- requests: each is answered by its event ----

    static void OpenTalentWindowResponse(const gameNetwork::RequestTalentOpenResponse& reply);
    static inline Engine::Event<> Event_OpenTalentRequestHandle;
    static void OpenSecretRoomWindow();
    static inline Engine::Event<> Event_OpenSecretRoomRequestHandle;
    static void BuySecretRoom(int room);
    static inline Engine::Event<const Items&> Event_BuySecretRoomRequestHandle;  // what it has cost
    static void SetHeroToSecretRoom(int room, int hero);
    static inline Engine::Event<> Event_SetHeroToSecretRoomRequestHandle;
    static void GetSecretRoomOutPutRes(int room);
    static inline Engine::Event<int64_t> Event_GetSecretRoomOutPutResResponse;  // time left
    static void GetSecretRoomRewards(int room);
    static inline Engine::Event<int, int> Event_GetSecretRoomRewardsResponse;  // hero, pieces
    static void OpenHeroPanle(const SecretRoomData& room);
    static inline Engine::Event<const SecretRoomData&> Event_OpenHeroPanleResponse;

    // ---- red dots: 1 for something to do, in the talents, in the rooms, and in either ----

    static inline Engine::Event<int> Event_BookHouseRedDot, Event_PenetraliumRedDot, Event_CangJingGeRedDot;
    static bool JudgedRedDot();
    // For the one who shows the dot over both: hears of it now and from now on, in place of who did before.
    static void JudgedRedDot(std::function<void(int)> callback);

private:
    static bool CanLearnTalent();
    static bool HasRoomToUse();
};

}
