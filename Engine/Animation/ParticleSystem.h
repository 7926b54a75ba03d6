#pragma once

#include "Engine/Animation/Spread.h"
#include "Engine/Drawing/Sprite.h"
#include "Engine/Drawing/Visual.h"

#include <vector>

namespace Engine {

// Where particles begin and which way they fly.
struct ParticleShape {
    enum class Kind {
        Point,   // in any direction
        Circle,  // anywhere in the radius, away from the centre
        Ring,    // on the radius, away from the centre
        Cone,    // from the point, up to half the opening to both sides of the direction
        Box      // anywhere in the rectangle, in the direction
    };
    BOOST_DESCRIBE_NESTED_ENUM(Kind, Point, Circle, Ring, Cone, Box)
    Kind kind = Kind::Point;
    float radius = 0;
    Vector2 size;
    float direction = 90;  // degrees; 90: up
    float opening = 30;
};
BOOST_DESCRIBE_STRUCT(ParticleShape, (), (kind, radius, size, direction, opening))

struct ParticleBurst {
    float time = 0;
    int count = 1;
};
BOOST_DESCRIBE_STRUCT(ParticleBurst, (), (time, count))

// Many small pictures that live for a moment: sparks, petals, smoke. Lengths are pixels, sizes are shares of the
// sprite's own. Systems on the objects below belong to it: they play, stop and are cleared together.
class ParticleSystem : public Visual {
public:
    void Play();
    // No new particles; the living ones end by themselves.
    void Stop();
    // Neither will there be new particles, nor does one live.
    bool HasStopped() const;

    float Duration() const { return duration; }
    void SetDuration(float seconds) { duration = seconds; }
    bool IsLooping() const { return loop; }
    void SetLooping(bool value) { loop = value; }
    const Spread& StartDelay() const { return startDelay; }
    const Spread& Lifetime() const { return lifetime; }
    float SimulationSpeed() const { return simulationSpeed; }
    void SetSimulationSpeed(float value) { simulationSpeed = value; }
    // Of particles to come.
    void MultiplyStartSize(float factor) { size.Scale(factor); }
    void MultiplyStartSpeed(float factor) { speed.Scale(factor); }
    int ParticleCount() const { return static_cast<int>(particles.size()); }

    void Draw(Painter& painter) override;

private:
    struct Particle {
        Vector2 position, velocity;
        float angle, spin, size;
        float age, life;
        Color color;
    };

    void OnEnabled() override;
    void OnDisabled() override;
    void OnAnimate() override;
    template <class Action>
    void ForAll(Action action) const;  // this system and those below
    void Begin();
    void Emit(float seconds);
    void EmitUntil(float end, float length);
    void EmitBurst(int count, float share);
    void EmitOne(float share, float turn);
    void Move(float seconds);
    void LeaveBehind();

    Ref<Sprite> sprite;
    bool additive = false;
    bool playOnEnable = true;
    float duration = 1;
    bool loop = false;
    Spread startDelay, lifetime = 1, speed, size = 1;
    Spread angle, spin;         // degrees, and degrees a second
    bool facesFlight = false;   // the sprite's right side leads
    std::vector<Color> colors;  // each particle takes one
    float rate = 0;             // particles a second
    std::vector<ParticleBurst> bursts;
    ParticleShape shape;
    float gravity = 0;                  // pixels a second, each second
    float drag = 0;                     // after 1 / drag seconds a third of the speed is left
    Curve sizeOverLife{{0, 1}};         // times the size; the time is a share of the life
    std::vector<Color> colorsOverLife;  // times the colour, evenly spread over the life
    bool staysBehind = false;           // when the object moves on
    float simulationSpeed = 1;
    BOOST_DESCRIBE_CLASS(ParticleSystem, (Visual), (), (),
                         (sprite, additive, playOnEnable, duration, loop, startDelay, lifetime, speed, size, angle,
                          spin, facesFlight, colors, rate, bursts, shape, gravity, drag, sizeOverLife, colorsOverLife,
                          staysBehind, simulationSpeed))

    std::vector<Particle> particles;
    bool isEmitting = false;
    float time = 0;  // since the end of the delay
    float owed = 0;  // parts of a particle
    Vector2 lastPlace;
};

}
