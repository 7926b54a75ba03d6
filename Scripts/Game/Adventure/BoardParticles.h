#pragma once

#include "Engine/Animation/ParticleSystem.h"
#include "Scripts/Game/Adventure/Point.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace Game {

// Plays the board's effects by name, on a cell or flying from one to another, now or after a delay on the board's
// clock. Each effect keeps as many systems as it ever needed at once.
class BoardParticles {
public:
    static void AddParticleToFreeList(std::string_view name, size_t count);
    static void AddPartile(std::string_view name, Point cell, float delay = 0);
    static void AddFlyParticle(std::string_view name, Point from, Point to, float duration, float delay);
    static void ClearVFX();
    static void ClearPools();

    // Each frame: starts what is due and moves what flies.
    static void Update();
    // Each fixed step: puts away what has ended.
    static void RecycleStopped();

private:
    using System = Engine::Ref<Engine::ParticleSystem>;
    struct DelayParticle {
        System par;
        double startTime;  // 0 once it has started
    };
    struct FlyParticle {
        System par;
        Engine::Vector3 start, end;
        float duration;
        double startTime;
        std::string name;
    };
    template <class T>
    using ByName = std::map<std::string, std::vector<T>, std::less<>>;

    static System Create(std::string_view name);
    static System Take(std::string_view name);
    static void PutAway(System par, std::string_view name);
    static Engine::Vector3 PlaceOf(Point cell);

    static inline ByName<System> m_freeParticleMap;
    static inline ByName<DelayParticle> m_particleMap;
    static inline std::vector<FlyParticle> m_flyParticleList;
};

}
