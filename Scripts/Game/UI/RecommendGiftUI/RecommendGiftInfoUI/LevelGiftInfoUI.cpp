/*
 * Fills a panel of many rewards and hides the lines of slots that would stay empty.
 */
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/LevelGiftInfoUI.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "Scripts/CommonComponent/BaseItemUI.h"

namespace Game {

REGISTER_COMPONENT(LevelGiftInfoUI)

void LevelGiftInfoUI::UpdateShow() {
    // Ten slots in two lines make five each. There must be at least one line, or this divides by
    // zero.
    const size_t slotsInLine = awardItems.size() / awardLines.size();
    titleText->SetText(gift->Title());
    BaseItemUI::ShowAll(awardItems, GiftData().giftReward);
    // With five slots in a line, five rewards light only the first line, as 5 > 5 fails; a sixth
    // brings in the second.
    for (size_t i = 0; i < awardLines.size(); i++)
        awardLines[i]->SetActive(GiftData().giftReward.size() > i * slotsInLine);
}

}
