/*
 * Holds references to the widgets of the task screen for its controller to fill and listen to; it
 * has no logic of its own.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Toggle;
}

namespace Game {

class StatusDotComponent;
class TaskNewAwardItem;

// The widgets of the task screen. Lists go by tab: main, day, week.
class TaskNewView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn;
    // Goes by the same index as redDots and emptyLists, so each of the three needs an entry for
    // every tab.
    std::vector<Engine::Ref<Engine::Toggle>> toggleList;
    std::vector<Engine::Ref<StatusDotComponent>> redDots;
    Engine::Ref<Engine::SceneObject> mainTaskPanel, dayTaskPanel, weekTaskPanel;
    Engine::Ref<Engine::SceneObject> mainTaskScrollViewContent, dayTaskScrollViewContent, weekTaskScrollViewContent;
    std::vector<Engine::Ref<Engine::SceneObject>> emptyLists;  // say that there is nothing
    // Only the day and the week have score chests, so the main tab has no such item.
    Engine::Ref<TaskNewAwardItem> dayTaskAward, weekTaskAward;
    BOOST_DESCRIBE_CLASS(TaskNewView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, toggleList, redDots, mainTaskPanel, dayTaskPanel, weekTaskPanel,
                          mainTaskScrollViewContent, dayTaskScrollViewContent, weekTaskScrollViewContent, emptyLists,
                          dayTaskAward, weekTaskAward),
                         (), ())
};

}
