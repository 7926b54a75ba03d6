#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Util/OrderedMap.h"
#include "Scripts/Game/Util/EAttrType.h"

#include <memory>
#include <vector>

namespace gameNetworkData {
class HeroData;
}
namespace google::protobuf {
template <typename Element>
class RepeatedPtrField;
}
namespace OrbFramework {
struct Article;
struct HeroGrowUpTableData;
struct HeroTableData;
}

namespace Game {

// The player's heroes: one saved record for each hero of the game, whether the player owns it or not, and the line-up
// that fights. Seats count from 1. Records stay where they are until the next login.
class HeroModel : public OrbFramework::IModel {
public:
    using HeroData = gameNetworkData::HeroData;

    void InitializeGameData() override;

    // Also of heroes whom an update has taken away: they are in no list and on no seat, but may come back.
    static google::protobuf::RepeatedPtrField<HeroData>& heroDatas();
    // The seated heroes by template id: the saved records themselves.
    static inline OrbFramework::OrderedMap<int, std::shared_ptr<HeroData>> HeroTeamDatas;
    static inline int MaxHeroLevel = 0;
    static inline int CurrentMaxSeatCount = 0;  // unlocked seats
    static inline int CurrentSeat = -1;         // picked in a seat widget; -1: none

    static inline Engine::Event<> Event_OnHeroPiecesChanged;
    static inline Engine::Event<int> Event_HeroRest;                 // seat
    static inline Engine::Event<int> Event_HeroLaunch;               // seat
    static inline Engine::Event<> Event_HeroLaunchCountChange;       // comes first,
    static inline Engine::Event<> Event_CurrentMaxSeatCountChanged;  // then this
    static inline Engine::Event<bool, int> OnGetHeroPieces;          // whether it is a new hero, template id
    static inline Engine::Event<HeroData&> Event_UpdateHeroLevel;
    static inline Engine::Event<int> Event_LvUpHeroRedDot;  // 1: the hero can be upgraded

    // A record of no player, at level 1.
    static HeroData CreateHero(int templateId);
    // An id without a record gives an empty one that nobody saves.
    static HeroData& GetHeroDataById(int templateId);
    static const OrbFramework::HeroTableData* GetHeroTableData(int id);
    static const OrbFramework::HeroGrowUpTableData* GetHeroGroupTableData(int level);
    // Seated heroes first, then owned ones, each by power and quality.
    static std::vector<HeroData*> GetHeroSortedList();
    static std::vector<HeroData*> GetAllOwnedHeros();
    static bool IsNewHero(int templateId);
    static bool IsOwned(const HeroData& hero);  // which the record calls "disable"

    // To that level; 1 means one level up.
    static void UpdateHeroLevel(HeroData& hero, int level);
    static void UpdateHeroPieces(int templateId, int pieces);
    // A hero whom the player gets in whatever way. A new one is celebrated; pieces are shown by whoever gives them.
    static void UpdateGetHeroPieces(const OrbFramework::Article& article);
    static void ConsumeHeroPieaces(int templateId, int cost);
    static bool GetHeroUpgradable(const HeroData& hero);
    static int GetHeroUpgradableCount();
    // One level up for its price in pieces and attributes; false when the player can't pay it.
    static bool UpgradeHero(HeroData& hero);
    static void JudgedRedDotForHero(const HeroData& hero);

    static void LaunchHero(int templateId, int seat, bool isAtStart = false);
    static bool RemoveFormTeam(int templateId);
    // Says so on the screen when it isn't.
    static bool HeroInTeam(int templateId);
    // Seats the best heroes instead of those that sit.
    static void FillTeam();
    // Moves the hero of a seat; one who sits on the other seat takes its place.
    static void MoveHero(int fromSeat, int toSeat);
    static HeroData* GetHeroDataBySeat(int seat);
    static int GetEmptySeatCount();
    // The hero's seat, or 0, in a line-up: 1 the main one, 2 the trial's, 3 the alliance's.
    static int SeatOf(const HeroData& hero, int kind);
    // The lowest free seat of a line-up, or 0.
    static int GetHeroSeat(int kind);
    static void ModifyCurrentMaxHeroSeatCount(int added);
    static Engine::Vector2 GetTargetPos(int index);

    // Computes the combat power anew.
    static void UpdateHeroCombat(HeroData& hero);
    // 0 for an attribute that the hero hasn't.
    static float GetAttributValue(const HeroData& hero, EAttrType type);
    static float GetAttributValueWithTalent(const HeroData& hero, EAttrType type);
    // Copies of the seated heroes with the attributes of the worn equipment, for a battle.
    static OrbFramework::OrderedMap<int, std::shared_ptr<HeroData>> SetHeroAttributeByEquip();

private:
    static void CreateHeroes();
    static void SeatSavedTeam();
    static void SeatDefaultTeam();
    static std::vector<HeroData*> KnownHeroes();
    static void SetHeroAttribute(HeroData& hero);
    static void CalculateTalentAttribute(HeroData& hero);

    static inline int HeroTotalParam = 0;  // scale of the combat power in ten-thousandths
};

}
