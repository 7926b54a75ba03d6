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
    constexpr Engine::Color white, ink{.114f, .133f, .22f};
    static constexpr struct {
        std::string_view sprite;
        Engine::Color words;
    } looks[] = {{"common_btn_green", white}, {"common_btn_yellow", ink}, {"common_btn_red", white}};
    answer = std::move(newAnswer);
    CommonHintUICtrl::ShowText(label, answer.text);
    const auto look = static_cast<size_t>(answer.look);
    if (look >= std::size(looks)) return;
    Owner().Get<Engine::Image>()->SetSprite(SpriteAtlasMgr::LoadSprite(looks[look].sprite, SpriteAtlasMgr::Common));
    label->SetColor(looks[look].words);
}

// From a copy: the action may give this button another answer.
void HintButton::OnClick() {
    HintAnswer given = answer;
    if (given.hidesDialog && hidesFirst) CommonHintUICtrl::Close();
    if (given.action) given.action();
    if (given.hidesDialog && !hidesFirst) CommonHintUICtrl::Close();
}

}
