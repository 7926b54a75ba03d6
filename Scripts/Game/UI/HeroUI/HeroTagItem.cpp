/*
 * Shows a hero's tags as small labels, each with a background and a text colour chosen by the
 * tag's number. ShowAll hands the tags out to a fixed list of items in order and has SetTag fill
 * each item in use.
 */
#include "Scripts/Game/UI/HeroUI/HeroTagItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/ComText.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroTagItem)

// From tag 1 on.
static constexpr std::string_view colors[] = {"#F2EDE1", "#F2EDE1", "#710F1F", "#634212", "#301B7D",
                                              "#60156D", "#835C19", "#558517", "#106E68"};

void HeroTagItem::SetTag(int tag, int textId) {
    itemBg->SetSprite(SpriteAtlasMgr::LoadSprite(Format("HeroTag_{0}", tag), SpriteAtlasMgr::HeroChoose));
    TextExpansion::SetText(itemText, textId);
    // Tag 3 takes the colour at index 2. A number outside 1 to 9 makes the text fully transparent
    // instead of reading past the table.
    const bool isKnown = tag >= 1 && tag <= std::ssize(colors);
    itemText->SetColor(isKnown ? ComText::HexToRgb(colors[tag - 1]) : Engine::Color{0, 0, 0, 0});
}

void HeroTagItem::ShowAll(const std::vector<Engine::Ref<HeroTagItem>>& items, const HeroTableData& hero) {
    for (size_t i = 0; i < items.size(); i++) {
        // Tags beyond the number of items are left out.
        const bool hasTag = i < hero.heroTags.size();
        items[i]->Owner().SetActive(hasTag);
        // tagText runs parallel to heroTags and needs an entry for each tag shown.
        if (hasTag) items[i]->SetTag(hero.heroTags[i], hero.tagText.at(i));
    }
}

}
