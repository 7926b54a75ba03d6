#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class InputField;
}

namespace Game {

// Where the player types a gift code: a part of the settings screen.
class ExchangeCodePanel : public OrbFramework::BindableScriptlet {
public:
    void OnCreated() override;

private:
    void OnConfirm();
    void OnExchanged();
    void Close();

    Engine::Ref<Engine::InputField> codeInput;
    Engine::Ref<Engine::Button> confirmBtn, cancelBtn, closeBtn;
    BOOST_DESCRIBE_CLASS(ExchangeCodePanel, (OrbFramework::BindableScriptlet), (), (),
                         (codeInput, confirmBtn, cancelBtn, closeBtn))
};

}
