#pragma once

#include "Engine/Core/Ref.h"

#include <deque>
#include <functional>

namespace OrbFramework {

class UIBase;

// When a message comes that can't be shown at once.
enum class MessageTurn { Last, Next };

// The messages that the player has to answer, one after the other. Each stays until one of its buttons is pressed: when
// a change of scene hides or covers it, it comes again.
class MessageQueue {
public:
    // Shows the message's dialog, filled, as often as it is called.
    using Message = std::function<UIBase*()>;

    // The dialog; none while the message waits.
    static UIBase* Add(Message message, MessageTurn turn = MessageTurn::Last);
    // For the dialogs' buttons: hides the dialog, then runs the action, if any.
    static void Answer(UIBase& dialog, std::function<void()> action);
    // Each frame.
    static void Update();
    // Nobody is left to answer them.
    static void Clear();

private:
    static bool IsSeen();

    static inline std::deque<Message> messages;
    static inline Engine::Ref<UIBase> shown;  // the dialog of the first one
};

}
