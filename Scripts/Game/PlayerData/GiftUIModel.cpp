/*
 * Keeps the talents, rooms and heroes that a server reports and works out from them whether there
 * is something to do. A request is sent with its reply handler, which fills a list or just passes
 * values on, and then raises the event for it. Rooms should be fetched before heroes, since heroes
 * in a known room are left out of the choice. After talents or rooms have come, the red dots are
 * judged anew from both lists.
 */
#include "Scripts/Game/PlayerData/GiftUIModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/SecretRoomDataStatus.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/ConstValue.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <algorithm>
#include <cmd.pb.h>
#include <gameNetwork.pb.h>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;
using namespace gameNetwork;

namespace Game {

REGISTER_MODEL(GiftUIModel)

static std::vector<GiftUIModel::TalentData> talents;
static std::vector<GiftUIModel::SecretRoomData> rooms;
static std::vector<GiftUIModel::HeroData> heroes;

// These hand out the lists themselves, not copies. The next reply replaces the elements, so a
// reference to one must not be kept across a request.
const std::vector<GiftUIModel::TalentData>& GiftUIModel::talentDatas() { return talents; }
const std::vector<GiftUIModel::SecretRoomData>& GiftUIModel::secretRoomDatas() { return rooms; }
const std::vector<GiftUIModel::HeroData>& GiftUIModel::heroDatas() { return heroes; }

void GiftUIModel::Clear() {
    talents.clear();
    heroes.clear();
}

// ---- talents ----

void GiftUIModel::OpenTalentWindowResponse(const RequestTalentOpenResponse& reply) {
    talents.assign(reply.talentdata().begin(), reply.talentdata().end());
    const auto learned = std::ranges::count(talents, TalentModel::Learned, &TalentData::normaltalentstatus);
    // Three more than the normal talents learned, so 4 learned give 7; 1 while none is.
    maxTalentLevel = learned > 0 ? static_cast<int>(learned) + 3 : 1;
    const TalentData* previous = nullptr;
    for (const TalentData& talent : talents) {
        // Reads what the round before has stored, so the reply must list the talents in the order
        // in which they open one another.
        const bool followsOpen =
            previous && (previous->greattalentstatus() == TalentModel::Learned || openTalents[previous->level()]);
        // A talent is open when its great talent is learned, when it is the first in the reply, or
        // when its greatlevel is 0 and the one before is open. With greatlevel 0, 0, 5, 0 and
        // nothing learned, the first two are open; the third isn't, and so neither is the fourth.
        openTalents[talent.level()] = talent.greattalentstatus() == TalentModel::Learned || !previous ||
                                      (talent.greatlevel() == 0 && followsOpen);
        previous = &talent;
    }
    Event_OpenTalentRequestHandle.Raise();
    JudgedRedDot();
}

// ---- rooms ----

static GiftUIModel::SecretRoomData* FindRoom(int id) {
    auto found = std::ranges::find(rooms, id, &GiftUIModel::SecretRoomData::id);
    return found == rooms.end() ? nullptr : &*found;
}

template <class Request>
static Request ForRoom(int room) {
    Request request;
    request.set_secretroomid(room);
    return request;
}

void GiftUIModel::OpenSecretRoomWindow() {
    GameNetMgr::Send(cmd::SecretRoomOpenPanel, nullptr,
                     OnReply<RequestSecretRoomOpenPanelResponse>([](const auto& reply) {
                         rooms.clear();
                         // The list is empty at first, so a room can only be known from earlier in
                         // this reply. The later entry then takes its place, and no id occurs
                         // twice.
                         for (const SecretRoomData& room : reply.secretroomdata())
                             if (auto* known = FindRoom(room.id()))
                                 *known = room;
                             else
                                 rooms.push_back(room);
                         Event_OpenSecretRoomRequestHandle.Raise();
                         JudgedRedDot();
                     }));
}

void GiftUIModel::BuySecretRoom(int room) {
    const auto request = ForRoom<RequestSecretRoomUnLock>(room);
    GameNetMgr::Send(cmd::SecretRoomUnLock, &request,
                     OnReply<RequestSecretRoomUnLockResponse>(
                         [](const auto& reply) {
                             // Only the cost is passed on; rooms stays as it was until
                             // OpenSecretRoomWindow fetches it again.
                             Event_BuySecretRoomRequestHandle.Raise({reply.cost().begin(), reply.cost().end()});
                         },
                         &TellRefusal));
}

void GiftUIModel::SetHeroToSecretRoom(int room, int hero) {
    auto request = ForRoom<RequestHeroInSecretRoom>(room);
    request.set_heroid(hero);
    GameNetMgr::Send(cmd::HeroInSecretRoom, &request,
                     OnReply<RequestHeroInSecretRoomResponse>(
                         [](const auto&) { Event_SetHeroToSecretRoomRequestHandle.Raise(); }, &TellRefusal));
}

void GiftUIModel::GetSecretRoomOutPutRes(int room) {
    const auto request = ForRoom<RequestSecretRoomOutPutRes>(room);
    GameNetMgr::Send(cmd::SecretRoomOutPutRes, &request,
                     OnReply<RequestSecretRoomOutPutResResponse>(
                         [](const auto& reply) { Event_GetSecretRoomOutPutResResponse.Raise(reply.lefttime()); }));
}

void GiftUIModel::GetSecretRoomRewards(int room) {
    const auto request = ForRoom<RequestSecretRoomRewards>(room);
    GameNetMgr::Send(cmd::SecretRoomRewards, &request,
                     OnReply<RequestSecretRoomRewardsResponse>(
                         [room](const auto& reply) {
                             // The hero comes from the list as last fetched, not from the reply;
                             // for a room that isn't in it no event is raised.
                             if (const auto* known = FindRoom(room))
                                 Event_GetSecretRoomRewardsResponse.Raise(known->heroid(), reply.piecesnum());
                         },
                         &TellRefusal));
}

// Seated heroes first, then by power and quality. Those who can't go, or are in a room, aren't among them: the server's
// "disable" means what it says.
static void TakeHeroes(const OpenHeroPanelResponse& reply) {
    using HeroData = GiftUIModel::HeroData;
    heroes.assign(reply.heros().begin(), reply.heros().end());
    std::erase_if(heroes, [](const HeroData& hero) {
        return hero.disable() || std::ranges::count(rooms, hero.templateid(), &GiftUIModel::SecretRoomData::heroid) > 0;
    });
    // Compares seat, then power, then quality, greatest first: a seated hero of 100 comes before
    // an unseated one of 900. A hero without a row counts as quality 0, and equal ones keep the
    // server's order.
    std::ranges::stable_sort(heroes, std::greater(), [](const HeroData& hero) {
        const auto* row = HeroModel::GetHeroTableData(hero.templateid());
        return std::tuple(hero.battle() != 0, hero.battlescore(), row ? row->quality : 0);
    });
}

void GiftUIModel::OpenHeroPanle(const SecretRoomData& room) {
    // The room is captured by value, because the caller's object may be gone when the reply
    // arrives.
    GameNetMgr::Send(cmd::OpenHeroPanelEvent, nullptr, OnReply<OpenHeroPanelResponse>([room](const auto& reply) {
                         TakeHeroes(reply);
                         Event_OpenHeroPanleResponse.Raise(room);
                     }));
}

// ---- red dots ----

static bool CanPay(const std::optional<Article>& price) { return price && ComUtil::AreSuppliesSufficient(*price); }

// The first talent in this state; none without a row.
static const TalentTableData* FirstUnlockable(int32_t (GiftUIModel::TalentData::*status)() const) {
    auto found = std::ranges::find(talents, TalentModel::Unlockable, status);
    return found == talents.end() ? nullptr : TableDataMgr::GetSingle<TalentTableData>(found->level());
}

bool GiftUIModel::CanLearnTalent() {
    const auto* great = FirstUnlockable(&TalentData::greattalentstatus);
    const auto* normal = FirstUnlockable(&TalentData::normaltalentstatus);
    // Only the first unlockable talent of each kind counts. The normal one also needs the player's
    // level, the great one just its price.
    return (great && CanPay(great->greatConsume)) ||
           (normal && CanPay(normal->normalConsume) && normal->playerLevel <= PlayerModel::Level());
}

bool GiftUIModel::HasRoomToUse() {
    return PlayerModel::Level() >= ConstValue(1102) && std::ranges::any_of(rooms, [](const SecretRoomData& room) {
               const auto status = static_cast<SecretRoomDataStatus>(room.status());
               return status == SecretRoomDataStatus::Idel || status == SecretRoomDataStatus::TrainingEnd;
           });
}

bool GiftUIModel::JudgedRedDot() {
    // Both are worked out before the first event, so that the three dots agree.
    const bool hasTalent = CanLearnTalent(), hasRoom = HasRoomToUse();
    Event_BookHouseRedDot.Raise(hasTalent);
    Event_PenetraliumRedDot.Raise(hasRoom);
    Event_CangJingGeRedDot.Raise(hasTalent || hasRoom);
    return hasTalent || hasRoom;
}

void GiftUIModel::JudgedRedDot(std::function<void(int)> callback) {
    Event_CangJingGeRedDot.Clear();
    Event_CangJingGeRedDot.Add(callback);
    // JudgedRedDot raises the event as well, so the callback is called twice with the same value
    // here and must bear that.
    callback(JudgedRedDot());
}

}
