#include "Scripts/Game/UI/MergeSceneUI/TaskRewardPop.h"

#include "Engine/Scene/Register.h"
#include "Scripts/CommonComponent/BaseItemUI.h"

namespace Game {

REGISTER_COMPONENT(TaskRewardPop)

void TaskRewardPop::SetTaskRewards(const std::vector<OrbFramework::Article>& rewards) {
    BaseItemUI::ShowAll(baseItemUIs, rewards);
}

}
