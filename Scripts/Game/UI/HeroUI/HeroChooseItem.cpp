/*
 * Draws one hero's entry in a scrolling list from its data and its table row.
 * SetHeroChooseItemInfo can be called again with another hero, so each call sets every part anew,
 * switching off what doesn't apply. It keeps just the template id and the battle type, which the
 * tap and the seat check need later.
 */
#include "Scripts/Game/UI/HeroUI/HeroChooseItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "Scripts/CommonComponent/StatusDotComponent.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/UI/HeroUI/HeroInfoUICtrl.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/RowOf.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroChooseItem)

void HeroChooseItem::OnCreated() {
    // The hero is looked up at the moment of the tap, so the info screen gets the one this entry
    // shows now, even after the entry has been filled again.
    thisBtn->Event_Clicked.Add(this,
                               [this] { HeroInfoUICtrl::Show(HeroModel::GetHeroDataById(templateId), curBattleType); });
}

void HeroChooseItem::SetHeroChooseItemInfo(const HeroData& hero, int battleType) {
    templateId = hero.templateid();
    curBattleType = battleType;
    const HeroTableData& row = RowOf<HeroTableData>(templateId);
    qualityImg->SetSprite(SpriteAtlasMgr::GetQualityBgNameByQuality(row.quality));
    heroTypeImg->SetSprite(HeroLooks::SectIcon(row.sect));
    // Quality 5 glows orange and 4 purple; a hero not owned has no glow, whatever its quality.
    orangeVFX->SetActive(HeroModel::IsOwned(hero) && row.quality == 5);
    purpleVFX->SetActive(HeroModel::IsOwned(hero) && row.quality == 4);
    heroPowerText->SetText(ComUtil::ConvertIntToString_K(hero.battlescore()));
    ImageExpand::SetSpriteWithSize(*heroHandImg, SpriteAtlasMgr::GetHeroHead(templateId), {89, 89});
    SetMaskShow(hero);
    SetLevelShow(hero);
    redDot->CallbackHandler(HeroModel::GetHeroUpgradable(hero));
}

// Dark over a hero that the player hasn't; a check on one who sits.
void HeroChooseItem::SetMaskShow(const HeroData& hero) {
    // Seat 0 means that the hero sits nowhere in this battle type's line-up.
    const bool isSeated = HeroModel::IsOwned(hero) && HeroModel::SeatOf(hero, curBattleType) != 0;
    // Three cases: for a hero not owned, the object and its image are on; for a seated one, the
    // object is on but the image off, with the check shown; for one owned but not seated, all are
    // off.
    mask->Owner().SetActive(!HeroModel::IsOwned(hero) || isSeated);
    mask->SetEnabled(!HeroModel::IsOwned(hero));
    checkIcon->Owner().SetActive(isSeated);
}

void HeroChooseItem::SetLevelShow(const HeroData& hero) {
    auto sprite = [](const char* name) { return SpriteAtlasMgr::LoadSprite(name, SpriteAtlasMgr::HeroChoose); };
    const auto pieces = HeroLooks::PiecesOf(hero);
    heroLevelText->SetText(std::to_string(hero.lv()));
    heroDebrisText->SetText(pieces.text);
    // Set at once, since the entry may have shown another hero before and the bar would otherwise
    // slide from that one's value.
    heroLevelSlider->SetValueWithOutAnimation(pieces.share);
    // Both sprites hang on the same flag, so the level's background and the bar change together
    // once there are enough pieces.
    heroLevelBg->SetSprite(sprite(pieces.isEnough ? "HeroChoose_bg_levelGreen" : "HeroChoose_bg_levelBlue"));
    heroLevelSliderFront->SetSprite(sprite(pieces.isEnough ? "HeroInfo_slider_front1" : "HeroInfo_slider_front2"));
}

}
