/*
 * Fills one row with the name of a bonus, its present size and its growth.
 */
#include "Scripts/Game/UI/BulletinUI/Toolbox/BonusTextItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"

namespace Game {

REGISTER_COMPONENT(BonusTextItem)

void BonusTextItem::SetItemInfo(int textId, int difference, int current) {
    OrbFramework::TextExpansion::SetText(bonusText, textId);
    // Only -1 hides a number; 0 still appears, as "0" here and as "+0" for the growth.
    currText->Owner().SetActive(current != -1);
    currText->SetText(std::to_string(current));
    nextText->Owner().SetActive(difference != -1);
    nextText->SetText("+" + std::to_string(difference));
}

}
