#pragma once

#include "Engine/Device/NativeHost.h"
#include "Engine/Scene/Component.h"

namespace Game {

// Hears what the phone around the game has to say, on the scene object of this name, and passes it on.
class MWNativeCallKestrel : public Engine::Component, public Engine::NativeListener {
public:
    void OnNativeMessage(std::string_view method, const std::string& text) override;

private:
    BOOST_DESCRIBE_CLASS(MWNativeCallKestrel, (Engine::Component), (), (), ())
};

}
