#pragma once

#include "Engine/Scene/Component.h"
#include "Scripts/Game/PlayerData/HeroPackModel.h"

namespace Engine {
class Image;
class Label;
}

namespace Game {

class BaseItemUI;
class StatusDotComponent;

// A row of the hero pack: a number of recruits, and the gifts that it brings.
class HeroPackItem : public Engine::Component {
public:
    void SetData(const HeroPackModel::DrawFundData& entry);

private:
    static void OnItemClick(const BaseItemUI& item, HeroPackModel::Column column);

    std::vector<Engine::Ref<StatusDotComponent>> redDots;  // by column
    std::vector<Engine::Ref<BaseItemUI>> items;            // by column
    Engine::Ref<Engine::Label> countText;
    Engine::Ref<Engine::Image> countBg, rowBg;
    BOOST_DESCRIBE_CLASS(HeroPackItem, (Engine::Component), (), (), (redDots, items, countText, countBg, rowBg))
};

}
