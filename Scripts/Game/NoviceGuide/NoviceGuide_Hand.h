/*
 * Declares a reusable hand whose gestures all start through the private Show. The ends of a drag
 * and its tween are members because the animation events that carry the drag on arrive after
 * ShowDrag has returned.
 */
#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Component.h"

#include <string>
#include <string_view>

namespace Engine {
class SkeletonView;
}

namespace Game {

// A hand that taps, taps twice or drags, again and again. Places are world positions.
class NoviceGuide_Hand : public Engine::Component {
public:
    // These have to match the animations in the skeleton. The three for a drag must also differ
    // from one another, since the name alone tells which part has just ended.
    static constexpr std::string_view AnimationName_Click = "click", AnimationName_DoubleClick = "double",
                                      AnimationName_DragStart = "click2", AnimationName_Dragging = "drag",
                                      AnimationName_DragEnd = "end";

    void ShowClick(Engine::Vector2 position, std::string_view sortingLayer, int sortingOrder);
    void ShowDoubleClick(Engine::Vector2 position, std::string_view sortingLayer, int sortingOrder);
    void ShowDrag(Engine::Vector2 startPosition, Engine::Vector2 endPosition, std::string_view sortingLayer,
                  int sortingOrder);
    // Changes the animation only: position, sorting and a running drag stay as they are.
    void PlayAnimation(std::string_view animationName, bool loop);
    // Before it goes back to its pool.
    void Clear();

    void OnCreated() override;

private:
    void Show(std::string_view animation, Engine::Vector2 position, std::string_view sortingLayer, int sortingOrder);
    void OnAnimationCompleted(const std::string& name);

    // Has to be set before OnCreated, which uses it without a check.
    Engine::Ref<Engine::SkeletonView> skeletonAnimation;
    BOOST_DESCRIBE_CLASS(NoviceGuide_Hand, (Engine::Component), (), (), (skeletonAnimation))

    Engine::Vector2 dragStartPosition, dragEndPosition;
    // Kept so that Clear can stop a drag halfway.
    Engine::Tween draggingTween;
};

}
