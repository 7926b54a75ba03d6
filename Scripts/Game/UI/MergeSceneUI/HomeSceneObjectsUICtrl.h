#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class Label;
class SkeletonView;
}

namespace Game {

class CastleInfoUI;
class MainExpBar;
class MoveingPartBg;
class RecoverFatigue;

// What belongs to the home scene alone: its picture, its bars and the buttons that lead everywhere.
class HomeSceneObjectsUICtrl : public Engine::Component {
public:
    // Each time the home screen is shown.
    void InitHomeObjects();
    // Starts a chapter battle.
    void Challenge(int levelId);

    // What the tutorial points at.
    Engine::Ref<Engine::Button> adventureButton, heroButton, heroRecruitmentButton;

    void OnCreated() override;

private:
    void OnHeroButtonClick();
    void OnAdventureButtonClick();

    Engine::Ref<Engine::Button> trainButton, fairShopButton, activityButton, buildButton, strongButton,
        levelSelectButton, vipBtn, settingtBtn;
    Engine::Ref<Engine::Label> levelSelectButtonText;
    Engine::Ref<Engine::SkeletonView> vsSkeletal;
    Engine::Ref<MoveingPartBg> movePart;
    Engine::Ref<CastleInfoUI> castleInfo;
    Engine::Ref<RecoverFatigue> recoverFatigue;
    BOOST_DESCRIBE_CLASS(HomeSceneObjectsUICtrl, (Engine::Component),
                         (adventureButton, heroButton, heroRecruitmentButton), (),
                         (trainButton, fairShopButton, activityButton, buildButton, strongButton, levelSelectButton,
                          vipBtn, settingtBtn, levelSelectButtonText, vsSkeletal, movePart, castleInfo, recoverFatigue))
};

}
