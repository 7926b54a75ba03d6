/*
 * Shows a boss and passes on the tap that accepts its challenge, with a guide for players who
 * haven't finished that section. InitBossChallengeItem sets up the figure and activates the
 * object, and whether it is active serves as the sign that a boss is announced.
 */
#include "Scripts/Game/UI/MergeSceneUI/BossChallengeItgemUI.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/Util/RowOf.h"

namespace Game {

REGISTER_COMPONENT(BossChallengeItgemUI)

static constexpr NoviceGuideSection section = NoviceGuideSection::BossChallengeGuide;

void BossChallengeItgemUI::OnCreated() {
    btnChallenge->Event_Clicked.Add(this, &BossChallengeItgemUI::OnChallengeBossHandler);
}

void BossChallengeItgemUI::OnEnabled() {
    if (NoviceGuideMgr::IsFinishTheSection(section)) return;
    // Other screens are put away first, so that they don't lie over what the guide points at.
    OrbFramework::UIMgr::HideAllUIButMain();
    NoviceGuideMgr::Instance->UnlockTheSection(static_cast<int>(section));
}

void BossChallengeItgemUI::OnChallengeBossHandler() {
    Event_GoToChallengeBoss.Raise();
    // The guide moves on after the listeners have taken up the challenge, and only while its
    // section is unfinished.
    if (!NoviceGuideMgr::IsFinishTheSection(section)) NoviceGuideMgr::Instance->Forward(static_cast<int>(section));
}

void BossChallengeItgemUI::InitBossChallengeItem(int teleportId) {
    if (Owner().IsActiveSelf()) return;
    // Teleport 3 shows the boss in the row of teleport 4, so that row must exist.
    int boss = RowOf<OrbFramework::TeleportTableData>(teleportId + 1).bossShow;
    skeletonGraphic->SetData(
        OrbFramework::ResMgr::Load<Engine::SkeletonData>(OrbFramework::Format("{0}_SkeletonData", boss)));
    skeletonGraphic->Play(0, "idle", true);
    // Comes last, so that the figure is ready when it appears and OnEnabled may start the guide.
    Owner().SetActive(true);
}

}
