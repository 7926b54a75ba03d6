#pragma once

#include "Engine/Widgets/Button.h"

namespace OrbFramework {

enum class ResetType { Manually = 0, Auto = 1 };
BOOST_DESCRIBE_ENUM(ResetType, Manually, Auto)

// A button that takes one click and then none, until somebody allows the next or, with Auto, some time has passed.
class SButton : public Engine::Button {
public:
    Engine::Event<SButton&> OnClickableChanged;
    void ResetClickable() { SetClickable(true); }
    void OnStep() override;

protected:
    void OnPointerClick(Engine::PointerEvent& event) override;

private:
    void SetClickable(bool value);

    ResetType resetType = ResetType::Manually;
    float autoResetTime = 1;  // seconds of the player's time
    BOOST_DESCRIBE_CLASS(SButton, (Engine::Button), (), (), (resetType, autoResetTime))
    bool clickable = true;
    float autoResetTimer = 0;
};

}
