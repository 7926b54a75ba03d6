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
    void ShowDaysLeft(int days);

    Engine::Ref<Engine::Label> titleText, notActivatedText;
    Engine::Ref<Engine::SceneObject> mask;
    Engine::Ref<Engine::Button> getButton;
    std::vector<Engine::Ref<BaseItemUI>> rewardItem;
    BOOST_DESCRIBE_CLASS(PurchaseGiftItem, (Engine::Component), (), (),
                         (titleText, notActivatedText, mask, getButton, rewardItem))
    int giftId = 0;
};

}
