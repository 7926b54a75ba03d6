#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Drawing/Sprite.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
class SkeletonView;
}
namespace OrbFramework {
class TwSlider;
}
namespace gameNetworkData {
class SecretRoomData;
}

namespace Game {

enum class SecretRoomDataStatus;

// A training room: locked with its price, waiting for a hero, with one at work, or with what the hero has made.
class PenetraliumItem : public Engine::Component {
public:
    Engine::Event<PenetraliumItem&> Event_OnPenetraliumClick;
    Engine::Event<PenetraliumItem&> Event_OnPenetraliumLockBtnClick;

    void SetPenetraliumItem(int newRoom);
    // After a change of the room.
    void SetStatus();
    int RoomId() const { return room; }
    SecretRoomDataStatus Status() const;

    void OnCreated() override;
    void OnStep() override;

private:
    const gameNetworkData::SecretRoomData& Data() const;
    void ShowPrice();
    void ShowProgress();
    void SetHeroAnimation();

    std::vector<Engine::Ref<Engine::Sprite>> placeSprites;  // by room
    Engine::Ref<Engine::Image> placeImg, rewardHeroIcon, lockBtnIcon;
    Engine::Ref<Engine::Label> titleTxt, puzzleTxt, timeTxt, unLockdeclare, lockBtnTxt;
    Engine::Ref<OrbFramework::TwSlider> puzzleProgress, timeProgress;
    Engine::Ref<Engine::SceneObject> plusImg, lockedImg, mask, rewards, unLockGroup, lockedGroup;
    Engine::Ref<Engine::Button> lockBtn, selfBtn;
    Engine::Ref<Engine::SkeletonView> heroAnim;
    BOOST_DESCRIBE_CLASS(PenetraliumItem, (Engine::Component), (), (),
                         (placeSprites, placeImg, rewardHeroIcon, lockBtnIcon, titleTxt, puzzleTxt, timeTxt,
                          unLockdeclare, lockBtnTxt, puzzleProgress, timeProgress, plusImg, lockedImg, mask, rewards,
                          unLockGroup, lockedGroup, lockBtn, selfBtn, heroAnim))
    int room = 0;
    int shownHero = 0;  // the figure that is loaded
    float time = 0;     // seconds since the countdown moved
};

}
