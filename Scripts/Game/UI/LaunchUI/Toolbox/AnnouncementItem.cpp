/*
 * Draws one announcement row and passes its clicks on together with the row. The row doesn't
 * remember whether it is selected; it compares its own index with the selected one at each
 * refresh.
 */
#include "Scripts/Game/UI/LaunchUI/Toolbox/AnnouncementItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Util/ColorUtil.h"

using OrbFramework::ColorUtil;

namespace Game {

REGISTER_COMPONENT(AnnouncementItem)

void AnnouncementItem::OnCreated() {
    button->Event_Clicked.Add(this, [this] { Event_OnItemClick.Raise(*this); });
}

void AnnouncementItem::Refresh(int selectedIndex, std::string_view text) {
    bool isSelected = selectedIndex == Index();
    content->SetText(text);
    // Blue tones mark the selected row, brown ones the others.
    content->SetColor(ColorUtil::ParseHexString(isSelected ? "567B92" : "835C2F"));
    background->SetColor(ColorUtil::ParseHexString(isSelected ? "DDEBED" : "F0E2CD"));
}

}
