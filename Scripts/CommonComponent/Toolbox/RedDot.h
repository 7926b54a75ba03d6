#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <initializer_list>
#include <vector>

namespace Engine {
class Image;
class Label;
}

namespace Game {

// A badge that asks its counters anew whenever one of its triggers fires, and shows their sum.
//     redDot->RegisterCalculator({&TaskModel::FinishedCount, &MailModel::UnreadCount});
//     redDot->RegisterTrigger(TaskModel::Event_TaskFinished);
class RedDot : public Engine::Component {
public:
    using Calculator = int (*)();

    void RegisterCalculator(std::initializer_list<Calculator> calculators);
    void CancellationCalculater(std::initializer_list<Calculator> calculators);
    template <class... Args>
    void RegisterTrigger(Engine::Event<Args...>& trigger) {
        trigger.Add(this, &RedDot::RefreshContent);
    }
    void RegisterShowText(bool enabled);
    void RefreshContent();

private:
    Engine::Ref<Engine::Image> backgroud;
    Engine::Ref<Engine::Label> content;
    BOOST_DESCRIBE_CLASS(RedDot, (Engine::Component), (), (), (backgroud, content))
    std::vector<Calculator> calculateFunc;
};

}
