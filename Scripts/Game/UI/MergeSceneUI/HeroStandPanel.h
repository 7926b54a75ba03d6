#pragma once

#include "Engine/Scene/Component.h"

#include <span>
#include <string>
#include <vector>

namespace Engine {
class Button;
class CanvasGroup;
}

namespace Game {

class BattleInMainMgr;
class HeroAttrInfoItem;
class HeroStand;

// The heroes of the line-up on their seats in the home scene. They teleport away when a chapter battle starts, and come
// back afterwards. The board lies inside it.
class HeroStandPanel : public Engine::Component {
public:
    void Show();
    void UpdateStandHero();
    // Every seated hero, one after another: "go" or "back".
    void RefreshHeroTransAnim(const std::string& animName);
    // The first one when no seat has this number.
    HeroStand& GetHeroStandItem(int seatId);

    void OnCreated() override;

private:
    // Those that the player may fill.
    std::span<const Engine::Ref<HeroStand>> OpenStands() const;
    void Play(HeroStand& stand);
    void HideFurniture();
    void ShowFurniture();
    // The button and the seats.
    std::vector<Engine::SceneObject*> Furniture() const;
    void JoinMainBattle(const HeroStand& stand);
    void Event_RestHeroHandler(int seatId);
    void Event_LaunchHeroHandler(int seatId);
    void Event_HeroLaunchCountChanged();
    void OnAttributeInfoBtnClick();
    void OnHideAttributeInfo();
    void OnRecruitPopBtnClick();
    void OnGiftBtnClick();

    std::vector<Engine::Ref<HeroStand>> heroStandItem;  // in the order of their seats
    Engine::Ref<Engine::SceneObject> attributeInfoPanel, attributeBg, attributeArrowImg, showPos;
    Engine::Ref<Engine::Button> attributeInfo, hideAttributeInfo, recruitPopBtn, giftBoxBtn;
    std::vector<Engine::Ref<HeroAttrInfoItem>> heroAttrInfoItem;
    Engine::Ref<Engine::CanvasGroup> taskPanel;  // with the guide's hand on it, which would lie over them
    Engine::Ref<BattleInMainMgr> mainBattle;
    BOOST_DESCRIBE_CLASS(HeroStandPanel, (Engine::Component), (), (),
                         (heroStandItem, attributeInfoPanel, attributeBg, attributeArrowImg, showPos, attributeInfo,
                          hideAttributeInfo, recruitPopBtn, giftBoxBtn, heroAttrInfoItem, taskPanel, mainBattle))

    static constexpr int curBattleType = 1;  // the line-up for chapters

    std::string AnimName;  // of the last teleports
};

}
