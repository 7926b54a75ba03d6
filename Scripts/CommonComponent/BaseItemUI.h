#pragma once

#include "Engine/Scene/Component.h"
#include "Scripts/Game/Util/RewardStatus.h"

#include <cstdint>
#include <functional>
#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
}
namespace OrbFramework {
struct Article;
}

namespace Game {

enum class ItemState { StateNull = 0, StateReceived = 1, StateLocked = 2, StateMasked = 3, StateCanGet = 4 };

// A slot that shows an item with its amount, on nearly every screen. A tap opens what explains the item, unless the
// owner has given it something else to do. Build on Content/Views/Widgets/BaseItem.json.
class BaseItemUI : public Engine::Component {
public:
    using Action = std::function<void(BaseItemUI&)>;

    int itemId = 0;
    int quality = 0;
    ItemState itemState = ItemState::StateNull;
    Action Event_BaseItemClick;  // in place of what explains the item

    void SetCommonItemInfo_New(const OrbFramework::Article& article, ItemState state = ItemState::StateNull,
                               Action action = nullptr);
    // A reward to claim. What must be bought first is covered, unless another look is wanted.
    void SetRewardShow(const OrbFramework::Article& article, RewardStatus status,
                       ItemState unpurchased = ItemState::StateMasked);
    // One item in each slot; slots without one are hidden.
    static void ShowAll(const std::vector<Engine::Ref<BaseItemUI>>& slots,
                        const std::vector<OrbFramework::Article>& articles);
    // What lies over the item: a lock, a mark that it was taken, a glow.
    void SetMaskShow_new(ItemState state);

    void OnCreated() override;

private:
    void OnClick();

    Engine::Ref<Engine::Image> itemBg, itemIcon;
    Engine::Ref<Engine::Label> textItemCount;
    Engine::Ref<Engine::SceneObject> mask, maskGet, maskLock, imageLight;
    Engine::Ref<Engine::Button> thisBtn;
    BOOST_DESCRIBE_CLASS(BaseItemUI, (Engine::Component), (), (),
                         (itemBg, itemIcon, textItemCount, mask, maskGet, maskLock, imageLight, thisBtn))
};

}
