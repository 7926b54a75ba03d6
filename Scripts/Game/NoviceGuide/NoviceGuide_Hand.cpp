/*
 * Plays the gestures of a hand placed in the world. A click or double click is one looping
 * animation, while a drag is a chain in which the end of each animation starts the next and the
 * last leads back to the first. Each gesture begins by clearing what the one before it left
 * behind.
 */
#include "Scripts/Game/NoviceGuide/NoviceGuide_Hand.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(NoviceGuide_Hand)

void NoviceGuide_Hand::OnCreated() {
    skeletonAnimation->Initialize(true);
    skeletonAnimation->Event_Completed.Add(this, &NoviceGuide_Hand::OnAnimationCompleted);
}

void NoviceGuide_Hand::ShowClick(Vector2 position, std::string_view sortingLayer, int sortingOrder) {
    Show(AnimationName_Click, position, sortingLayer, sortingOrder);
}

void NoviceGuide_Hand::ShowDoubleClick(Vector2 position, std::string_view sortingLayer, int sortingOrder) {
    Show(AnimationName_DoubleClick, position, sortingLayer, sortingOrder);
}

void NoviceGuide_Hand::ShowDrag(Vector2 startPosition, Vector2 endPosition, std::string_view sortingLayer,
                                int sortingOrder) {
    Show(AnimationName_DragStart, startPosition, sortingLayer, sortingOrder);
    // Set after Show, because Show calls Clear, which resets both ends of the drag.
    dragStartPosition = startPosition;
    dragEndPosition = endPosition;
}

void NoviceGuide_Hand::Show(std::string_view animation, Vector2 position, std::string_view sortingLayer,
                            int sortingOrder) {
    Clear();
    GetTransform().SetPosition(position);
    skeletonAnimation->SetSorting(sortingLayer, sortingOrder);
    // The press that opens a drag is looped too, but its first completion already replaces it with
    // the dragging animation.
    PlayAnimation(animation, true);
}

void NoviceGuide_Hand::PlayAnimation(std::string_view animationName, bool loop) {
    // Tracks and pose are reset so that nothing of the previous animation carries over into the
    // new one.
    skeletonAnimation->ClearTracks();
    skeletonAnimation->SetupPose();
    skeletonAnimation->Play(0, animationName, loop);
    skeletonAnimation->Update(0);
}

// A drag is pressing, moving and letting go.
void NoviceGuide_Hand::OnAnimationCompleted(const std::string& name) {
    // The two click animations match no branch here and simply go on looping.
    if (name == AnimationName_DragStart) {
        PlayAnimation(AnimationName_Dragging, false);
        // The move lasts exactly as long as the animation, so the hand arrives as the dragging
        // ends.
        draggingTween = MoveTo(Owner(), dragEndPosition, skeletonAnimation->Duration(AnimationName_Dragging));
    } else if (name == AnimationName_Dragging) {
        PlayAnimation(AnimationName_DragEnd, false);
    } else if (name == AnimationName_DragEnd) {
        GetTransform().SetPosition(dragStartPosition);
        PlayAnimation(AnimationName_DragStart, false);
    }
}

void NoviceGuide_Hand::Clear() {
    dragStartPosition = dragEndPosition = {};
    // A tween left running would keep pulling the hand away from its next place.
    draggingTween.Kill();
}

}
