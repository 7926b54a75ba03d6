#include "Scripts/Game/UI/LaunchUI/ButtonChooseItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

namespace Game {

REGISTER_COMPONENT(ButtonChooseItem)

void ButtonChooseItem::OnCreated() {
    button->Event_Clicked.Add(this, [this] { Event_ClickButton.Raise(*this); });
}

void ButtonChooseItem::SetNormalButtonInfo(std::string_view name, int select) {
    textBtnName->SetText(name);
    SetBtnSprite(select);
}

void ButtonChooseItem::SetServerAreaInfo(int areaIndex) {
    index = areaIndex;
    textBtnName->SetText(OrbFramework::Format("{0}区", index));
}

void ButtonChooseItem::SetBtnSprite(int select) {
    imgButton->SetSprite(
        SpriteAtlasMgr::LoadSprite(select == index ? "Login_areaSelect" : "Login_areaUnSelect", "Login"));
}

}
