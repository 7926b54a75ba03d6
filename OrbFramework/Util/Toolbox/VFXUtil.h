/*
 * Measures the longest start delay, duration and lifetime of a particle system, on request also
 * over its child systems. GetParticleTime does the work; the other methods pick one number from
 * its result.
 */
#pragma once

#include "Engine/Animation/ParticleSystem.h"

#include <algorithm>

namespace OrbFramework {

// How long particles take, in seconds.
class VFXUtil {
public:
    struct ParticleTime {
        float delay = 0, duration = 0, lifetime = 0;
        // The three may come from different systems: delays of 2 and 0 with durations of 1 and 5
        // add up to 7, though neither system takes that long.
        float Sum() const { return delay + duration + lifetime; }
    };

    // The most of each; with children also over the systems below.
    static ParticleTime GetParticleTime(const Engine::ParticleSystem& particles, bool includeChildren) {
        ParticleTime most{particles.StartDelay().Largest(), particles.Duration(), particles.Lifetime().Largest()};
        if (!includeChildren) return most;
        for (const auto* child : particles.Owner().GetAllInChildren<Engine::ParticleSystem>(true)) {
            // Passing false measures each system by itself, so the call goes no deeper than one
            // step.
            ParticleTime time = GetParticleTime(*child, false);
            most = {std::max(most.delay, time.delay), std::max(most.duration, time.duration),
                    std::max(most.lifetime, time.lifetime)};
        }
        return most;
    }
    static float GetParticleMaxDelayTime(const Engine::ParticleSystem& particles, bool includeChildren) {
        return GetParticleTime(particles, includeChildren).delay;
    }
    static float GetParticleMaxDuration(const Engine::ParticleSystem& particles, bool includeChildren) {
        return GetParticleTime(particles, includeChildren).duration;
    }
    static float GetParticleMaxLifeTime(const Engine::ParticleSystem& particles, bool includeChildren) {
        return GetParticleTime(particles, includeChildren).lifetime;
    }
};

}
