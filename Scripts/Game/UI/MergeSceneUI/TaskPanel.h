#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class Animator;
class Button;
class Image;
class Label;
class ParticleSystem;
}

namespace Game {

class TaskRewardPop;

// The slip with the task of the moment, on the home screen and in a chapter's battle. A tap takes the reward of a
// completed task, or shows where the open one is done. Content/Views/Home/TaskPanel.json.
class TaskPanel : public Engine::Component {
public:
    // Each time the home screen is shown, and with each step of a task.
    void RefreshTaskShow();

    void OnCreated() override;

private:
    void OnTaskProgressUpdated();
    void OnTaskDescribeBtnClick();
    void OnTaskPopBtnClick();

    Engine::Ref<Engine::Label> taskDescribe, taskProgress, taskRewardCountText;
    Engine::Ref<Engine::Button> taskPopBtn, rewardPopBtn;
    Engine::Ref<Engine::Image> taskIcon;
    Engine::Ref<Engine::SceneObject> finishTaskVfx;
    Engine::Ref<Engine::Animator> taskProgressTextAnimator;
    Engine::Ref<Engine::ParticleSystem> taskProgressParticleSystem;
    Engine::Ref<TaskRewardPop> taskRewardPop;
    Engine::Color textNormalColor, textCompletedColor;
    bool onlyCompleted = false;  // there is no place for open tasks
    BOOST_DESCRIBE_CLASS(TaskPanel, (Engine::Component), (), (),
                         (taskDescribe, taskProgress, taskRewardCountText, taskPopBtn, rewardPopBtn, taskIcon,
                          finishTaskVfx, taskProgressTextAnimator, taskProgressParticleSystem, taskRewardPop,
                          textNormalColor, textCompletedColor, onlyCompleted))
};

}
