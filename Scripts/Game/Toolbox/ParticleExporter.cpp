/*
 * Plays an effect in fixed time steps and saves a picture at each step until its time is up.
 * OnStart sets the step and the length, and OnLateStep advances the clock and either captures or
 * finishes.
 */
#include "Scripts/Game/Toolbox/ParticleExporter.h"

#include "Engine/Animation/ParticleSystem.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Renderer.h"
#include "Engine/Run/Frame.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Util/Debug.h"

using namespace Engine;
using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ParticleExporter)

void ParticleExporter::OnStart() {
    // At 25 frames a second each step is 0.04 seconds, however long the drawing and saving take.
    Frame::fixedSeconds = 1 / static_cast<float>(frameRate);
    finalLifeTime = lifeTime > 0 ? lifeTime : particle->Duration();
    particle->Play();
    if (move) MoveLocalYTo(particle->Owner(), 4, 1.1655f);
}

void ParticleExporter::OnLateStep() {
    if (isFinished) return;
    currentTime += Time::Delta();
    if (currentTime <= finalLifeTime) return CaptureFrame();
    isFinished = true;
    Frame::fixedSeconds = 0;
    OrbFramework::Debug::LogI(Format("导出{0}成功，共{1}张图片", particle->Owner().Name(), currentIndex));
}

void ParticleExporter::CaptureFrame() {
    Picture frame = Combine(CaptureOver({0, 0, 0, 1}), CaptureOver({1, 1, 1, 1}));
    frame.Save(Format("{0}/{1:D04}.png", particle->Owner().Name(), ++currentIndex));
}

Picture ParticleExporter::CaptureOver(Color background) {
    camera->SetBackgroundColor(background);
    return Renderer::Capture();
}

Picture ParticleExporter::Combine(const Picture& overBlack, const Picture& overWhite) {
    Picture result = overBlack;
    // A half transparent pixel may read 100 over black and 227 over white, which gives 100 - 227 +
    // 255 = 128. An opaque one reads the same on both and gets 255; an empty one reads 0 and 255
    // and gets 0. Red is enough, as both backgrounds are grey tones. Both pictures must have the
    // same size.
    for (size_t i = 0; i < result.Pixels().size(); i++)
        result.Pixels()[i].a =
            static_cast<uint8_t>(std::clamp(overBlack.Pixels()[i].r - overWhite.Pixels()[i].r + 255, 0, 255));
    return result;
}

}
