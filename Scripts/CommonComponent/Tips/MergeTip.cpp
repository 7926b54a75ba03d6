#include "Scripts/CommonComponent/Tips/MergeTip.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"

namespace Game {

REGISTER_COMPONENT(MergeTip)

void MergeTip::Refresh(std::string_view content) { msgText->SetText(content); }

}
