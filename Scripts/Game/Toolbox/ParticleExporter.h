#pragma once

#include "Engine/Core/Ref.h"
#include "Engine/Drawing/Picture.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class Camera;
class ParticleSystem;
}

namespace Game {

// A tool for developers: turns a particle effect into pictures with transparency, one for each frame, in a folder named
// like the effect. Each frame is drawn over black and over white; what differs is how much shines through.
class ParticleExporter : public Engine::Component {
public:
    static Engine::Picture Combine(const Engine::Picture& overBlack, const Engine::Picture& overWhite);

    void OnStart() override;
    void OnLateStep() override;

private:
    void CaptureFrame();
    Engine::Picture CaptureOver(Engine::Color background);

    int frameRate = 25;
    Engine::Ref<Engine::ParticleSystem> particle;
    Engine::Ref<Engine::Camera> camera;  // shows nothing else
    float lifeTime = 0;                  // seconds; 0: as long as the effect
    bool move = false;                   // upwards meanwhile
    BOOST_DESCRIBE_CLASS(ParticleExporter, (Engine::Component), (), (), (frameRate, particle, camera, lifeTime, move))
    float currentTime = 0, finalLifeTime = 0;
    int currentIndex = 0;  // of the last picture
    bool isFinished = false;
};

}
