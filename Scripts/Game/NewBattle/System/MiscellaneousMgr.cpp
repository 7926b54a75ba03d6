/*
 * Keeps a timed light on healed heroes and a countdown for the one who speaks. Update moves the
 * lights along and ends those whose time is up. Every end, be it by time, by request or by Stop,
 * goes through EndHealEffects, which gives the instance back.
 */
#include "Scripts/Game/NewBattle/System/MiscellaneousMgr.h"

#include "Engine/Run/Time.h"
#include "OrbFramework/Module/VFXMgr/VFXMgr.h"
#include "Scripts/CommonComponent/PoolMgr/FloatingText.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"

using OrbFramework::VFXMgr;

namespace Game {

constexpr std::string_view HEAL_EFFECT_NAME = "HealEffect";
constexpr float HEAL_EFFECT_DURATION = 1;  // seconds

void MiscellaneousMgr::AddHealEff(HeroCombat& hero) {
    // Another healing meanwhile neither restarts nor prolongs the light.
    if (std::ranges::any_of(healEffects, [&](const HealEffect& running) { return running.hero == &hero; })) return;
    Engine::SceneObject* effect = VFXMgr::GetVFXInstance(HEAL_EFFECT_NAME, false);
    effect->transform.SetPosition(hero.BonePos({}));
    healEffects.push_back({&hero, effect, HEAL_EFFECT_DURATION});
}

void MiscellaneousMgr::RemoveHealEff(HeroCombat& hero) {
    EndHealEffects([&](const HealEffect& running) { return running.hero == &hero; });
}

bool MiscellaneousMgr::TakeTheWord(float seconds) {
    // The countdown runs on below zero in silence, so anything from 0 down means that the word is
    // free.
    if (speechSeconds > 0) return false;
    speechSeconds = seconds;
    return true;
}

void MiscellaneousMgr::Update() {
    speechSeconds -= Engine::Time::Delta();
    for (HealEffect& running : healEffects) {
        running.seconds -= Engine::Time::Delta();
        // Reads the hero through a plain pointer each frame: its light has to be removed before
        // the hero itself goes.
        running.effect->transform.SetPosition(running.hero->BonePos({}));
    }
    EndHealEffects([](const HealEffect& running) { return running.seconds <= 0; });
}

void MiscellaneousMgr::Stop() {
    speechSeconds = 0;
    PoolMgr_FloatingText::RecycleAll();
    EndHealEffects([](const HealEffect&) { return true; });
}

void MiscellaneousMgr::EndHealEffects(auto isOver) {
    // The predicate runs once for each entry, so giving back inside it happens once per light.
    std::erase_if(healEffects, [&](const HealEffect& running) {
        if (!isOver(running)) return false;
        VFXMgr::RecycleVFXInstance(running.effect.Get());
        return true;
    });
}

}
