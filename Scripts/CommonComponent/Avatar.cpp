/*
 * Sets the portrait whenever the component is enabled, and again on OnAvatarChanged, which
 * OnCreated binds to the same OnEnabled.
 */
#include "Scripts/CommonComponent/Avatar.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>

namespace Game {

REGISTER_COMPONENT(Avatar)

void Avatar::OnCreated() { PlayerModel::OnAvatarChanged.Add(this, &Avatar::OnEnabled); }

void Avatar::OnEnabled() {
    Owner().Get<Engine::Image>()->SetSprite(SpriteAtlasMgr::GetPlayerHead(PlayerModel::AccountData().avatarid()));
}

}
