#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <boost/describe/enum.hpp>
#include <climits>
#include <map>
#include <string>
#include <vector>

namespace OrbFramework {
struct InteractiveData;
struct TowerTableData;
}

namespace Game {

// The tower as the game server knows it, and the adventures that lie away from the wall.
class BabelTowerModel : public OrbFramework::IModel {
public:
    enum class AdventureType { Min = 0, Arena = 1, Tower = 2, Max = INT_MAX };
    BOOST_DESCRIBE_NESTED_ENUM(AdventureType, Min, Arena, Tower, Max)
    struct AdventureSelectItemInfo {
        std::string title, desc, openDesc;
        bool isOpen = false;
        int64_t openDate = 0;  // days left; 0: not limited
        int enterMaxCount = 0, enterCount = 0;
        AdventureType adventureType = AdventureType::Min;
    };
    static inline std::map<int, AdventureSelectItemInfo> adventureSelectItemInfos;  // by their place, from 0 on

    struct TowerInfo {
        std::vector<OrbFramework::Article> rewards;
        std::vector<std::string> heroLists;
        int currentProgress = 0;  // of the player
        int progress = 0;         // the floor's own
        const OrbFramework::TowerTableData* tableData = nullptr;
    };
    static inline std::vector<TowerInfo> towerInfos;  // the floors around the player's
    static inline int TowerProgress = 0;
    static inline std::vector<const OrbFramework::TowerTableData*> towerTableDatas;
    static inline const OrbFramework::TowerTableData* selectTable = nullptr;  // the floor that heroes are chosen for

    static inline Engine::Event<> Event_OnOpenBabelTowerResponse;
    // Asks no server: the floors are known here. An answer would arrive below.
    static void OpenBabelTower() {}
    static void OnOpenBabelTowerResponse(const OrbFramework::InteractiveData& reply);
    // Goes on to the floor above the selected one, and gives its map; -1 when there is none.
    static int GetNextLevel();

    void InitializeGameData() override;
    void Clear() override { towerTableDatas.clear(); }
};
}
