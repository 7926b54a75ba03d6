/*
 * Wires one debug button so that a click completes the task that is active then, unless there is
 * none or it is already completed.
 */
#include "Scripts/Game/Debug/DebugUI_ChapterSubInterface.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Scripts/Game/Task/TaskModel.h"

namespace Game {

REGISTER_COMPONENT(DebugUI_ChapterSubInterface)

void DebugUI_ChapterSubInterface::OnCreated() {
    taskUpdateButton->Event_Clicked.Add(this, [] {
        if (const auto task = TaskModel::ActiveTask; task && !task->IsCompleted()) TaskModel::Complete(task);
    });
}

}
