/*
 * Fills one row of a hero's list of level bonuses. SetEntry turns the row's index into a level,
 * styles the row as reached or not, and leaves the bonus text and the sect line to two helpers
 * that read the growth table at that level. ShowUnlocked is a separate call that plays a short
 * effect on the row.
 */
#include "Scripts/Game/UI/HeroUI/HeroEntryItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/ComText.h"
#include "Scripts/CommonComponent/ButtonLook.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"
#include "Scripts/Game/Util/RowOf.h"
#include "Scripts/Game/Util/ShownPercent.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroEntryItem)

void HeroEntryItem::SetEntry(int index, int heroLevel, int sect, bool isPreview) {
    // The index starts at 0, so row 0 stands for level 5 and row 3 for level 20.
    const int level = step * (index + 1);
    const bool isReached = heroLevel >= level;
    TextExpansion::SetText(ItemUnlockText, isPreview ? Texts::heroNeedsLevel : Texts::heroUnlockLevel);
    levelText->SetText(std::to_string(level));
    levelText->SetColor(isReached ? ButtonLook::ink : ButtonLook::white);
    levelText->SetOutline(ButtonLook::ink, isReached ? 0 : 3);
    entryBg->SetSprite(isReached ? entryBg_white : entryBg_Black);
    entryText->SetColor(ComText::HexToRgb(isReached ? "#9BDA22" : "#B7A193"));
    itemUnlockIcon->SetActive(isReached);
    itemLockIcon->SetActive(!isReached);
    ShowBonus(level);
    ShowSect(level, sect);
}

// Amounts from 1 up are written as they are, so 20 gives "+20"; anything below 1 is taken as a
// share and shown as a percentage. A negative percentage brings its own minus, so it gets no plus.
static std::string BonusText(const AttributeValue& bonus) {
    if (bonus.attribute >= 1) return Format("+{0}", bonus.attribute);
    const float percent = ShownPercent(EAttrType(bonus.id), bonus.attribute);
    return Format(percent < 0 ? "{0}%" : "+{0}%", percent);
}

void HeroEntryItem::ShowBonus(int level) {
    const auto& row = RowOf<HeroGrowUpTableData>(level);
    const std::string& describe = L10Mgr::GetText(row.upgradeDescribe);
    const AttributeValue bonus = row.upgradeAdditionValue.value_or(AttributeValue());
    // A bonus of 0 has no number worth showing, and the description stands alone.
    entryText->SetText(bonus.attribute == 0 ? describe : Format("{0} {1}", describe, BonusText(bonus)));
}

void HeroEntryItem::ShowSect(int level, int sect) {
    const bool isSectAddition = RowOf<HeroGrowUpTableData>(level).isSectAddition;
    typeText->Owner().SetActive(isSectAddition);
    typeImage->Owner().SetActive(isSectAddition);
    if (!isSectAddition) return;
    // The text ids of the sects follow one another: sect 2 has 120004002.
    TextExpansion::SetText(typeText, 120004000 + sect);
    typeImage->SetSprite(HeroLooks::SectIcon(sect));
}

void HeroEntryItem::ShowUnlocked() { HeroLooks::Flash(*unlockVfx, 3); }

}
