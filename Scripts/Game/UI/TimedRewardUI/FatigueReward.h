#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}
namespace OrbFramework {
struct FixedTimeRewardTableData;
}

namespace Game {

enum class TimedRewardState;

// A gift of the hour: when it is there, and whether it still is.
class FatigueReward : public Engine::Component {
public:
    Engine::Event<> onTookButtonClick;  // only while it can be taken
    void SetData(const OrbFramework::FixedTimeRewardTableData& row, TimedRewardState state);

    void OnCreated() override;

private:
    Engine::Ref<Engine::Label> timeText, expiredText;
    Engine::Ref<Engine::SceneObject> availableImage, alreadyTookImage, lockImage;
    Engine::Ref<Engine::Image> boxImage;
    Engine::Ref<Engine::Button> tookButton;
    BOOST_DESCRIBE_CLASS(FatigueReward, (Engine::Component), (), (),
                         (timeText, expiredText, availableImage, alreadyTookImage, lockImage, boxImage, tookButton))
    bool _available = false;
};

}
