/*
 * Fills both sides of a chapter battle for the benchmarks: a team of nine that can hardly be
 * killed, and monsters topped up to a wanted number.
 */
#include "Bench/Scripts/Crowd.h"

#include "Engine/Run/Random.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Support/BattleStage.h"

#include <gameNetworkData.pb.h>

using namespace Game;
using Engine::Random;

void Crowd::SeatNineHeroes() {
    // Whoever was in the team before would otherwise keep a seat beside the nine.
    HeroModel::HeroTeamDatas.Clear();
    for (int seat = 1; seat <= 9; seat++) {
        auto hero = std::make_shared<gameNetworkData::HeroData>(HeroModel::CreateHero(5000 + seat));
        hero->set_battle(seat);
        (*hero->mutable_attribute())[static_cast<int>(EAttrType::MaxHp)] = 1e9f;
        HeroModel::HeroTeamDatas[hero->templateid()] = std::move(hero);
    }
}

void Crowd::FillField(int monsters) {
    static const OrbFramework::AttributeValue attributes[] = {{1, 60}, {2, 3000}, {3, 160}, {4, 1.8f}, {12, 7}};
    CombatUnitMgr& units = BattleStage::Units();
    // Adds only what is missing. With 97 there and 100 wanted, i runs from 97 to 99 and the kinds
    // are 6002, 6003 and 6004; with enough there, nothing happens.
    for (auto i = static_cast<int>(units.GetAllMonsters().size()); i < monsters; i++)
        units.InstantiateMonster(1, 6001 + i % 4, attributes)
            .UpdatePos({Random::Range(-5.f, 5.f), Random::Range(12.f, 24.f)});
}
