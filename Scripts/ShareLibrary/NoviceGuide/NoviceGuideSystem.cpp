/*
 * Leads each section through its guides: unlocking makes a guide current and shows it, finishing
 * hides it, waits out its delay, raises the events and unlocks what follows. The guides and
 * sections are shared with the code for the views, and the section of a guide has to be in
 * sectionDic before the guide is unlocked. A running delayTimer stands for a completion on its
 * way, so reopening a guide or completing its section stops it. Correct() only sets states after a
 * load; views come with the next FollowScreens.
 */
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideSystem.h"

#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/Debug.h"

using namespace OrbFramework;

namespace Game {

NoviceGuideSystem& NoviceGuideSystem::BaseInstance() {
    static NoviceGuideSystem plain;
    // Until SetBaseInstance is called, an empty system answers, so callers need no check for null:
    // its sections count as completed, and Forward only logs.
    return baseInstance ? *baseInstance : plain;
}

// ---- what there is ----

const NoviceGuideSectionData& NoviceGuideSystem::GetSection(int section) const {
    static const Section unknown{0, 0, NoviceGuideState::Completed, {}};
    const auto found = sectionDic.find(section);
    return found == sectionDic.end() ? unknown : found->second;
}

const NoviceGuideSingleData* NoviceGuideSystem::GetGuide(int id) const {
    const auto found = guideDic.find(id);
    return found == guideDic.end() ? nullptr : &found->second;
}

NoviceGuideSystem::Guide* NoviceGuideSystem::Find(int guide) {
    const auto found = guideDic.find(guide);
    return found == guideDic.end() ? nullptr : &found->second;
}

NoviceGuideSystem::Section* NoviceGuideSystem::FindSection(int section, const char* purpose) {
    const auto found = sectionDic.find(section);
    if (found != sectionDic.end()) return &found->second;
    Debug::LogE([&] { return Format("{0}时不存在此引导区间:{1}", purpose, section); });
    return nullptr;
}

// ---- unlocking ----

void NoviceGuideSystem::UnlockTheSection(int id) {
    Section* section = FindSection(id, "解锁引导区间");
    if (!section) return;
    Debug::LogI([&] { return Format("解锁引导区间：{0}", id); });
    section->state = NoviceGuideState::Unlocked;
    // Needs at least one guide in the section, since front() of an empty vector is undefined.
    UnlockTheSpecifiedGuide(*section->guideList.front());
}

void NoviceGuideSystem::UnlockTheGuide(int id) {
    if (Guide* guide = Find(id)) return UnlockTheSpecifiedGuide(*guide);
    Debug::LogE([&] { return Format("强制解锁未知引导：{0}", id); });
}

void NoviceGuideSystem::UnlockTheSpecifiedGuide(Guide& guide) {
    TimerMgr::Stop(guide.delayTimer);  // it would complete it behind its view, which nobody would then hide
    guide.state = NoviceGuideState::Unlocked;
    Debug::LogI([&] { return Format("解锁引导区间：{0}中的{1}引导", guide.section, guide.id); });
    // Has to come before ShowUI, whose pass through FollowScreens finds the guides to show by this
    // id.
    sectionDic.at(guide.section).currentIndex = guide.id;
    ShowUI(guide);
    Event_OnGuideUnlocked.Raise(guide.section, guide.id);
}

// ---- finishing ----

void NoviceGuideSystem::Forward(int id) {
    const Section* section = FindSection(id, "引导前进一步");
    // Neither 0 (not begun) nor -1 (done) names a guide, and at() below would throw for an id that
    // isn't there.
    if (!section || section->currentIndex <= 0) return;
    Debug::LogI([&] { return Format("当前引导区间：{0}前进一步", id); });
    FinishTheSpecifiedGuide(guideDic.at(section->currentIndex), true);
}

void NoviceGuideSystem::ForwardFrom(int id) {
    const Guide* guide = GetGuide(id);
    if (guide && GetSection(guide->section).currentIndex == id) Forward(guide->section);
}

void NoviceGuideSystem::FinishTheGuide(int id) {
    const Guide* guide = GetGuide(id);
    if (!guide) return Debug::LogE([&] { return Format("强制完成未知引导：{0}", id); });
    const int current = GetSection(guide->section).currentIndex;
    if (current > 0) FinishTheSpecifiedGuide(guideDic.at(current), false);
}

void NoviceGuideSystem::FinishTheSpecifiedGuide(Guide& guide, bool triggerNext) {
    // A second tap during the delay ends here; it would otherwise start another timer and complete
    // the guide twice.
    if (TimerMgr::GetTimerStatus(guide.delayTimer) != TimerStatus::Closed) return;
    HideUI(guide);
    if (guide.delayComplete <= 0) return FinishTheSpecifiedGuide_Actual(guide, triggerNext);
    // With a delay of 1.5 the view is hidden now, but the guide stays Unlocked and current for 1.5
    // seconds more. The captured reference holds as long as the guide stays in the map.
    guide.delayTimer =
        TimerMgr::StartTimerWithTimeInterval(guide.delayComplete, [this, &guide, triggerNext](const std::any&) {
            FinishTheSpecifiedGuide_Actual(guide, triggerNext);
        });
}

void NoviceGuideSystem::FinishTheSpecifiedGuide_Actual(Guide& guide, bool triggerNext) {
    // IsWaiting tests for 0, so a guide that is unlocked again later counts as waiting.
    guide.delayTimer = 0;
    guide.state = NoviceGuideState::Completed;
    Debug::LogI([&] { return Format("完成引导区间：{0}中的{1}引导", guide.section, guide.id); });
    Event_OnGuideFinished.Raise(guide.section, guide.id);
    // With nextId -1 and nextSection 3, this section is completed and reported first, then the
    // first guide of section 3 is unlocked. With nextId 0 the section stays open, and this guide
    // stays its current one.
    if (guide.nextId == -1) FinishTheSpecifiedSection(sectionDic.at(guide.section));
    if (!triggerNext) return;
    if (guide.nextId > 0) UnlockTheGuide(guide.nextId);
    if (guide.nextSection != 0) UnlockTheSection(guide.nextSection);
}

// Also a guide whose completion is on its way: it would open the next one.
void NoviceGuideSystem::Complete(Section& section) {
    // Changes states and timers only; raising events and closing views is left to the callers.
    section.currentIndex = -1;
    section.state = NoviceGuideState::Completed;
    for (Guide* guide : section.guideList) {
        guide->state = NoviceGuideState::Completed;
        TimerMgr::Stop(guide->delayTimer);
    }
}

void NoviceGuideSystem::FinishTheSpecifiedSection(Section& section) {
    Debug::LogI([&] { return Format("完成引导区间：{0}", section.section); });
    // Comes before the loop below, which would otherwise find this section open and never report
    // the end of all.
    Complete(section);
    Event_OnSectionFinished.Raise(section.section);
    for (const auto& [id, other] : sectionDic)
        if (other.state != NoviceGuideState::Completed) return;
    Event_OnAllNoviceGuideCompleted.Raise();
}

void NoviceGuideSystem::FinishTheSection(int id) {
    Section* section = FindSection(id, "完成引导区间");
    if (!section) return;
    Complete(*section);
    // Views are closed at once here, without the delay or the Hide of a guide that ends normally.
    for (Guide* guide : section->guideList) Close(*guide);
    Event_OnSectionFinished.Raise(id);
}

// ---- all at once ----

void NoviceGuideSystem::Skip() {
    for (auto& [id, section] : sectionDic) Complete(section);
    for (auto& [id, guide] : guideDic) Close(guide);
    // The only event of a skip; those for finished guides and sections are not raised.
    Event_OnSkipTheNoviceGuide.Raise();
}

void NoviceGuideSystem::Clear() {
    // Comes first, as it walks guideDic to stop listeners and timers.
    ClearAllGuildUI();
    guideDic.clear();
    sectionDic.clear();
}

void NoviceGuideSystem::Correct() {
    for (auto& [id, section] : sectionDic) {
        if (section.state != NoviceGuideState::Unlocked) continue;
        const Guide* current = GetGuide(section.currentIndex);
        section.currentIndex = current ? current->correctId : -1;  // a guide that has left the table ends its section
        if (section.currentIndex == -1) {
            Complete(section);
            continue;
        }
        for (Guide* guide : section.guideList) {
            // Works because ids grow along the section. With guides 8 to 12, current 12 and its
            // correctId 10, guides 8 and 9 become Completed, 10 Unlocked, and 11 and 12 Locked
            // again.
            const int ahead = guide->id - section.currentIndex;
            guide->state = ahead < 0    ? NoviceGuideState::Completed
                           : ahead == 0 ? NoviceGuideState::Unlocked
                                        : NoviceGuideState::Locked;
        }
    }
}

}
