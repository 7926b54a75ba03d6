#pragma once

#include "Engine/Scene/Component.h"

#include <cstdint>

namespace Engine {
class Image;
class Label;
}

namespace Game {

// The player's card: portrait, name, level, VIP level and battle score, always up to date.
class AvatarComponent : public Engine::Component {
public:
    void OnCreated() override;
    void UpdateShow();

private:
    void ShowBattleScore(int64_t score);

    Engine::Ref<Engine::Image> avatarIcon;
    Engine::Ref<Engine::Label> levelTxt, nameTxt, vipLevelTxt, battleScoreTxt;
    BOOST_DESCRIBE_CLASS(AvatarComponent, (Engine::Component), (), (),
                         (avatarIcon, levelTxt, nameTxt, vipLevelTxt, battleScoreTxt))
};

}
