/*
 * Repeats a dragging finger: after 0.3 s PlayAnimation runs and then calls itself every two
 * seconds until Clear.
 */
#include "Scripts/CommonComponent/Tips/TutorialFingerDrag.h"

#include "Engine/Scene/Register.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(TutorialFingerDrag)

void TutorialFingerDrag::Init(Vector2 newStart, Vector2 newEnd) {
    // New places are dropped too; Clear has to come first to change them.
    if (play) return;
    play = true;
    start = newStart, end = newEnd;
    finger->SetActive(false);
    wait = Delay(.3f, &Owner()).OnComplete([this] { PlayAnimation(); });
}

void TutorialFingerDrag::PlayAnimation() {
    finger->SetActive(true);
    finger->transform.SetPosition(start);
    move = MoveTo(*finger, end, moveTime).SetEase(Ease::Linear);
    // With a move of 0.667 s the finger rests at the end for about 1.33 s.
    wait = Delay(2, &Owner()).OnComplete([this] { PlayAnimation(); });
}

void TutorialFingerDrag::Clear() {
    wait.Kill();
    move.Kill();
    play = false;
}

}
