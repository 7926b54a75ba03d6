#pragma once

#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/Toolbox/EventSys.h"

#include <functional>
#include <string_view>

namespace EventSysExample {

// Shows how an EventSys is used: one button sends a message, another first destroys the object "EventSysExample", which
// hears it.
class ExampleMain : public Engine::Component {
public:
    static inline Orb_Event::EventSys events;

    void OnCreated() override;
    BOOST_DESCRIBE_CLASS(ExampleMain, (Engine::Component), (), (), ())

private:
    void AddButton(std::string_view text, std::function<void()> action);
};

}
