/*
 * Fills one entry of the level list. SetData stores the level, gathers its ordinary monsters from
 * the wave table and refreshes the inner list, whose handler then loads one figure for each cell.
 * A click on the challenge button raises OnChallenge with the level.
 */
#include "Scripts/Game/UI/LevelSelectPanel/LevelSelectItem.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <algorithm>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(LevelSelectItem)

void LevelSelectItem::OnCreated() {
    scrollView->Initialize(false);
    scrollView->Event_OnRefreshScrollViewItem.Add(this, &LevelSelectItem::OnRefreshScrollViewItem);
    // Reads the level at the time of the click, so an entry that is filled again reports its new
    // level.
    challengeButton->Event_Clicked.Add(this, [this] { OnChallenge.Raise(_levelId); });
}

// Ordinary ones, each once, in the order of their coming.
static std::vector<int> MonstersOf(int level) {
    std::vector<int> monsters;
    for (const WaveTableData* wave : TableDataMgr::GetAll<WaveTableData>()) {
        if (wave->level != level) continue;
        for (int id : wave->monsterId) {
            const auto* row = TableDataMgr::GetSingle<MonsterTableData>(id);
            // Drops ids without a row, other subtypes and repeats: waves of 5, 7 and 7, 9, all
            // ordinary, give 5, 7, 9.
            if (row && row->objectSubType == MonsterTableData::common &&
                std::ranges::find(monsters, id) == monsters.end())
                monsters.push_back(id);
        }
    }
    return monsters;
}

void LevelSelectItem::SetData(int levelId) {
    _levelId = levelId;
    TextExpansion::SetText(levelText, Texts::stageNumber, levelId);
    // Must be replaced before the refresh, because the handler looks up its monster in this list
    // by index.
    _monsterIds = MonstersOf(levelId);
    scrollView->Refresh(static_cast<int>(_monsterIds.size()), true);
}

void LevelSelectItem::OnRefreshScrollViewItem(Engine::SceneObject& cell, int index) {
    auto* figure = cell.GetInChildren<Engine::SkeletonView>();
    // An index past the end throws here instead of reading beyond the list.
    int monster = _monsterIds.at(static_cast<size_t>(index));
    // Monster 12 uses the resource 12_SkeletonData, so the name must follow the id.
    figure->SetData(ResMgr::Load<Engine::SkeletonData>(Format("{0}_SkeletonData", monster)));
    figure->Initialize(true);
}

}
