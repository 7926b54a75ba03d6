#pragma once

#include "Engine/Scene/Component.h"
#include "Scripts/Game/Util/RewardStatus.h"

#include <vector>

namespace Engine {
class Button;
class Label;
}
namespace OrbFramework {
struct PurchaseGiftTableData;
}

namespace Game {

class BaseItemUI;

// What a first top-up brings on one day. When it can be taken, the whole row is the button.
class PurchaseGiftItem : public Engine::Component {
public:
    void OnCreated() override;
    void SetFirstTopUpItemShow(const OrbFramework::PurchaseGiftTableData& row, RewardStatus status);

private:
    Engine::Ref<Engine::Label> titleText;
    Engine::Ref<Engine::SceneObject> notActivatedText, mask;
    Engine::Ref<Engine::Button> getButton;
    std::vector<Engine::Ref<BaseItemUI>> rewardItem;
    BOOST_DESCRIBE_CLASS(PurchaseGiftItem, (Engine::Component), (), (),
                         (titleText, notActivatedText, mask, getButton, rewardItem))
    int giftId = 0;
};

}
