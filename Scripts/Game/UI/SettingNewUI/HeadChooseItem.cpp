/*
 * Shows one avatar of the list, marks it if the account uses it and reports a tap with its id.
 */
#include "Scripts/Game/UI/SettingNewUI/HeadChooseItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>

namespace Game {

REGISTER_COMPONENT(HeadChooseItem)

void HeadChooseItem::OnCreated() {
    // The id is read at the tap, so refilling the item needs no new subscription.
    btnSelect->Event_Clicked.Add(this, [this] { OnSelect.Raise(avatarId); });
}

void HeadChooseItem::InitItemInfo(int newAvatarId) {
    avatarId = newAvatarId;
    imageHead->SetSprite(SpriteAtlasMgr::GetPlayerHead(avatarId));
    selectedObject->SetActive(avatarId == PlayerModel::AccountData().avatarid());
}

}
