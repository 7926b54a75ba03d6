/*
 * Switches a row of tab buttons and their pages together, matching them by index across parallel
 * lists. A click goes through SelectTab, which changes just the tab that is left and the one that
 * is entered, while the Initialize overloads end in ShowAll, which sets every tab. currentTabIndex
 * tells SelectTab which tab to switch off. With ChangeSprite, the sprite lists need an entry for
 * each tab before one is chosen, because ShowButton reads them with at(), which throws beyond the
 * end.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/OrbTabControl.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/Format.h"

namespace OrbFramework {

REGISTER_COMPONENT(OrbTabControl)

static const Debug debug("OrbFramework/Module/UIComponent/OrbTabControl");

void OrbTabControl::OnCreated() {
    // When the lists don't match, no button is connected, so a click can't lead to a tab without a
    // page or an image.
    if (!IsComplete()) return;
    for (size_t i = 0; i < tabButtons.size(); i++)
        tabButtons[i]->Event_Clicked.Add(this, [this, i] { SelectTab(static_cast<int>(i)); });
}

bool OrbTabControl::IsComplete() const {
    const size_t count = tabButtons.size();
    if (tabPages.size() != count || tabButtonImages.size() != count) {
        debug.E(Format("错误：{0} 的OrbTabControl中tabButtons，tabButtonImages，tabPages数量不一致", Owner().Name()));
        return false;
    }
    // The object lists matter in ChangeSceneObject mode alone: three buttons with two selected
    // objects pass with colours but fail there.
    const bool hasObjects = tabButtonSelectObjs.size() == count && tabButtonUnselectObjs.size() == count;
    if (buttonSwitchType != TabButtonSwitchType::ChangeSceneObject || hasObjects) return true;
    debug.E(Format("错误：{0} 的OrbTabControl中buttonSwitchType为ChangeSceneObject，"
                   "但tabButtonSelectObjs数量与tabButtons数量不一致",
                   Owner().Name()));
    return false;
}

bool OrbTabControl::IsMode(TabButtonSwitchType mode, const char* name) const {
    if (buttonSwitchType != mode)
        debug.E(Format("错误：{0}的OrbTabControl的按钮切换模式不是{1}", Owner().Name(), name));
    return buttonSwitchType == mode;
}

void OrbTabControl::Initialize(int index, Sprite selected, Sprite unselected) {
    const size_t count = tabButtonImages.size();
    Initialize(index, std::vector(count, selected), std::vector(count, unselected));
}

void OrbTabControl::Initialize(int index, std::vector<Sprite> selected, std::vector<Sprite> unselected) {
    // The checks come before anything is stored, so a refused call leaves the looks and the chosen
    // tab as they were.
    if (!IsMode(TabButtonSwitchType::ChangeSprite, "ChangeSprite")) return;
    if (selected.size() != tabButtonImages.size() || selected.size() != unselected.size())
        return debug.E(
            Format("错误：{0}的OrbTabControl的tabSelectedSprite数量与tabButtonImages数量不一致", Owner().Name()));
    tabSelectedSprites = std::move(selected);
    tabUnselectedSprites = std::move(unselected);
    ShowAll(index);
}

void OrbTabControl::Initialize(int index, Engine::Color selected, Engine::Color unselected) {
    if (!IsMode(TabButtonSwitchType::ChangeColor, "ChangeColor")) return;
    tabButtonSelectedColor = selected;
    tabButtonUnselectedColor = unselected;
    ShowAll(index);
}

void OrbTabControl::ShowAll(int index) {
    currentTabIndex = index;
    for (size_t i = 0; i < tabButtons.size(); i++) {
        // cmp_equal compares signed with unsigned by value, so an index of -1 matches no tab and
        // leaves them all unselected. Pages get a fade time of 0 here, unlike in SelectTab.
        ShowButton(i, std::cmp_equal(i, index));
        ShowPage(i, std::cmp_equal(i, index), 0);
    }
}

void OrbTabControl::SelectTab(int index) {
    if (index == currentTabIndex) return;
    // Going from tab 0 to tab 2 switches 0 off and 2 on. Before the first choice currentTabIndex
    // is -1 and is skipped, so only the new tab changes.
    for (int tab : {currentTabIndex, index}) {
        if (tab < 0) continue;
        ShowButton(static_cast<size_t>(tab), tab == index);
        ShowPage(static_cast<size_t>(tab), tab == index, canvasGroupFadeSpeed);
    }
    currentTabIndex = index;
}

void OrbTabControl::ShowButton(size_t tab, bool isSelected) {
    switch (buttonSwitchType) {
    case TabButtonSwitchType::ChangeSceneObject:
        tabButtonSelectObjs.at(tab)->SetActive(isSelected);
        tabButtonUnselectObjs.at(tab)->SetActive(!isSelected);
        break;
    case TabButtonSwitchType::ChangeSprite:
        tabButtonImages.at(tab)->SetSprite((isSelected ? tabSelectedSprites : tabUnselectedSprites).at(tab));
        break;
    case TabButtonSwitchType::ChangeColor:
        tabButtonImages.at(tab)->SetColor(isSelected ? tabButtonSelectedColor : tabButtonUnselectedColor);
        break;
    }
}

void OrbTabControl::ShowPage(size_t tab, bool isSelected, float seconds) {
    Engine::CanvasGroup& page = *tabPages.at(tab);
    // With AlphaFade just the alpha is changed: a page that is left stays active, and one that was
    // inactive isn't activated here.
    if (pageSwitchType == TabPageSwitchType::AlphaFade)
        Engine::FadeTo(page, isSelected ? 1 : 0, seconds);
    else
        page.Owner().SetActive(isSelected);
}

}
