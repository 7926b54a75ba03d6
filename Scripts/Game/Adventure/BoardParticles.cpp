/*
 * Lends out particle systems by name and takes them back for reuse. A request takes an idle system
 * or loads one, places it and files it either as a cell effect or as a flight. Update starts the
 * cell effects that are due and moves the flights, which it also puts away itself; RecycleStopped
 * returns the cell effects that have ended. All lists are static and shared by every caller, and
 * EntityPoolMgr::SetUp empties them when the parent object changes.
 */
#include "Scripts/Game/Adventure/BoardParticles.h"

#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TimerMgr/Timer.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/Adventure/EntityPoolMgr.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"

#include <algorithm>

using namespace Engine;
using namespace OrbFramework;

namespace Game {

// The effects are made for larger cells than the board's.
static constexpr float Factor3D = .7196402f;

// ---- systems ----

BoardParticles::System BoardParticles::Create(std::string_view name) {
    auto* blueprint = ResMgr::Load<ParticleSystem>(name);
    // An empty result makes AddPartile and AddFlyParticle drop the request.
    if (!blueprint) return {};
    auto* par = Instantiate(*blueprint, EntityPoolMgr::objPoolParent.Get());
    par->Owner().SetActive(false);
    // Scaled once, on the new copy: doing it at each reuse would shrink the effect further every
    // time.
    for (ParticleSystem* system : par->Owner().GetAllInChildren<ParticleSystem>(true)) {
        system->MultiplyStartSize(Factor3D);
        system->MultiplyStartSpeed(Factor3D);
    }
    return par;
}

// Counts idle systems only, not those in use, and tops them up: with 2 idle and a count of 5 it
// creates 3.
void BoardParticles::AddParticleToFreeList(std::string_view name, size_t count) {
    auto& idle = m_freeParticleMap[std::string(name)];
    while (idle.size() < count) idle.push_back(Create(name));
}

BoardParticles::System BoardParticles::Take(std::string_view name) {
    auto found = m_freeParticleMap.find(name);
    if (found == m_freeParticleMap.end() || found->second.empty()) {
        Debug::LogI([&] { return "Need Load Partile " + std::string(name); });
        return Create(name);
    }
    System par = found->second.back();
    found->second.pop_back();
    return par;
}

// The caller must also drop the system from its own list, or two effects would end up sharing it.
void BoardParticles::PutAway(System par, std::string_view name) {
    par->Owner().SetActive(false);
    m_freeParticleMap[std::string(name)].push_back(par);
}

Vector3 BoardParticles::PlaceOf(Point cell) { return {Vector2(GridMapMgr::Coordinate2WorldPosition(cell)), -2}; }

static void Start(ParticleSystem& par) {
    par.Owner().SetActive(true);
    par.Play();
}

// ---- effects ----

void BoardParticles::AddPartile(std::string_view name, Point cell, float delay) {
    if (name.empty()) return;
    System par = Take(name);
    if (!par) return;
    par->GetTransform().SetPosition(PlaceOf(cell));
    if (delay == 0) Start(*par);
    // Filed even when it plays already, because RecycleStopped looks for ended effects here. At
    // clock 12 a delay of .5 gives 12.5; a startTime of 0 means started.
    m_particleMap[std::string(name)].push_back({par, delay == 0 ? 0 : Timer::s_currentTime + delay});
}

void BoardParticles::AddFlyParticle(std::string_view name, Point from, Point to, float duration, float delay) {
    System par = Take(name);
    if (!par) return;
    Vector3 start = PlaceOf(from);
    par->GetTransform().SetPosition(start);
    // Stays inactive until Update finds its start time passed, even without a delay.
    m_flyParticleList.push_back({par, start, PlaceOf(to), duration, Timer::s_currentTime + delay, std::string(name)});
}

void BoardParticles::Update() {
    for (auto& [name, list] : m_particleMap)
        for (DelayParticle& particle : list) {
            if (particle.startTime == 0 || particle.startTime >= Timer::s_currentTime) continue;
            Start(*particle.par);
            particle.startTime = 0;
        }
    std::erase_if(m_flyParticleList, [](const FlyParticle& particle) {
        auto elapsed = static_cast<float>(Timer::s_currentTime - particle.startTime);
        if (elapsed > particle.duration) {
            PutAway(particle.par, particle.name);
            return true;
        }
        if (elapsed <= 0) return false;
        // Create and PutAway leave a system inactive, so being active marks a flight as started.
        if (!particle.par->Owner().IsActiveSelf()) Start(*particle.par);
        // A duration of 0 never gets here, so nothing is divided by zero. With .2 of .5 seconds
        // gone the share is .4.
        float share = std::clamp(elapsed / particle.duration, 0.f, 1.f);
        particle.par->GetTransform().SetPosition(Lerp(particle.start, particle.end, share));
        return false;
    });
}

void BoardParticles::RecycleStopped() {
    for (auto& [name, list] : m_particleMap)
        std::erase_if(list, [&name = name](const DelayParticle& particle) {
            // An effect that still waits has not played yet, so it must not be taken for one that
            // has ended.
            bool hasEnded = particle.startTime == 0 && particle.par->HasStopped();
            if (hasEnded) PutAway(particle.par, name);
            return hasEnded;
        });
}

void BoardParticles::ClearPools() {
    m_freeParticleMap.clear();
    m_particleMap.clear();
    m_flyParticleList.clear();
}

// Puts away cell effects, waiting ones included. Flights go on and end in Update.
void BoardParticles::ClearVFX() {
    for (auto& [name, list] : m_particleMap) {
        for (DelayParticle& particle : list) PutAway(particle.par, name);
        list.clear();
    }
}

}
