/*
 * Keeps a small endless fight going: monsters appear in rows above the seated heroes, walk down
 * and are struck. OnStep drives it all; it counts the time to the next row and then moves each
 * living monster through Step, which also tells the nearest hero to strike. The kill itself comes
 * later, when the hero's animation ends, and the dying monster calls back through Instance to
 * ShowExperience. StopUpdate halts the steps, but strikes and falls already begun run on.
 */
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/BattleInMainMgr.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/CommonComponent/TipFly/TipFlyMgr.h"
#include "Scripts/CommonComponent/TipFly/TipFlyUI.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/HeroInMain.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/MonsterInMain.h"
#include "Scripts/Game/UI/NoviceGuideUI/NoviceGuideUI_Mask.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetworkData.pb.h>

using Engine::Vector2;

namespace Game {

REGISTER_COMPONENT(BattleInMainMgr)

// It would go on over the screen that opens. Rewards, which scatter first, fly on.
static void ClearExperience(const OrbFramework::UIBase&) {
    for (TipFlyUI* icon : PoolMgr_TipFlyUI::Out())
        if (icon->Data().iconId == gameNetworkData::Experience && !icon->Data().IsBurstEffect)
            PoolMgr_TipFlyUI::RecycleOne(icon);
}

void BattleInMainMgr::OnCreated() {
    Instance = this;
    StopUpdate = false;  // the last player may have logged out of a chapter
    OrbFramework::UIMgr::Event_UIShow.Add(this, &ClearExperience);
}

void BattleInMainMgr::StartCreateMonsters() {
    for (auto& [seat, hero] : heros) {
        MonsterInMain* monster = PoolMgr_MonsterInMain::Get();
        monster->Owner().SetParent(monsterContainer.Get(), false);
        // Comes after the parent is set, so that position and scale are given under the final
        // parent.
        monster->InitMonster(hero->GetTransform().Position());
    }
}

void BattleInMainMgr::RemoveHero(int seat) {
    auto found = heros.find(seat);
    if (found == heros.end()) return;
    // Must precede the erasing. A strike in progress then ends without a kill, and the monster
    // stays alive for another hero.
    found->second->ForgetTarget();
    heros.erase(found);
}

void BattleInMainMgr::OnStep() {
    constexpr float RefreshSpeed = 3;  // seconds from one row of monsters to the next
    // The check for heroes also protects Step, which needs at least one to walk to. The clock
    // stands still meanwhile, so the first row comes three seconds after there is a hero.
    if (StopUpdate || heros.empty()) return;
    time += Engine::Time::Delta();
    if (time >= RefreshSpeed) {
        // What is over three seconds is dropped, so one long frame brings one row and not several.
        time = 0;
        StartCreateMonsters();
    }
    // A struck monster is still out of the pool while it falls and fades.
    for (MonsterInMain* monster : PoolMgr_MonsterInMain::Out())
        if (!monster->IsDead()) Step(*monster);
}

void BattleInMainMgr::Step(MonsterInMain& monster) {
    constexpr float heroReach = 1;
    Vector2 place = monster.GetTransform().Position();
    const HeroInMain* target = TryGetNearestHeroSameLine(place);
    // Prefers the hero in its own column; if that seat was emptied, it turns to the nearest one.
    monster.MoveToTarget(target ? *target : *NearestHero(place));

    // Read again because the monster has just moved. Monsters stop within .7 of their hero, inside
    // his reach of 1, so they can't halt where nobody strikes them. A hero who is busy ignores the
    // call, and the next frame asks again.
    place = monster.GetTransform().Position();
    HeroInMain* nearest = NearestHero(place);
    if ((Vector2(nearest->GetTransform().Position()) - place).Length() < heroReach) nearest->StartAttack(monster);
}

// It flies above all screens: not while one covers the wall, nor while the guide darkens it.
void BattleInMainMgr::ShowExperience(Engine::Vector3 from) const {
    const auto* home = Owner().GetInParents<OrbFramework::UIBase>();
    if (levelSelectPanel->IsActiveSelf() || OrbFramework::UIMgr::CurrentUI() != home) return;
    if (home && home->Owner().GetInChildren<NoviceGuideUI_Mask>()) return;
    // Checked on arrival, not at the start, since a battle may begin during the flight. It keeps
    // the box alone and not this object.
    auto shake = [box = giftBoxBtn](const TipFlyMessage&) {
        if (!StopUpdate) ComUtil::ShakeObject(*box);  // else it has left for a battle
    };
    TipFlyMgr::Instance().PlayFlyAnimation({gameNetworkData::Experience, 1}, from, giftBoxBtn->transform.Position(),
                                           TipFlyType::UIToUI, shake);
}

HeroInMain* BattleInMainMgr::NearestHero(Vector2 place) const {
    auto distance = [place](const auto& hero) {
        return (Vector2(hero.second->GetTransform().Position()) - place).Length();
    };
    // For an empty map this would be the end iterator, so callers must make sure that there is a
    // hero. Between equal distances the lower seat wins.
    return std::ranges::min_element(heros, {}, distance)->second.Get();
}

HeroInMain* BattleInMainMgr::TryGetNearestHeroSameLine(Vector2 place) const {
    constexpr float lineWidth = .01f;
    HeroInMain* upper = nullptr;
    for (const auto& [seat, hero] : heros) {
        Vector2 stand = hero->GetTransform().Position();
        // Allows for rounding: for a monster at 2, a hero at 2.005 shares the column and one at
        // 2.02 doesn't.
        if (std::abs(stand.x - place.x) > lineWidth) continue;
        if (!upper || stand.y > upper->GetTransform().Position().y) upper = hero.Get();
    }
    return upper;
}

}
