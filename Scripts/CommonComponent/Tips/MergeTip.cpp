/*
 * Puts a line of text at a place: Show also brings the scale back to 1, while Refresh changes only
 * the words.
 */
#include "Scripts/CommonComponent/Tips/MergeTip.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"

namespace Game {

REGISTER_COMPONENT(MergeTip)

void MergeTip::Show(Engine::Vector2 place, std::string_view content) {
    GetTransform().SetLocalScale({1, 1, 1});
    GetTransform().SetPosition(place);
    Refresh(content);
}

void MergeTip::Refresh(std::string_view content) { msgText->SetText(content); }

}
