#include "OrbFramework/Module/Toolbox/EventSysExample.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/Toolbox/ExampleMain.h"
#include "OrbFramework/Util/Debug.h"

namespace EventSysExample {

REGISTER_COMPONENT(EventSysExample)

void EventSysExample::OnCreated() {
    auto log = [](const Orb_Event::EventSys::Tuple& tuple) {
        const auto& data = std::any_cast<const std::string&>(tuple.at(0));
        OrbFramework::Debug::Log("EventSysExample收到的参数:(" + data + ")");
    };
    ExampleMain::events.RegisterHandler(
        TestMsg::Test, std::make_shared<Orb_Event::EventSys::Handler::element_type>(log), life.get_token());
}

}
