#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {
class Material;
class SkeletonView;
}

namespace Game {

class HpBar;

// How a unit looks in one life; renewed for the next.
struct FigureState {
    std::string animSuffix;                               // behind the names of all its animations
    float scaleCoefficient = 1, curScaleCoefficient = 1;  // wanted and shown size
    float facing = 1;                                     // figures are drawn facing left; -1 mirrors them
    float flashSeconds = 0;                               // left of the flash after a hit
    Engine::Vector2 aside;                                // drawn so far beside its place, to be seen in a crowd
};

// What can be seen of a unit. It knows nothing of the fight.
class UnitFigure : public Engine::Component, public FigureState {
public:
    static constexpr std::string_view AnimationName_Move = "move", AnimationName_Died = "die",
                                      AnimationName_Attack = "attack", AnimationName_Fell = "fell";
    virtual std::string_view AnimationName_Idle() const { return "idle"; }

    // An animation that plays already goes on, unless sameAnim starts it anew.
    virtual void PlayAnimation(std::string_view animationName, bool loop, bool sameAnim = false);
    // Tells when it is over; another animation, or the end of this life, calls that off.
    void PlayOnce(std::string_view animationName, std::function<void()> whenOver);
    void ChangeMaterial();  // flashes after a hit
    void UpdateScaleCoefficient(float added) { scaleCoefficient += added; }
    // 1 shows the figure as its template has it.
    void SetAlpha(float alpha);
    void SetOrder(int order);

    Engine::Vector3 Pos() const;
    // Where a bone is seen, or the unit itself for an empty name.
    Engine::Vector3 BonePos(std::string_view bone) const;
    bool HasBone(std::string_view bone) const;

    Engine::Ref<Engine::SkeletonView> skeleton;
    Engine::Ref<HpBar> hpBar;

    void OnCreated() override;
    void OnStep() override;

protected:
    void ResetFigure();

    Engine::Vector2 partsAside;  // as much as aside, in its own scale

private:
    void UpdateSize();
    void UpdateFlash();
    void ShowFlash();
    void PlaceParts();
    BOOST_DESCRIBE_CLASS(UnitFigure, (Engine::Component), (skeleton, hpBar), (), ())

    Engine::Color ownColor;  // of the template
    Engine::Ref<Engine::Material> flash;
    std::vector<Engine::Ref<Engine::SceneObject>> uprights;  // bars and texts, which never appear mirrored
    struct Part {
        Engine::Ref<Engine::SceneObject> object;
        Engine::Vector3 home;  // as laid out
    };
    std::vector<Part> parts;  // all that can be seen
};

}
