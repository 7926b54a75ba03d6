#pragma once

#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/RecommendGiftInfoUI.h"

#include <vector>

namespace Engine {
class Label;
}

namespace Game {

class BaseItemUI;

// A gift of many things, in two rows of slots: for a level, and the lasting one.
class LevelGiftInfoUI : public RecommendGiftInfoUI {
protected:
    void UpdateShow() override;

private:
    Engine::Ref<Engine::Label> titleText;
    std::vector<Engine::Ref<Engine::SceneObject>> awardLines;
    std::vector<Engine::Ref<BaseItemUI>> awardItems;
    BOOST_DESCRIBE_CLASS(LevelGiftInfoUI, (RecommendGiftInfoUI), (), (), (titleText, awardLines, awardItems))
};

}
