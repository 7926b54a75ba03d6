/*
 * Shows experience as the part gained within the present level, not as the player's total. Each
 * change of experience or level recalculates everything from PlayerModel, so the bar keeps no
 * count of its own.
 */
#include "Scripts/Game/UI/MergeSceneUI/MainExpBar.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/CommonComponent/AnimMgr/RewardTargets.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/RowOf.h"

#include <gameNetworkData.pb.h>

namespace Game {

REGISTER_COMPONENT(MainExpBar)

void MainExpBar::OnCreated() {
    RewardTargets::Set(gameNetworkData::Experience, slider->Owner());
    RecalculatePercentages(false);
    // The values handed over are ignored, since the recalculation reads the total itself.
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::Experience, this,
                                                         [this](int64_t, int64_t) { RecalculatePercentages(true); });
    // A new level begins its share anew, so the bar is set at once instead of running backwards.
    PlayerModel::OnLevelChanged.Add(this, [this](int, int) { RecalculatePercentages(false); });
}

void MainExpBar::RecalculatePercentages(bool animated) {
    int level = PlayerModel::Level();
    int64_t needed = RowOf<OrbFramework::RoleLevelTableData>(level).needExp;
    // On the highest level experience goes on growing, the bar stays full.
    int64_t gained = std::min(needed, PlayerModel::GetPlayerAttribute(gameNetworkData::Experience) -
                                          PlayerModel::GetExperienceForLevel(level));
    // With 620 experience, a level that begins at 500 and needs 200, gained is 120: the text is
    // "120/200" and the share 0.6. With 900 it is cut to 200, and the text for the highest level
    // appears.
    if (gained == needed)
        OrbFramework::TextExpansion::SetText(expText, OrbFramework::Texts::maxLevel);
    else
        expText->SetText(OrbFramework::Format("{0}/{1}", gained, needed));
    // Both are cast before dividing, as whole numbers would give 0 for every share below 1.
    float share = static_cast<float>(gained) / static_cast<float>(needed);
    animated ? slider->SetValue(share) : slider->SetValueWithOutAnimation(share);
}

}
