/*
 * Declares the pop that holds the item widgets for a task's rewards; TaskPanel hands it the list
 * with each refresh of a shown task.
 */
#pragma once

#include "Engine/Scene/Component.h"

#include <vector>

namespace OrbFramework {
struct Article;
}

namespace Game {

class BaseItemUI;

// All rewards of the task of the moment.
class TaskRewardPop : public Engine::Component {
public:
    void SetTaskRewards(const std::vector<OrbFramework::Article>& rewards);

private:
    std::vector<Engine::Ref<BaseItemUI>> baseItemUIs;
    BOOST_DESCRIBE_CLASS(TaskRewardPop, (Engine::Component), (), (), (baseItemUIs))
};

}
