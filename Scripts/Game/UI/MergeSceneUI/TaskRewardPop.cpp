/*
 * Passes the rewards through ArticleUtil::OfUse and lets BaseItemUI::ShowAll put the result on the
 * pop's item widgets.
 */
#include "Scripts/Game/UI/MergeSceneUI/TaskRewardPop.h"

#include "Engine/Scene/Register.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/Game/Util/ArticleUtil.h"

namespace Game {

REGISTER_COMPONENT(TaskRewardPop)

void TaskRewardPop::SetTaskRewards(const std::vector<OrbFramework::Article>& rewards) {
    BaseItemUI::ShowAll(baseItemUIs, ArticleUtil::OfUse(rewards));
}

}
