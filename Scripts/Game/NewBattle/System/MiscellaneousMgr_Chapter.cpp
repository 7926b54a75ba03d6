/*
 * Adds seats and revival lights to the small effects of a battle. Both come from pools that live
 * as long as the manager. Start lays out the seats and Stop collects them, so a second Start
 * without a Stop would double them.
 */
#include "Scripts/Game/NewBattle/System/MiscellaneousMgr_Chapter.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Run/Time.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"

using namespace Engine;
using OrbFramework::ResMgr;

namespace Game {

constexpr Vector2 SEAT_OFFSET{0, -.68f};  // where the hero's feet are

MiscellaneousMgr_Chapter::MiscellaneousMgr_Chapter(BattleSystemBase& battleSystem)
    : MiscellaneousMgr(battleSystem), heroSeatPool(ResMgr::Load<SceneObject>("HeroSeat"), &PoolMgr::PoolRoot()),
      heroReviveEffectPool(ResMgr::Load<SceneObject>("HeroRevive"), &PoolMgr::PoolRoot()) {}

void MiscellaneousMgr_Chapter::Start() {
    // Goes by the places, not by the heroes, so a place without a hero has its seat too.
    for (Vector2 place : CombatUnitMgr::HERO_SPAWN_POS)
        heroSeatPool.GetInstance()->transform.SetPosition(place + SEAT_OFFSET);
}

void MiscellaneousMgr_Chapter::AddReviveEffect(HeroCombat& hero) {
    SceneObject* effect = heroReviveEffectPool.GetInstance();
    effect->transform.SetPosition(hero.Pos());
    auto* light = effect->GetInChildren<SkeletonView>();
    // A pooled light may have played before: it is set up anew first, and then its current
    // animation tells how long it stays.
    light->Initialize(true);
    reviveEffects.push_back({effect, light->Current(0)->end});
}

void MiscellaneousMgr_Chapter::Update() {
    MiscellaneousMgr::Update();
    // Unlike the healing lights these stay where they began, so only their time is kept. With .02
    // seconds left and a frame of .03, the light goes back in this very frame.
    std::erase_if(reviveEffects, [this](ReviveEffect& running) {
        running.seconds -= Time::Delta();
        if (running.seconds > 0) return false;
        heroReviveEffectPool.RecycleInstance(running.effect.Get());
        return true;
    });
}

void MiscellaneousMgr_Chapter::Stop() {
    heroSeatPool.RecycleAllInstance();
    heroReviveEffectPool.RecycleAllInstance();
    // The pool has taken the lights back already, so the list is only emptied; recycling by entry
    // would return them twice.
    reviveEffects.clear();
    MiscellaneousMgr::Stop();
}

}
