#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
}

namespace Game {

// Lets a tap show where to get a currency.
class OnClickCurrency : public Engine::Component {
public:
    void OnCreated() override;

private:
    Engine::Ref<Engine::Button> selfBtn;
    int currencyID = 0;
    BOOST_DESCRIBE_CLASS(OnClickCurrency, (Engine::Component), (), (), (selfBtn, currencyID))
};

}
