/*
 * Sizes a strip to the number of rewards, fills its item slots, spreads them evenly around the
 * middle and moves the strip to the chest it belongs to.
 */
#include "Scripts/Game/UI/TaskNewUI/Toolbox/RewardShowPanel.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/CommonComponent/BaseItemUI.h"

namespace Game {

REGISTER_COMPONENT(RewardShowPanel)

void RewardShowPanel::SetRewardShowPanel(const std::vector<OrbFramework::Article>& articles, int baseItemSize,
                                         int index) {
    constexpr int gap = 10, height = 109;
    const int count = static_cast<int>(articles.size());
    // A gap after each slot and one more in front: two slots of 85 make 2 * 95 + 10 = 200.
    background->transform.SetSize({static_cast<float>(count * (baseItemSize + gap) + gap), height});
    BaseItemUI::ShowAll(baseItem, articles);
    SetItemPos(articles.size());
    // Each place is 87 further right: index 0 gives -115, 1 gives -28, 2 gives 59.
    GetTransform().SetLocalPosition({static_cast<float>(index * 87 - 115), 368});
}

void RewardShowPanel::SetItemPos(size_t length) {
    static const std::vector<Engine::Vector2> places[] = {
        {{0, -50}}, {{-47.5f, -50}, {47.5f, -50}}, {{-95, -50}, {0, -50}, {95, -50}}};
    // A length of 0 would wrap around in length - 1, and there are no places for more than three.
    if (length < 1 || length > std::size(places)) return;
    for (size_t i = 0; i < length; i++) baseItem.at(i)->GetTransform().SetAnchoredPosition(places[length - 1][i]);
}

}
