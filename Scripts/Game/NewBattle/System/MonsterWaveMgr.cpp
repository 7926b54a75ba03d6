/*
 * Sends the monsters of the front wave one by one at random intervals until no wave is left. The
 * wave's single timer measures the pauses between its monsters and then the gap after the last
 * one. When that gap ends, the wave is dropped and the next one gets its turn in the same frame.
 */
#include "Scripts/Game/NewBattle/System/MonsterWaveMgr.h"

#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

#include <stdexcept>

using Engine::Random;
using OrbFramework::TableDataMgr;

namespace Game {

void MonsterWaveMgr::Update() {
    if (WAVES.empty()) return;
    WaveData& head = WAVES.front();
    head.timer -= Engine::Time::Delta();
    if (head.timer > 0) return;
    // Raised whenever the timer runs out, not once per wave: two monsters make three calls, one
    // for each of them and one at the end of the gap.
    Event_OnWaveChange.Raise(head.wave);
    if (!head.monsterCount.empty()) return SendOne(head);

    // From here on head refers to nothing and must not be used.
    WAVES.pop_front();
    // The last monster may have fallen during the last wave's gap.
    if (WAVES.empty()) return BattleSystem().CombatUnitMgr->CheckVictory();
    Update();
}

void MonsterWaveMgr::SendOne(WaveData& wave) {
    // Draws among kinds, not among monsters: with nine of one kind and one of another left, both
    // are equally likely.
    auto kind = std::next(wave.monsterCount.begin(), Random::Range(0, static_cast<int>(wave.monsterCount.size())));
    InitMonster(wave.monsterLevel, kind->first);
    // A kind goes with its last monster, before the timer is set: an empty map then means that the
    // long gap follows.
    if (--kind->second <= 0) wave.monsterCount.erase(kind);
    wave.timer =
        TableDataMgr::GetRandomFloatValue(wave.monsterCount.empty() ? wave.waveGapInterval : wave.maveInterval);
}

void MonsterWaveMgr::InitMonster(int level, int tableId) {
    MapMonster& monster = BattleSystem().CombatUnitMgr->InstantiateMonster(level, tableId, GetAttrs(tableId, level));
    auto [first, second] = RrefreshRange();
    float x = Random::Range(first.x, second.x), y = Random::Range(first.y, second.y);
    if (monster.monsterTableData->objectSubType == OrbFramework::MonsterTableData::boss)
        x /= 3;  // at the edge half of it would be out of sight
    monster.UpdatePos({x, y});
}

MonsterWaveMgr::Attributes MonsterWaveMgr::Multiply(const Attributes& factors, const Attributes& levelValues) {
    Attributes product;
    for (const auto& [id, factor] : factors) {
        auto found = std::find_if(levelValues.begin(), levelValues.end(), [id = id](auto& v) { return v.id == id; });
        // The level must know every id among the factors; what it has beyond them is left out. A
        // factor of 1.5 on a level value of 200 gives 300.
        if (found == levelValues.end())
            throw std::logic_error(OrbFramework::Format("the level has no attribute {0}", id));
        product.push_back({id, factor * found->attribute});
    }
    return product;
}

}
