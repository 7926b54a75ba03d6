#pragma once

#include "Engine/Scene/Component.h"

#include <functional>

namespace Engine {
class Button;
class Label;
}

namespace Game {

// Where an item can be got.
enum class CommonHintSource {
    AdventureGet = 0,
    TaskGet = 1,
    ShopGet = 2,
    EquipResolveGet = 3,
    HeroRecruitGet = 4,
    ChallengeGet = 5,
    AllianceTaskGet = 6,
    AllianceBattleGet = 7,
    BuyGet = 8,
    BreakdownEquipmentAcquisition = 9
};

// One source of an item, and the way there: to the shop that the caller opens, or back to the home scene.
class SourceItem : public Engine::Component {
public:
    void OnCreated() override;
    // Whether it can yield anything at present.
    static bool Helps(CommonHintSource source);
    void SetSourceItemShow(CommonHintSource source, std::function<void()> buy);

private:
    bool LeadsSomewhere() const;
    void OnGoBtnClick();

    Engine::Ref<Engine::Button> goBtn;
    Engine::Ref<Engine::Label> sourceText;
    Engine::Ref<Engine::SceneObject> arrow;
    BOOST_DESCRIBE_CLASS(SourceItem, (Engine::Component), (), (), (goBtn, sourceText, arrow))
    CommonHintSource itemSource{};
    std::function<void()> buyBtnCallBack;
};

}
