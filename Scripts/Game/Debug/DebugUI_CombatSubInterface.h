#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class InputField;
}

namespace Game {

// The developers' page for battles: sends one more monster, and lets the heroes grow.
class DebugUI_CombatSubInterface : public Engine::Component {
public:
    void OnCreated() override;

private:
    void SendMonster();
    void GivePieces();

    Engine::Ref<Engine::InputField> generateMonsterInputField, heroPieceInputField;  // its id; how many each hero gets
    Engine::Ref<Engine::Button> ensureGenerateMonsterButton, heroPieceButton;
    BOOST_DESCRIBE_CLASS(DebugUI_CombatSubInterface, (Engine::Component), (), (),
                         (generateMonsterInputField, heroPieceInputField, ensureGenerateMonsterButton, heroPieceButton))
};

}
