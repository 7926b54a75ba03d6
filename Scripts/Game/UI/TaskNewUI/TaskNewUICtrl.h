#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <memory>
#include <vector>

namespace OrbFramework {
template <class T>
class ScriptletPool;
}

namespace Game {

class TaskNewItem;
class TaskNewView;
enum class TaskNewType;

// The tasks that the server gives, in three tabs.
class TaskNewUICtrl : public OrbFramework::UIBase {
public:
    static void Show(int taskId);  // opens the tab with this task and marks it

    TaskNewUICtrl();
    ~TaskNewUICtrl() override;

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    // One for each tab.
    struct Tab {
        TaskNewType type;
        Engine::Ref<Engine::SceneObject> panel, content;
        std::vector<Engine::Ref<TaskNewItem>> rows;
    };

    void OpenTab(size_t index);
    void SetHighLightItemId(int taskId);
    void RefreshTaskList(TaskNewType type);
    void FitRows(Tab& tab, size_t count);
    void RefreshScore();

    Engine::Ref<TaskNewView> view;
    BOOST_DESCRIBE_CLASS(TaskNewUICtrl, (OrbFramework::UIBase), (), (), (view))

    std::unique_ptr<OrbFramework::ScriptletPool<TaskNewItem>> taskItemPool;
    std::vector<Tab> tabs;
    int highLightItemId = -1;
    int activeTab = -1;  // with the marked task
};

}
