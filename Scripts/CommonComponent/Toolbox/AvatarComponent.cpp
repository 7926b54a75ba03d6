/*
 * Keeps the player's card in step with the models. OnCreated subscribes to the changes and fills
 * the card once. Apart from the score, each change runs UpdateShow, which reads all the values
 * anew, so it does not matter which one changed or in what order the events come.
 */
#include "Scripts/CommonComponent/Toolbox/AvatarComponent.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/InputField.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;
using gameNetworkData::playerBattleScore;

namespace Game {

REGISTER_COMPONENT(AvatarComponent)

void AvatarComponent::OnCreated() {
    // The listener gets the new score with the call, so one label is written and the rest of the
    // card is left alone.
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(playerBattleScore, this,
                                                         [this](int64_t, int64_t score) { ShowBattleScore(score); });
    PlayerModel::OnAvatarChanged.Add(this, &AvatarComponent::UpdateShow);
    PlayerModel::OnLevelChanged.Add(this, &AvatarComponent::UpdateShow);
    PlayerModel::OnNickNameChanged.Add(this, &AvatarComponent::UpdateShow);
    PayMallModel::OnVipLevelChanged.Add(this, &AvatarComponent::UpdateShow);
    // The events tell only of later changes; without this call the card would wait for the first
    // one.
    UpdateShow();
}

void AvatarComponent::UpdateShow() {
    const auto& account = PlayerModel::AccountData();
    avatarIcon->SetSprite(SpriteAtlasMgr::GetPlayerHead(account.avatarid()));
    nameTxt->SetText(Engine::InputField::AsPlainText(account.nickname()));
    levelTxt->SetText(std::to_string(PlayerModel::Level()));
    TextExpansion::SetText(vipLevelTxt, Texts::vipLevel, PayMallModel::VipLevel());
    ShowBattleScore(PlayerModel::GetPlayerAttribute(playerBattleScore));
}

void AvatarComponent::ShowBattleScore(int64_t score) { battleScoreTxt->SetText(ComUtil::ConvertIntToString_K(score)); }

}
