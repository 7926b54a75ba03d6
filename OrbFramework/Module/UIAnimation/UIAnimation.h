#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Event.h"
#include "Engine/Drawing/Sprite.h"
#include "Engine/Scene/Component.h"

#include <array>
#include <boost/describe/enum.hpp>
#include <vector>

namespace Engine {
class Image;
}

namespace OrbFramework {

enum class UIAnimationEnum { Appear = 0, Hide = 1 };
// Where a panel comes from; PlayerSet leaves it where it is.
enum class UIAnimationDirEnum { Center = 0, Up = 1, Down = 2, Left = 3, Right = 4, PlayerSet = 5 };
BOOST_DESCRIBE_ENUM(UIAnimationDirEnum, Center, Up, Down, Left, Right, PlayerSet)
enum class ChangeEnum { Move = 0, MaskAlpha = 1, Scale = 2, Rotation = 3, Alpha = 4 };

struct AnimationData {
    float animationTime = .25f;  // seconds
    float startValue = 0;
    float overValue = 0;
};

// Lets the panel of a view pop up and fade in before a dark mask, and shrink away again. Without a mask it is a page's,
// which UIMgr fades in as a whole, and only grows a little. TransformExpansion puts it on a panel and plays it; what is
// set after that changes this one play:
//     TransformExpansion::PlayUIAnimation(*panel, UIAnimationEnum::Appear).OnComplete([this] {...});
class UIAnimation : public Engine::Component {
public:
    static constexpr float INIT_ANIMATION_TIME = .25f;
    static constexpr float INIT_MASK_MAX_ALPHA = .86f;
    static constexpr float PAGE_ANIMATION_TIME = .15f;

    Engine::Event<> Event_MaskDown;  // a click beside the panel
    Engine::Event<> Event_Start;
    Engine::Event<> Event_Over;
    Engine::Event<float> Event_Update;  // the covered share of the time

    // Begins with the next frame. A time of 0 hides the panel at once.
    UIAnimation& PlayAnimation(UIAnimationEnum state, UIAnimationDirEnum direction = UIAnimationDirEnum::Center,
                               float time = INIT_ANIMATION_TIME, bool withMask = true);
    void Hide();

    UIAnimation& SetDelay(float seconds);
    using Component::OnStart;  // the callback's namesake doesn't hide it
    UIAnimation& OnStart(std::function<void()> callback);
    UIAnimation& OnComplete(std::function<void()> callback);
    UIAnimation& OnUpdate(std::function<void(float)> callback);
    UIAnimation& SetEase(Engine::Ease ease) {
        return SetCurve([ease](float t) { return Evaluate(ease, t); });
    }
    UIAnimation& SetCurve(Engine::EaseCurve curve);
    UIAnimation& SetAffectByTimeScale(bool value);  // otherwise it runs while the game is paused
    // The values of one kind of change for the next play.
    UIAnimation& SetAnimationAttribute(ChangeEnum kind, float start, float end, float time);
    UIAnimation& SetIntervalValue(ChangeEnum kind, float start, float end);
    UIAnimation& SetAnimationTime(ChangeEnum kind, float seconds);

    UIAnimation& SetMaskEnable(bool value);
    UIAnimation& SetMaskSprite(Engine::Ref<Engine::Sprite> sprite);
    UIAnimation& SetMaskColor(Engine::Color color);
    UIAnimation& SetMaskClickCallBack(std::function<void()> callback);
    bool HasMask() const { return hasMask; }
    void SetHasMask(bool value);
    // A mask that the view's template brings along.
    void InitAnimation(Engine::Image* ownMask);

    void OnStep() override;

private:
    struct Change : AnimationData {
        bool isOn = false;
        bool isPending = false;  // has values for the next play
    };
    Change& Of(ChangeEnum kind) { return changes[static_cast<size_t>(kind)]; }
    // The kind's values, once.
    const Change* TakePending(ChangeEnum kind);
    bool IsAppearing() const { return currentState == UIAnimationEnum::Appear; }

    void StopTouches();
    void Play();
    void PlaceForAppear();
    Engine::Tween ScaleTween();
    Engine::Tween MoveTween();
    void PlayRotation();
    void PlayAlpha();
    void PlayMask();
    Engine::Tween& Run(Engine::Tween tween);
    void KillTweens();
    void Finish();

    bool affectTimeScale = true;  // runs on the player's time
    bool hasMask = false;
    Engine::Ref<Engine::Image> mask;
    Engine::Ref<Engine::Sprite> maskSprite;
    Engine::Color maskColor{0, 0, 0, 0};
    Engine::EaseCurve curve;
    float animationTime = INIT_ANIMATION_TIME;
    float delayTime = 0, timer = 0;
    bool startPlayAnimation = false;
    UIAnimationEnum currentState = UIAnimationEnum::Appear;
    UIAnimationDirEnum derType = UIAnimationDirEnum::Center;
    std::array<Change, 5> changes;
    Engine::Tween mainTween;
    std::vector<Engine::Tween> tweens;
    BOOST_DESCRIBE_CLASS(UIAnimation, (Engine::Component), (), (), ())
};

}
