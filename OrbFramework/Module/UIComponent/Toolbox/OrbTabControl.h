#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <boost/describe/enum.hpp>
#include <vector>

namespace Engine {
class Button;
class CanvasGroup;
class Image;
class Sprite;
}

namespace OrbFramework {

// A row of tabs with a page for each. The chosen tab differs by other objects, another sprite or another colour; pages
// change at once or fade.
//     tabs->Initialize(0, {1, 1, 1}, {.5f, .5f, .5f});      no tab is chosen before
class OrbTabControl : public Engine::Component {
public:
    enum class TabButtonSwitchType { ChangeSceneObject = 0, ChangeSprite = 1, ChangeColor = 2 };
    BOOST_DESCRIBE_NESTED_ENUM(TabButtonSwitchType, ChangeSceneObject, ChangeSprite, ChangeColor)
    enum class TabPageSwitchType { InstantVisible = 0, AlphaFade = 1 };
    BOOST_DESCRIBE_NESTED_ENUM(TabPageSwitchType, InstantVisible, AlphaFade)
    using Sprite = Engine::Ref<Engine::Sprite>;

    void OnCreated() override;

    // What tabs look like, the same for all or one by one, and the first that is chosen.
    void Initialize(int index, Sprite selected, Sprite unselected);
    void Initialize(int index, std::vector<Sprite> selected, std::vector<Sprite> unselected);
    void Initialize(int index, Engine::Color selected, Engine::Color unselected);

    int CurrentTabIndex() const { return currentTabIndex; }
    void SelectTab(int index);

private:
    bool IsComplete() const;
    bool IsMode(TabButtonSwitchType mode, const char* name) const;
    void ShowAll(int index);
    void ShowButton(size_t tab, bool isSelected);
    void ShowPage(size_t tab, bool isSelected, float seconds);

    TabButtonSwitchType buttonSwitchType = TabButtonSwitchType::ChangeSceneObject;
    TabPageSwitchType pageSwitchType = TabPageSwitchType::InstantVisible;
    std::vector<Engine::Ref<Engine::Button>> tabButtons;
    std::vector<Engine::Ref<Engine::Image>> tabButtonImages;
    std::vector<Engine::Ref<Engine::CanvasGroup>> tabPages;
    std::vector<Engine::Ref<Engine::SceneObject>> tabButtonSelectObjs, tabButtonUnselectObjs;
    std::vector<Sprite> tabSelectedSprites, tabUnselectedSprites;
    Engine::Color tabButtonSelectedColor, tabButtonUnselectedColor;
    float canvasGroupFadeSpeed = .2f;  // seconds
    BOOST_DESCRIBE_CLASS(OrbTabControl, (Engine::Component), (), (),
                         (buttonSwitchType, pageSwitchType, tabButtons, tabButtonImages, tabPages, tabButtonSelectObjs,
                          tabButtonUnselectObjs, tabSelectedSprites, tabUnselectedSprites, tabButtonSelectedColor,
                          tabButtonUnselectedColor, canvasGroupFadeSpeed))
    int currentTabIndex = -1;
};

}
