#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Label;
}

namespace Game {

// The level of the castle, which is the player's, and what its wall bears.
class CastleInfoUI : public Engine::Component {
public:
    void UpdateCastleInfo();
    void OnCreated() override;

private:
    Engine::Ref<Engine::Label> castleLevelText, castleBloodText;
    BOOST_DESCRIBE_CLASS(CastleInfoUI, (Engine::Component), (), (), (castleLevelText, castleBloodText))
};

}
