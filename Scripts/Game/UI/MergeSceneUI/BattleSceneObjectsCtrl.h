#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}
namespace OrbFramework {
class TwSlider;
}

namespace Game {

class MonsterWaveMgr;
class TaskPanel;

// What a chapter's battle shows over the field: chapter and time, waves and the next card, the task of the moment, the
// wall's life, pause and speed. The home scene slides its two halves in and out.
class BattleSceneObjectsCtrl : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> movePartTop, movePartDown;

    // Once the battle runs.
    // What is known before the battle begins: it slides in with it.
    void ShowBeginning();
    void StartToBattle();

    void OnCreated() override;
    void OnStep() override;

private:
    void ShowSpeed();
    void SpeedpButtonHandler();
    void OnPauseButtonHandler();
    void UpdateWaveInfo(int wave);
    void UpdateTimerText();
    void Event_ProgressChange(int gathered, int needed);
    void Event_OnHealthChange(float hp, float maxHp);

    Engine::Ref<Engine::Button> pauseButton, speedUpButton;
    Engine::Ref<Engine::Image> speedUpImage;
    Engine::Ref<Engine::SceneObject> speedParcitle;
    Engine::Ref<OrbFramework::TwSlider> wallHpBar, waveBar;
    Engine::Ref<Engine::Label> wallHpText, waveText, levelText, timeText;
    Engine::Ref<TaskPanel> battleTask;
    BOOST_DESCRIBE_CLASS(BattleSceneObjectsCtrl, (Engine::Component), (movePartTop, movePartDown), (),
                         (pauseButton, speedUpButton, speedUpImage, speedParcitle, wallHpBar, waveBar, wallHpText,
                          waveText, levelText, timeText, battleTask))

    MonsterWaveMgr* waveInfo = nullptr;  // of the battle started last
    int shownSecond = 0;
    float shownSpeed = 1;
};

}
