/*
 * Plays the click sound and then blocks the button for restSeconds, which OnStep counts down in
 * unscaled time until EndRest makes it interactable again.
 */
#include "OrbFramework/Module/UIComponent/ButtonSound.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(ButtonSound)

void ButtonSound::OnCreated() { Owner().Get<Button>()->Event_Clicked.Add(this, &ButtonSound::OnClick); }

// Drops what is left of an earlier rest, so the button is usable from the start.
void ButtonSound::OnEnabled() { EndRest(); }

void ButtonSound::EndRest() {
    rest = 0;
    Owner().Get<Button>()->SetInteractable(true);
}

void ButtonSound::OnStep() {
    if (rest <= 0) return;
    rest -= Time::UnscaledDelta();
    if (rest <= 0) EndRest();
}

void ButtonSound::OnClick() {
    SoundMgr::Instance().Play(SDEnum::sfx_ui_button);
    // With 0 the button must not be blocked: OnStep returns at once for a rest of 0 and would
    // never free it.
    if (restSeconds <= 0) return;
    Owner().Get<Button>()->SetInteractable(false);
    rest = restSeconds;
}

}
