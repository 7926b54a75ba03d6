#include "Scripts/Game/NoviceGuide/OneHandAtATime.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Scripts/Game/Task/TaskModel.h"
#include "Scripts/Game/UI/NoviceGuideUI/NoviceGuideUI_Markers.h"

#include <map>
#include <set>

namespace Game {

REGISTER_COMPONENT(OneHandAtATime)

// The hands that stay, and what a tap where they point counts for. The others come when the slip is asked.
static const std::map<std::string_view, std::set<std::string_view>> standingHands = {
    {"pointChestHand", {"OpenBox"}},
    {"pointFightHand", {"PassLevel", "KillSubtypeOfMonster"}},
    {"pointTalentHand", {"UpgradeGene"}},
    {"pointSpecialBlockHand", {"Match", "MatchSpecific"}}};

static bool IsAskedFor(const Engine::SceneObject& hand) {
    const auto standing = standingHands.find(hand.Name());
    if (standing == standingHands.end()) return true;
    const auto task = TaskModel::TaskOnSlip();
    return task && !task->IsCompleted() && standing->second.contains(task->Row().counterType);
}

void OneHandAtATime::OnLateStep() {
    bool isTaken = NoviceGuideUI_ShowClickRange::IsShown();
    for (int i = Owner().ChildCount() - 1; i >= 0; i--) {
        const Engine::SceneObject& hand = *Owner().Child(i);
        const bool isSeen = !isTaken && IsAskedFor(hand);
        hand.Get<Engine::SkeletonView>()->SetEnabled(isSeen);
        isTaken |= isSeen && hand.IsActiveSelf();
    }
}

}
