/*
 * Simulates and draws short-lived sprites. On each animated frame the living particles are moved
 * and aged, then new ones are emitted for the time that passed, from a steady rate and from
 * bursts; Draw paints what is left. Play, Stop and HasStopped reach through ForAll to the systems
 * below, while each system keeps its own clock, particles and debt of unfinished ones.
 */
#include "Engine/Animation/ParticleSystem.h"

#include "Engine/Animation/PixelSpace.h"
#include "Engine/Drawing/Painter.h"
#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"

#include <algorithm>
#include <cmath>

namespace Engine {

REGISTER_COMPONENT(ParticleSystem)

// Of one system, whatever its file asks for.
constexpr int mostParticles = 1000;

namespace {

Vector2 Direction(float degrees) {
    return {std::cos(degrees * degreesToRadians), std::sin(degrees * degreesToRadians)};
}

struct Start {
    Vector2 position, direction;
};

// `turn` is a share of the full circle.
Start PickStart(const ParticleShape& shape, float turn) {
    Vector2 anywhere = Direction(360 * turn);
    switch (shape.kind) {
    case ParticleShape::Kind::Point: return {{}, anywhere};
    // The root spreads particles evenly over the area; without it they would crowd at the centre.
    // A random .25 gives half the radius, and that inner circle holds a quarter of the area.
    case ParticleShape::Kind::Circle: return {anywhere * shape.radius * std::sqrt(Random::Range(0.f, 1.f)), anywhere};
    case ParticleShape::Kind::Ring: return {anywhere * shape.radius, anywhere};
    case ParticleShape::Kind::Cone: return {{}, Direction(shape.direction + shape.opening * Random::Range(-.5f, .5f))};
    case ParticleShape::Kind::Box:
        return {shape.size * Vector2{Random::Range(-.5f, .5f), Random::Range(-.5f, .5f)}, Direction(shape.direction)};
    }
    return {};
}

// Between colours that are evenly spread from 0 to 1.
Color ColorAt(const std::vector<Color>& colors, float share) {
    if (colors.empty()) return {};
    // Three colours and a share of .75 give 1.5, halfway between the second and the third. At
    // share 1 both places are the last colour.
    float at = share * static_cast<float>(colors.size() - 1);
    auto before = std::min(static_cast<size_t>(at), colors.size() - 1), after = std::min(before + 1, colors.size() - 1);
    return Lerp(colors[before], colors[after], at - static_cast<float>(before));
}

}

// ---- playing ----

template <class Action>
void ParticleSystem::ForAll(Action action) const {
    for (ParticleSystem* system : Owner().GetAllInChildren<ParticleSystem>(true)) action(*system);
}

void ParticleSystem::Play() {
    ForAll([](ParticleSystem& system) {
        if (system.IsActive()) system.Begin();
    });
}

void ParticleSystem::Begin() {
    // Playing a system that still emits changes nothing; its delay and clock do not start again.
    if (std::exchange(isEmitting, true)) return;
    // The clock starts below zero by the delay, and EmitUntil emits nothing for the part before 0.
    time = -startDelay.Pick(0);
    owed = 0;
    lastPlace = GetTransform().Position();
}

void ParticleSystem::Stop() {
    ForAll([](ParticleSystem& system) { system.isEmitting = false; });
}

bool ParticleSystem::HasStopped() const {
    bool hasStopped = true;
    ForAll([&](const ParticleSystem& system) { hasStopped &= !system.isEmitting && system.particles.empty(); });
    return hasStopped;
}

void ParticleSystem::OnEnabled() {
    if (playOnEnable) Begin();
}

void ParticleSystem::OnDisabled() {
    isEmitting = false;
    particles.clear();
}

// ---- particles ----

void ParticleSystem::OnAnimate() {
    float seconds = Time::Delta() * simulationSpeed;
    // Idle frames may skip LeaveBehind, since Begin takes the place anew.
    if (seconds <= 0 || (!isEmitting && particles.empty())) return;
    // The order matters: particles born in this frame must be neither shifted by the object's last
    // way nor moved and aged by a frame they did not live through.
    if (staysBehind) LeaveBehind();
    Move(seconds);
    if (isEmitting) Emit(seconds);
    Redraw::Request();
}

void ParticleSystem::Emit(float seconds) {
    // A looping system with a duration of 0 would never use up the seconds in the loop below.
    float length = std::max(duration, .01f);
    // A frame may cross the end of a round. With a duration of 1, the clock at .9 and a frame of
    // .3, it emits up to 1, then, if looping, starts at 0 and emits up to .2.
    while (isEmitting && seconds > 0) {
        float left = length - time;
        EmitUntil(std::min(time + seconds, length), length);
        if (seconds < left) return;
        seconds -= left;
        time = 0;
        isEmitting = loop;
    }
}

void ParticleSystem::EmitUntil(float end, float length) {
    float share = std::clamp(end / length, 0.f, 1.f);
    // The range includes its start but not its end, so a burst does not fire twice where two steps
    // meet.
    for (const ParticleBurst& burst : bursts)
        if (burst.time >= time && burst.time < end) EmitBurst(burst.count, share);
    // Fractions carry over: at a rate of 30 and 60 frames a second each frame adds .5, so one
    // particle comes every second frame.
    owed += rate * std::max(0.f, end - std::max(time, 0.f));
    for (owed = std::min<float>(owed, mostParticles); owed >= 1; owed--) EmitOne(share, Random::Range(0.f, 1.f));
    time = end;
}

// Each flies off in its own part of the circle, so that no side stays empty.
void ParticleSystem::EmitBurst(int count, float share) {
    count = std::min(count, mostParticles);
    // One random turn for the whole burst, then equal sectors: of four particles each gets 90
    // degrees and starts somewhere in the first 63 of them.
    float turn = Random::Range(0.f, 1.f);
    for (int i = 0; i < count; i++)
        EmitOne(share, turn + (static_cast<float>(i) + Random::Range(0.f, .7f)) / static_cast<float>(count));
}

void ParticleSystem::EmitOne(float share, float turn) {
    if (ParticleCount() >= mostParticles) return;
    auto [position, direction] = PickStart(shape, turn);
    Particle particle{position,
                      direction * speed.Pick(share),
                      angle.Pick(share),
                      spin.Pick(share),
                      size.Pick(share),
                      0,
                      lifetime.Pick(share),
                      {}};
    if (!colors.empty())
        particle.color = colors[static_cast<size_t>(Random::Range(0, static_cast<int>(colors.size())))];
    particles.push_back(particle);
}

void ParticleSystem::Move(float seconds) {
    for (Particle& particle : particles) {
        particle.age += seconds;
        particle.position += particle.velocity * seconds;
        // An exponential makes the slowdown independent of the frame rate: two half steps brake as
        // much as one whole step.
        particle.velocity = particle.velocity * std::exp(-drag * seconds);
        particle.velocity.y -= gravity * seconds;
        particle.angle += particle.spin * seconds;
    }
    std::erase_if(particles, [](const Particle& particle) { return particle.age >= particle.life; });
}

void ParticleSystem::LeaveBehind() {
    // The old place seen from the new one is the object's way reversed. Adding it to the
    // particles, in their pixels, keeps them where they were in the world.
    Vector2 left = GetTransform().ToLocal(lastPlace) / UnitsPerPixel(Owner());
    for (Particle& particle : particles) particle.position += left;
    lastPlace = GetTransform().Position();
}

void ParticleSystem::Draw(Painter& painter) {
    if (!sprite || particles.empty()) return;
    painter.SetAdditive(additive);
    float unit = UnitsPerPixel(Owner());
    auto inPixels = painter.Place({unit, 0, 0, unit, 0, 0});
    for (const Particle& particle : particles) {
        float share = particle.life > 0 ? particle.age / particle.life : 1;
        Vector2 ahead = facesFlight ? particle.velocity.Normalized() : Vector2{};
        // Also taken by a particle that should face its flight but stands still, as it has no
        // direction to face.
        if (ahead == Vector2{}) ahead = Direction(particle.angle);
        // The sprite's x axis points ahead and its y axis a quarter turn further, so ahead = (0,
        // 1) turns the picture by 90 degrees.
        auto placed = painter.Place({ahead.x, ahead.y, -ahead.y, ahead.x, particle.position.x, particle.position.y});
        Vector2 shown = sprite->Size() * (particle.size * sizeOverLife(share));
        painter.DrawSprite(*sprite, Rect::At(-(shown / 2), shown),
                           color * particle.color * ColorAt(colorsOverLife, share));
    }
}

}
