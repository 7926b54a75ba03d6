#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Animator;
class Button;
class Image;
class Label;
}
namespace gameNetworkData {
class AcceptTaskData;
}

namespace Game {

// A task of the server in the list of its tab. Content/Views/Task/TaskItem.json.
class TaskNewItem : public Engine::Component {
public:
    // Gives whether it is the marked one.
    bool SetTaskNewItem(const gameNetworkData::AcceptTaskData& acceptTask, int highLightItemId);

    void OnCreated() override;

private:
    void ShowDefinition();
    void OnGetBtnClick();

    Engine::Ref<Engine::Image> taskIcon;
    Engine::Ref<Engine::Label> taskText;
    std::vector<Engine::Ref<Engine::Image>> awardIcon;
    std::vector<Engine::Ref<Engine::Label>> awardText;
    Engine::Ref<Engine::SceneObject> mask, highLightVfx;
    Engine::Ref<Engine::Button> getBtn, goBtn;
    Engine::Ref<Engine::Animator> animator;
    BOOST_DESCRIBE_CLASS(TaskNewItem, (Engine::Component), (), (),
                         (taskIcon, taskText, awardIcon, awardText, mask, highLightVfx, getBtn, goBtn, animator))

    int taskId = 0;
    static inline Engine::Tween claim;  // plays its joy; one at a time
};

}
