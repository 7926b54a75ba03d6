#pragma once

#include "OrbFramework/Module/UIAnimation/UIAnimation.h"

namespace OrbFramework {

// Animates panels: from a view's OnShow, PlayUIAnimation(*background, UIAnimationEnum::Appear).
class TransformExpansion {
public:
    // The panel's animation; it gets one when it has none, with this mask or one of its own.
    static UIAnimation& GetUIAnimation(Engine::SceneObject& panel, Engine::Image* mask = nullptr);
    // For a view whose template brings its own mask: once, when it is created.
    static void SetUIAnimation(Engine::SceneObject& panel, Engine::Image* mask) { GetUIAnimation(panel, mask); }
    static UIAnimation& PlayUIAnimation(Engine::SceneObject& panel, UIAnimationEnum state,
                                        UIAnimationDirEnum direction = UIAnimationDirEnum::Center,
                                        float time = UIAnimation::INIT_ANIMATION_TIME, bool withMask = true) {
        return GetUIAnimation(panel).PlayAnimation(state, direction, time, withMask);
    }
    static void HideUIAnimation(Engine::SceneObject& panel) { GetUIAnimation(panel).Hide(); }
    // The lighter one, for panels inside a screen: no mask, and in the game's time.
    static void PlayUIAnimation4Panel(Engine::SceneObject& panel, UIAnimationEnum state);
};

}
