/*
 * Runs a unit's switches between states: the old state quits, the records change, then the new one
 * enters.
 */
#include "Scripts/Game/NewBattle/StatusMachine/IStatusContainer.h"

#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/NewBattle/StatusMachine/IStatus.h"

using OrbFramework::Debug;
using OrbFramework::Format;

namespace Game {

void IStatusContainer::Init2IdleStatus() {
    // No state is quit here, as the unit is only starting out.
    CurrentStatus = LastStatus = StatusType::Idle;
    StatusDic.at(StatusType::Idle)->StatusEnter();
}

void IStatusContainer::SwitchStatus(StatusType newStatus) {
    auto found = StatusDic.find(newStatus);
    if (found == StatusDic.end())
        return Debug::LogE(Format("要切换的状态未注册，请先注册该状态！状态名：{0}", newStatus));
    if (newStatus == CurrentStatus)
        return Debug::LogD([&] { return Format("切换状态时，旧状态与新状态相同：{0}", newStatus); });
    OnSwitchStatus();
    StatusDic.at(CurrentStatus)->StatusQuit();
    LastStatus = CurrentStatus;
    CurrentStatus = newStatus;
    // Comes last because StatusEnter may switch again, and CurrentStatus must already be right.
    found->second->StatusEnter();
}

}
