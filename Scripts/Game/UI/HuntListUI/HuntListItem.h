#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Button;
class CanvasGroup;
class Image;
class Label;
}
namespace OrbFramework {
class TwSlider;
struct HandbookTableData;
}

namespace Game {

class HuntListSubItem;
class HuntProgressItem;
class StatusDotComponent;

// A chapter of the hunt list: its score and what that is good for, and below it, when it is open, its monsters.
class HuntListItem : public Engine::Component {
public:
    Engine::Event<int> Event_OnHuntListClick;  // the card's index
    // A monster without a reward, and its tile.
    Engine::Event<const OrbFramework::HandbookTableData&, Engine::SceneObject&> Event_OnHuntListSubItemClick;

    void OnCreated() override;
    void SetData(int newIndex, bool isExpanded);
    static Engine::Vector2 SizeOf(bool isExpanded);

private:
    void ShowChapter(int chapter);
    void ShowTargets(int chapter);

    Engine::Ref<Engine::Button> selfBtn;
    Engine::Ref<Engine::CanvasGroup> subItemContentCanvasGroup;
    Engine::Ref<Engine::SceneObject> subItemContent;
    Engine::Ref<HuntListSubItem> huntListSubItem;
    Engine::Ref<Engine::Image> chapterImg;
    Engine::Ref<Engine::Label> chapterName, scoreTxt;
    Engine::Ref<OrbFramework::TwSlider> scoreSlider;
    std::vector<Engine::Ref<HuntProgressItem>> huntProgressItems;
    Engine::Ref<StatusDotComponent> redDot;
    BOOST_DESCRIBE_CLASS(HuntListItem, (Engine::Component), (), (),
                         (selfBtn, subItemContentCanvasGroup, subItemContent, huntListSubItem, chapterImg, chapterName,
                          scoreTxt, scoreSlider, huntProgressItems, redDot))
    int index = 0;
    std::vector<Engine::Ref<HuntListSubItem>> subItemList;
};

}
