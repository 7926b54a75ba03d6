#pragma once

#include "Engine/Animation/Ease.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <unordered_map>
#include <vector>

namespace Engine {
class Button;
class CanvasGroup;
class Image;
class Label;
class SkeletonView;
}

namespace Game {

class BattleSceneObjectsCtrl;
class CastleInfoUI;
class HeroStandPanel;
class LevelSelectPanel;
class MoveingPartBg;
class RecoverFatigue;

// What belongs to the home scene alone: its picture, its bars and the buttons that lead everywhere. All of it makes way
// for a chapter's battle, and comes back afterwards.
class HomeSceneObjectsUICtrl : public Engine::Component {
public:
    // Each time the home screen is shown, and after a battle.
    void InitHomeObjects();
    // Starts a chapter battle, if the player can pay for it: otherwise false. Nothing happens while another one starts.
    bool Challenge(int levelId);
    // The battle is held or decided: home may soon be seen, perhaps with another town.
    void PrepareReturn();
    // The battle is over.
    void OnReturn();
    // Until all stands where it belongs.
    bool IsComingBack() const { return comingBack.IsPlaying(); }
    // The same, or all is leaving for a battle.
    bool IsOnTheWay() const;

    // What hands point at.
    Engine::Ref<Engine::Button> adventureButton, heroButton, heroRecruitmentButton, trainButton, fairShopButton;
    // Opens the list of levels and shows this one.
    void PointAtLevel(int levelId);

    void OnCreated() override;

private:
    void OnHeroButtonClick();
    void OnAdventureButtonClick();
    void OnLevelSelectButtonClick();
    void ShowLevels(bool isOpen);

    // All but the picture behind them: what floats before it, or hangs on the wall.
    std::vector<Engine::SceneObject*> Parts(bool isOnWall) const;
    void ClearView();
    void OpenStreet();
    void SlideOut(Engine::SceneObject& part, Engine::Vector2 way, float seconds, Engine::Ease ease);
    Engine::Vector2 NearestWayOut(const Engine::SceneObject& part) const;
    void SlideBack();
    void ShowHands(bool isShown);
    void ShowBattleSceneObjects();
    void StartBattle();
    void HideBattleSceneObjects();

    Engine::Ref<Engine::Button> activityButton, buildButton, strongButton, levelSelectButton, levelSelectShade, vipBtn,
        settingtBtn;
    Engine::Ref<Engine::Label> levelSelectButtonText;
    // The list's switch: a dark pill with an arrow, and with the list open its tab.
    Engine::Ref<Engine::Image> levelSelectPill, levelSelectTip;
    Engine::Ref<LevelSelectPanel> levelSelectPanel;
    Engine::Ref<Engine::SkeletonView> vsSkeletal;
    Engine::Ref<MoveingPartBg> movePart;
    Engine::Ref<CastleInfoUI> castleInfo;
    Engine::Ref<RecoverFatigue> recoverFatigue;
    Engine::Ref<HeroStandPanel> heroStandPanel;
    Engine::Ref<BattleSceneObjectsCtrl> battleSceneObjectsCtrl;
    Engine::Ref<Engine::CanvasGroup> touches;    // hears none while a battle starts
    Engine::Ref<Engine::SceneObject> hands;      // point at the home scene's parts
    Engine::Ref<Engine::CanvasGroup> taskPanel;  // with the guide's hand on it
    BOOST_DESCRIBE_CLASS(HomeSceneObjectsUICtrl, (Engine::Component),
                         (adventureButton, heroButton, heroRecruitmentButton, trainButton, fairShopButton), (),
                         (activityButton, buildButton, strongButton, levelSelectButton, levelSelectShade, vipBtn,
                          settingtBtn, levelSelectButtonText, levelSelectPill, levelSelectTip, levelSelectPanel,
                          vsSkeletal, movePart, castleInfo, recoverFatigue, heroStandPanel, battleSceneObjectsCtrl,
                          hands, taskPanel, touches))

    std::unordered_map<Engine::Ref<Engine::SceneObject>, Engine::Vector2> status;  // where what has slid away belongs
    Engine::Tween comingBack;
};

}
