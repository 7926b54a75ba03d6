/*
 * Shows queued messages one at a time. Update calls the front message whenever its dialog isn't
 * seen, and a message leaves the queue only through Answer or Clear.
 */
#include "OrbFramework/Module/UIComponent/MessageQueue.h"

#include "OrbFramework/Module/UIMgr/UIMgr.h"

namespace OrbFramework {

UIBase* MessageQueue::Add(Message message, MessageTurn turn) {
    const bool isFirst = messages.empty();
    // Next goes behind the front message, whose turn has already come: X added to A, B, C gives A,
    // X, B, C.
    messages.insert(turn == MessageTurn::Next && !isFirst ? messages.begin() + 1 : messages.end(), std::move(message));
    Update();
    return isFirst ? shown.Get() : nullptr;
}

void MessageQueue::Answer(UIBase& dialog, std::function<void()> action) {
    // A dialog that doesn't belong to the front message is only hidden, and the queue stays as it
    // is.
    if (shown == &dialog) {
        messages.pop_front();
        shown = nullptr;
    }
    dialog.HideThen(std::move(action));
}

void MessageQueue::Update() {
    if (!messages.empty() && !IsSeen()) shown = messages.front()();
}

void MessageQueue::Clear() {
    messages.clear();
    shown = nullptr;
}

// Dialogs may lie above it, since they are closed again; screens may not.
bool MessageQueue::IsSeen() {
    if (!shown || !UIMgr::IsOpen(shown->Name())) return false;
    for (const UIBase* above = shown->NextUI(); above; above = above->NextUI())
        if (!UIMgr::IsDialog(*above)) return false;
    return true;
}

}
