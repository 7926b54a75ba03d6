/*
 * Adds up counts and shows the sum on a badge that is active only while the sum is not 0. Each new
 * count passes through EventRedPointChangeHanlder, which stores it as the badge's own; then the
 * shown sum is worked out again, the look is updated, and the master, if there is one, does the
 * same. Masters are found by name in a dictionary shared by all badges, so a master has to be
 * registered before its slaves.
 */
#include "Scripts/CommonComponent/Toolbox/RedDotComponent.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/Util/ComUtil.h"

using namespace Engine;
using OrbFramework::Debug;

namespace Game {

REGISTER_COMPONENT(RedDotComponent)

// ---- what it counts ----

void RedDotComponent::RegisterEvent(int count, CountEvent& countEvent) {
    countEvent.Add(this, &RedDotComponent::EventRedPointChangeHanlder);
    // Hidden first, so that a count other than 0 is taken as an appearance and plays the
    // animation.
    Owner().SetActive(false);
    EventRedPointChangeHanlder(count);
}

void RedDotComponent::RegisterMaster(const std::string& masterName, int count) {
    RedDot& registered = masterDict[masterName];
    if (registered) return Debug::LogE([&] { return registered->Owner().Name() + "已经是 master 不需要再次注册"; });
    // The reference points into the dictionary, so this fills the entry that the lookup has just
    // made for a new name. A name that is taken keeps its first master.
    registered = this;
    EventRedPointChangeHanlder(count);
}

void RedDotComponent::RegisterMaster(const std::string& masterName, int count, CountEvent& countEvent) {
    RegisterMaster(masterName, count);
    RegisterEvent(count, countEvent);
}

void RedDotComponent::RegisterSlave(const std::string& masterName, int count, CountEvent& countEvent) {
    auto found = masterDict.find(masterName);
    // Without a master the badge still follows its own event; its count then goes no further up.
    // The master is set before RegisterEvent so that the first count already reaches it.
    master = found == masterDict.end() ? RedDot() : found->second;
    if (master)
        master->slaves.push_back(this);
    else
        Debug::LogE([&] { return "master " + masterName + " 不存在 , 请确认代码!"; });
    RegisterEvent(count, countEvent);
}

void RedDotComponent::RegisterMultiEvent(std::map<std::string, int> counts) {
    multiEventDict = std::move(counts);
    int sum = 0;
    for (const auto& [name, count] : multiEventDict) sum += count;
    EventRedPointChangeHanlder(sum);
}

void RedDotComponent::MultiEventHandler(const std::string& name, int count) {
    auto found = multiEventDict.find(name);
    if (found == multiEventDict.end())
        return Debug::LogE([] { return "致命错误：RedDotComponent 被添加了一个未知事件"; });
    // Only the difference is applied: with counts of 2 and 3 the sum is 5, and a change of the
    // first to 4 gives 5 + 4 - 2 = 7. The old count is needed for this, so it is overwritten
    // afterwards.
    EventRedPointChangeHanlder(eventCount + count - found->second);
    found->second = count;
}

void RedDotComponent::EventRedPointChangeHanlder(int count) {
    eventCount = count;
    EventSlaveCountChangeHandler();
}

// A slave's shown count already holds those of its own slaves, so one level is enough here: 1 of
// its own and slaves showing 2 and 3 give 6. The call then climbs from master to master, so their
// chain must not form a ring.
void RedDotComponent::EventSlaveCountChangeHandler() {
    showCount = eventCount;
    for (const RedDot& slave : slaves)
        if (slave) showCount += slave->showCount;
    CheckRedDotShow();
    if (master) master->EventSlaveCountChangeHandler();
}

// ---- how it looks ----

void RedDotComponent::Refresh() { Owner().SetActive(true); }

void RedDotComponent::CheckRedDotShow() {
    // Asked before SetActive changes the answer: a badge that goes from 3 to 4 only changes its
    // text.
    const bool appears = showCount != 0 && !Owner().IsActiveSelf();
    Owner().SetActive(showCount != 0);
    if (showCount != 0) tipCountText->SetText(std::to_string(showCount));
    // Started after the badge is active, because OnEnabled kills the tweens on it.
    if (appears) PlayShowAnimation();
}

void RedDotComponent::OnEnabled() {
    // An animation cut short by hiding could leave the badge small or tinted, so scale and colours
    // are put back to their full values.
    Tweens::KillAll(tipBgImage->Owner());
    tipBgImage->GetTransform().SetLocalScale({1, 1, 1});
    tipBgImage->SetColor({1, 1, 1, 1});
    tipCountText->SetColor({1, 1, 1, 1});
}

// Turns and grows into view, then settles.
void RedDotComponent::PlayShowAnimation() {
    SceneObject& badge = tipBgImage->Owner();
    badge.transform.SetLocalScale({0, 0, 0});
    tipBgImage->SetColor(ComUtil::ColorA);
    tipCountText->SetColor(ComUtil::ColorA);
    Sequence(&badge)
        .Append(RotateTo(badge, -30, .1f))
        .Join(ScaleTo(badge, 1.2f, .16f))
        .Join(ColorTo(*tipBgImage, {1, 1, 1, 1}, .16f))
        .Join(ColorTo(*tipCountText, {1, 1, 1, 1}, .16f))
        .Append(RotateTo(badge, 0, .1f))
        .Append(ScaleTo(badge, .8f, .12f))
        .Append(ScaleTo(badge, 1, .1f));
}

}
