/*
 * Writes the player's level and the wall's health from that level's table row into two labels.
 * OnCreated hooks the refresh to level changes, and the refresh is public for others to call.
 */
#include "Scripts/Game/UI/MergeSceneUI/CastleInfoUI.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/ComUtil.h"

namespace Game {

REGISTER_COMPONENT(CastleInfoUI)

void CastleInfoUI::OnCreated() { PlayerModel::OnLevelChanged.Add(this, &CastleInfoUI::UpdateCastleInfo); }

void CastleInfoUI::UpdateCastleInfo() {
    int level = PlayerModel::Level();
    const auto* row = OrbFramework::TableDataMgr::GetSingle<OrbFramework::RoleLevelTableData>(level);
    // Checked before either label is written, so a level without a row leaves both as they were.
    if (!row) return;
    OrbFramework::TextExpansion::SetText(castleLevelText, OrbFramework::Texts::castleLevel, level);
    castleBloodText->SetText(ComUtil::ConvertIntToString_K(row->wallBlood));
}

}
