/*
 * Fills a dropdown from the hero table and lets one button obtain or raise the chosen hero. The
 * dropdown's index is the shared state: HeroId turns it into a table id, for the picture and the
 * button alike. OnCreated must therefore set the options before it calls ShowHero.
 */
#include "Scripts/Game/Debug/DebugUI_HeroMenus.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Dropdown.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(DebugUI_HeroMenus)

void DebugUI_HeroMenus::OnCreated() {
    std::vector<std::string> names;
    // The options keep the order of the table rows, because HeroId uses the chosen index as a row
    // index.
    for (const auto* row : TableDataMgr::GetAll<HeroTableData>()) names.push_back(row->name);
    dropDown->SetOptions(names);
    dropDown->Event_Changed.Add(this, &DebugUI_HeroMenus::ShowHero);
    button->Event_Clicked.Add(this, &DebugUI_HeroMenus::RaiseHero);
    ShowHero();
}

int DebugUI_HeroMenus::HeroId() const {
    return TableDataMgr::GetAll<HeroTableData>()[static_cast<size_t>(dropDown->Value())]->id;
}

void DebugUI_HeroMenus::ShowHero() { heroImage->SetSprite(SpriteAtlasMgr::GetHeroHead(HeroId())); }

// The next level is paid for as always, with what is given for it here.
void DebugUI_HeroMenus::RaiseHero() {
    if (!PlayerModel::IsLoggedIn()) return;
    const int id = HeroId();
    // A new hero gets a single piece and the method ends here, before any price is looked up.
    if (HeroModel::IsNewHero(id)) return HeroModel::UpdateGetHeroPieces({id, 1});
    auto& hero = HeroModel::GetHeroDataById(id);
    const auto* price = HeroModel::GetHeroGroupTableData(hero.lv());
    // No row for this level means no price, so nothing is given or raised.
    if (!price) return;
    // Granted before the upgrade, which needs it: at a cost of 20, 20 pieces are added before
    // UpgradeHero runs.
    HeroModel::UpdateHeroPieces(id, price->upgradePiecesCost);
    if (price->upgradeOtherCost)
        PlayerModel::ModifyPlayerAttribute(price->upgradeOtherCost->id, price->upgradeOtherCost->count);
    HeroModel::UpgradeHero(hero);
}

}
