#include "OrbFramework/Module/UIComponent/ButtonSound.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"

using namespace Engine;

namespace OrbFramework {

constexpr float restSeconds = .5f;

void ButtonSound::OnCreated() { Owner().Get<Button>()->Event_Clicked.Add(this, &ButtonSound::OnClick); }

void ButtonSound::OnEnabled() { Owner().Get<Button>()->SetInteractable(true); }

void ButtonSound::OnClick() {
    SoundMgr::Instance().Play(SDEnum::sfx_ui_button);
    Ref<Button> button = Owner().Get<Button>();
    button->SetInteractable(false);
    Delay(restSeconds, &Owner()).SetUnscaled().OnComplete([button] { button->SetInteractable(true); });
}

REGISTER_COMPONENT(ButtonSound)

}
