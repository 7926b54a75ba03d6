/*
 * Holds the moments at which screens start, resume or advance sections of the tutorial. The Check
 * hooks hand their conditions as an Opening to StartOrResume, which unlocks the section or goes
 * back to its current step; the Forward hooks go through Advance, which acts only on a running
 * section. Both kinds share the static flags for pinching and dragging the map: opening a section
 * takes them away, reaching a certain step or the end gives them back. Some sections lead into the
 * next, as UnlockFirstChallenge into Talent and Talent into Recruitment.
 */
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"

#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/GiftUIModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Game/UI/TalentUI/TalentUICtrl.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

using enum NoviceGuideSection;

void NoviceGuideMgr::StartOrResume(const Opening& opening) {
    if (IsFinishTheSection(opening.section)) return;
    if (opening.isHomeOnly && GameMgr::CurrentState() != GameState::MergeScene) return;
    if (opening.clearsViews) UIMgr::HideAllUIButMain();
    const NoviceGuideSectionData& section = Get(opening.section);
    // A locked section is opened by its own id, a started one by the id of the step it stands at,
    // so it goes on where the player left it.
    if (section.state == NoviceGuideState::Locked)
        Instance->UnlockTheSection(section.section);
    else
        Instance->UnlockTheGuide(section.currentIndex);
    canPinch = false;
    // Without locksMap the flag keeps its value, so a lock set by another section stays in force.
    if (opening.locksMap) canDragMap = false;
}

bool NoviceGuideMgr::Advance(NoviceGuideSection section) {
    // The step may finish the section, so callers that care ask for its state again after a true
    // result.
    if (!IsRunning(section)) return false;
    Instance->Forward(static_cast<int>(section));
    return true;
}

void NoviceGuideMgr::AdvanceLater(NoviceGuideSection section, NoviceGuideSection unlessFinished) {
    TimerMgr::StartTimerWithTimeInterval(3, [section, unlessFinished](const std::any&) {
        // The state is asked when the timer fires, not when it is set, because the player may have
        // moved on in between.
        if (!IsFinishTheSection(unlessFinished)) Advance(section);
    });
}

// ---- the first minutes ----

void NoviceGuideMgr::CheckUnlockFirstChallengeGuide() {
    StartOrResume({.section = UnlockFirstChallenge, .isHomeOnly = true});
}

void NoviceGuideMgr::ForwardUnlockFirstChallengeGuide() {
    if (!Advance(UnlockFirstChallenge) || !IsFinishTheSection(UnlockFirstChallenge)) return;
    // Must come before CheckTalentGuide, which takes pinching away again when it opens Talent.
    canPinch = true;
    CheckTalentGuide();
}

void NoviceGuideMgr::CheckUnlockThirdChallengeGuide() { StartOrResume({.section = UnlockThirdChallenge}); }
void NoviceGuideMgr::ForwardUnlockThirdChallengeGuide() { Advance(UnlockThirdChallenge); }

void NoviceGuideMgr::CheckOpenChestGuide() {
    StartOrResume({.section = OpenChest, .isHomeOnly = true, .clearsViews = true, .locksMap = true});
}

bool NoviceGuideMgr::ForwardOpenChestGuide() {
    if (!Advance(OpenChest)) return false;
    if (IsFinishTheSection(OpenChest)) canPinch = canDragMap = true;
    return true;
}

void NoviceGuideMgr::CheckGoToAdventureGuide() {
    if (PlayerModel::Level() >= 3) StartOrResume({.section = GoToAdventure, .isHomeOnly = true, .locksMap = true});
}
void NoviceGuideMgr::ForwardGoToAdventureGuide() { Advance(GoToAdventure); }

void NoviceGuideMgr::CheckEquipGuide() { StartOrResume({.section = Equip, .isHomeOnly = true, .clearsViews = true}); }

void NoviceGuideMgr::ForwardEquipGuide() {
    if (!Advance(Equip)) return;
    // Read after the advance, so this is the step just reached: 110004 closes the details, 110006
    // frees pinching and takes one more step by timer.
    const int current = Get(Equip).currentIndex;
    if (current == 110004) UIMgr::HideUI("EquipDetailsUI");
    if (current != 110006) return;
    canPinch = true;
    AdvanceLater(Equip, Equip);
}

// ---- heroes ----

void NoviceGuideMgr::CheckLotteryGuide() { StartOrResume({.section = Lottery, .locksMap = true}); }
void NoviceGuideMgr::ForwardLotteryGuide() {
    // The map is freed on reaching step 130002, whether or not the section ends there.
    if (Advance(Lottery) && Get(Lottery).currentIndex == 130002) canPinch = canDragMap = true;
}

void NoviceGuideMgr::CheckRecruitmentGuide() {
    if (IsFinishTheSection(Talent)) StartOrResume({.section = Recruitment, .locksMap = true});
}
void NoviceGuideMgr::ForwardRecruitmentGuide() {
    // The guide 13, not the section: while the table has none, the first step is enough.
    if (Advance(Recruitment) && IsFinishTheGuide(13)) canPinch = canDragMap = true;
}

void NoviceGuideMgr::CheckGetNewHeroGuide() {
    if (IsFinishTheSection(Recruitment)) StartOrResume({.section = GetNewHero, .clearsViews = true});
}
void NoviceGuideMgr::ForwardGetNewHeroGuide() {
    if (!Advance(GetNewHero) || !IsFinishTheSection(GetNewHero)) return;
    canPinch = true;
    // Goes past StartOrResume, which would take back the pinching just allowed.
    Instance->UnlockTheSection(static_cast<int>(SecondOpenChest));
}

// ---- talents ----

void NoviceGuideMgr::CheckTalentGuide() {
    if (!IsFinishTheSection(UnlockFirstChallenge)) return;
    StartOrResume({.section = Talent, .isHomeOnly = true, .clearsViews = true, .locksMap = true});
}
void NoviceGuideMgr::ForwardTalentGuide() { AdvanceTalents(Talent, 150003, 3); }

void NoviceGuideMgr::CheckSecondTalentGuide() {
    if (!IsFinishTheSection(UnlockThirdChallenge)) return;
    StartOrResume({.section = SecondTalent, .isHomeOnly = true, .clearsViews = true, .locksMap = true});
}
void NoviceGuideMgr::ForwardSecondTalentGuide() { AdvanceTalents(SecondTalent, 190003, 6); }

// The guide that asks for a great talent is skipped for who has it. Only a game server fills the list.
void NoviceGuideMgr::AdvanceTalents(NoviceGuideSection section, int greatTalentGuide, size_t talent) {
    if (!Advance(section)) return;
    const auto& talents = GiftUIModel::talentDatas();
    // The talent is a position in the list, so a list that is empty or too short counts as not
    // owned.
    const bool isOwned = talent < talents.size() && talents[talent].greattalentstatus() == TalentModel::Learned;
    // For Talent: if the first advance lands on step 150003 and entry 3 is learned, a second
    // advance leaves that step at once.
    if (isOwned && Get(section).currentIndex == greatTalentGuide) Advance(section);
    if (!IsFinishTheSection(section)) return;
    canPinch = canDragMap = true;
    if (TalentUICtrl::Instance) TalentUICtrl::Instance->UnlockTalentScrollView();
    // Comes last because opening Recruitment locks the map again; the line that frees it would
    // otherwise undo that lock.
    CheckRecruitmentGuide();
}

}
