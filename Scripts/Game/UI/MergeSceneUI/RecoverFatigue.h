#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Label;
}

namespace Game {

class CurrencyItemUICtrl;

// The stamina bar: how much of the limit there is, and when the next point comes.
class RecoverFatigue : public Engine::Component {
public:
    void UpdateText();
    void OnStart() override;
    void OnStep() override;

private:
    void OnChange();
    void UpdateCountText();

    Engine::Ref<Engine::Label> recoverText;
    Engine::Ref<CurrencyItemUICtrl> currency110;
    BOOST_DESCRIBE_CLASS(RecoverFatigue, (Engine::Component), (), (), (recoverText, currency110))

    float time = 0;
};

}
