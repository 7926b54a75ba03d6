#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <string_view>

namespace Game {

class HPBar_HPContent;

// The bars over a unit: its life and, for heroes, how soon each skill is ready.
class HpBar : public Engine::Component {
public:
    static constexpr Engine::Color Color_Attacker{.459f, .741f, .059f}, Color_Defender{.859f, .318f, .2f};
    static Engine::Color ColorOf(bool isAttacker) { return isAttacker ? Color_Attacker : Color_Defender; }

    // With bars for the skills that the unit has; one without a first skill shows the second in its place.
    void Initialize(int level, bool skill1, bool skill2, float hpPercent, bool isAttacker);
    void SetHpValue(float value);  // from 0 to 1
    void SetSkillValue(int skillClassify, float value);
    void SetSortingLayer(std::string_view sortingLayer, int sortingOrder);
    void Clear();
    void OnCreated() override;

private:
    void ForEachContent(auto action) const;

    Engine::Ref<HPBar_HPContent> hpContent, skill1Content, skill2Content;
    BOOST_DESCRIBE_CLASS(HpBar, (Engine::Component), (), (), (hpContent, skill1Content, skill2Content))

    Engine::Vector3 skill1Pos, skill2Pos;  // as laid out
};

}
