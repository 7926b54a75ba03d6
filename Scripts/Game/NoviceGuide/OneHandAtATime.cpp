#include "Scripts/Game/NoviceGuide/OneHandAtATime.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Scripts/Game/UI/NoviceGuideUI/NoviceGuideUI_Markers.h"

namespace Game {

REGISTER_COMPONENT(OneHandAtATime)

void OneHandAtATime::OnLateStep() {
    bool isTaken = NoviceGuideUI_ShowClickRange::IsShown();
    for (int i = Owner().ChildCount() - 1; i >= 0; i--) {
        const Engine::SceneObject& hand = *Owner().Child(i);
        hand.Get<Engine::SkeletonView>()->SetEnabled(!isTaken);
        isTaken |= hand.IsActiveSelf();
    }
}

}
