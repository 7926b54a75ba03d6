/*
 * Declares the score bar with its chests. It is filled from outside and reports clicks on locked
 * chests through a static event, so that a listener needs no reference to an instance.
 */
#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Animator;
class Button;
class Image;
class Label;
}
namespace OrbFramework {
class TwSlider;
}

namespace Game {

enum class TaskNewAwardState;
enum class TaskNewType;

// The score of a day or a week, with the chests along its way. Content/Views/Task/TaskNewAwardItem.json.
class TaskNewAwardItem : public Engine::Component {
public:
    static inline Engine::Event<int, int> Event_LockedRewardClick;  // the chest, and its place along the way

    // Has to be called again after the score or an award changes, as the item doesn't listen to
    // the model itself.
    void SetTaskAwardItemShow(TaskNewType type);

    void OnCreated() override;

private:
    void SetBoxShow();
    void SetBoxImageShow(size_t index, TaskNewAwardState state);
    void OnBoxBtnClick(size_t index);

    Engine::Ref<OrbFramework::TwSlider> taskSlider;
    Engine::Ref<Engine::Label> allScoreText;
    // These five lists run in parallel: index i in each belongs to award i. Loops follow the
    // length of this one, so the others need at least as many entries.
    std::vector<Engine::Ref<Engine::Button>> boxBtnList;
    std::vector<Engine::Ref<Engine::Image>> boxMaskList;
    std::vector<Engine::Ref<Engine::Label>> scoreList;
    std::vector<Engine::Ref<Engine::Animator>> boxBtnAnimatorList;
    std::vector<Engine::Ref<Engine::SceneObject>> boxBtnCanGetVfxList;
    BOOST_DESCRIBE_CLASS(TaskNewAwardItem, (Engine::Component), (), (),
                         (taskSlider, allScoreText, boxBtnList, boxMaskList, scoreList, boxBtnAnimatorList,
                          boxBtnCanGetVfxList))

    TaskNewType taskType{};
};

}
