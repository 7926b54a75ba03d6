#pragma once

#include "Engine/Scene/Component.h"

#include <stop_token>

namespace EventSysExample {

enum class TestMsg { Test };

// Hears the example's messages and logs them, until it is destroyed.
class EventSysExample : public Engine::Component {
public:
    void OnCreated() override;
    void OnDestroyed() override { life.request_stop(); }
    BOOST_DESCRIBE_CLASS(EventSysExample, (Engine::Component), (), (), ())

private:
    std::stop_source life;
};

}
