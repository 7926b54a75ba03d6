/*
 * Fills a button in the choice of a server and reports taps on it. It looks chosen when the
 * selection passed in equals its own index, which SetServerAreaInfo sets for an area.
 */
#include "Scripts/Game/UI/LaunchUI/ButtonChooseItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

using OrbFramework::TextExpansion;
using OrbFramework::Texts;

namespace Game {

REGISTER_COMPONENT(ButtonChooseItem)

void ButtonChooseItem::OnCreated() {
    // Hands over the item itself, so that one listener can tell the buttons apart by Type and
    // AreaIndex.
    button->Event_Clicked.Add(this, [this] { Event_ClickButton.Raise(*this); });
}

void ButtonChooseItem::SetNormalButtonInfo(int textId, int select) {
    TextExpansion::SetText(textBtnName, textId);
    SetBtnSprite(select);
}

void ButtonChooseItem::SetServerAreaInfo(int areaIndex) {
    // Must be stored before SetBtnSprite compares against it. The sprite is not touched here, so
    // the caller sets it afterwards.
    index = areaIndex;
    TextExpansion::SetText(textBtnName, Texts::serverArea, index);
}

void ButtonChooseItem::SetBtnSprite(int select) {
    imgButton->SetSprite(
        SpriteAtlasMgr::LoadSprite(select == index ? "Login_areaSelect" : "Login_areaUnSelect", "Login"));
}

}
