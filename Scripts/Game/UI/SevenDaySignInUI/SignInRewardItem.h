/*
 * Declares a card that shows a day through ShowDay and reports a tap through OnGetButtonClick,
 * leaving it to the listener to claim the gift.
 */
#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"
#include "Scripts/Game/Util/RewardStatus.h"

#include <vector>

namespace Engine {
class Button;
class Label;
}
namespace OrbFramework {
struct Article;
}

namespace Game {

class BaseItemUI;

// A day of the sign-in with its gift.
class SignInRewardItem : public Engine::Component {
public:
    // Carries no day: the listener has to know which card it was added to.
    Engine::Event<> OnGetButtonClick;
    // The first day is 1.
    void ShowDay(size_t day, RewardStatus status, const std::vector<OrbFramework::Article>& rewards);

    void OnCreated() override;

private:
    Engine::Ref<Engine::Label> dayText;
    // One slot for each article of the gift, filled in order.
    std::vector<Engine::Ref<BaseItemUI>> rewardList;
    Engine::Ref<Engine::Button> getBtn;
    Engine::Ref<Engine::SceneObject> lockIcon, mask;
    // May be unset, so it is tested before use.
    Engine::Maybe<Engine::SceneObject> sevenDayGiftVfx;  // on the last day
    BOOST_DESCRIBE_CLASS(SignInRewardItem, (Engine::Component), (), (),
                         (dayText, rewardList, getBtn, lockIcon, mask, sevenDayGiftVfx))
};

}
