#include "Scripts/Game/UI/CommonHintUI/HintButton.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"

namespace Game {

REGISTER_COMPONENT(HintButton)

void HintButton::OnCreated() { Owner().Get<Engine::Button>()->Event_Clicked.Add(this, &HintButton::OnClick); }

void HintButton::SetAnswer(HintAnswer newAnswer) {
    static constexpr std::string_view sprites[] = {"common_btn_green", "common_btn_yellow", "common_btn_red"};
    answer = std::move(newAnswer);
    CommonHintUICtrl::ShowText(label, answer.text);
    auto look = static_cast<size_t>(answer.look);
    if (look >= std::size(sprites)) return;
    Owner().Get<Engine::Image>()->SetSprite(SpriteAtlasMgr::LoadSprite(sprites[look], SpriteAtlasMgr::Common));
    label->SetColor({1, 1, 1, 1});
}

// From a copy: the action may give this button another answer.
void HintButton::OnClick() {
    HintAnswer given = answer;
    if (given.hidesDialog && hidesFirst) CommonHintUICtrl::Close();
    if (given.action) given.action();
    if (given.hidesDialog && !hidesFirst) CommonHintUICtrl::Close();
}

}
