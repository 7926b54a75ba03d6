#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <string_view>

namespace Engine {
class SpriteRenderer;
}

namespace Game {

// One bar over a unit: the sprite in front jumps to the value, the one behind follows.
class HPBar_HPContent : public Engine::Component {
public:
    void Initialize(float value, bool isAttacker);
    void SetHpValue(float value);  // from 0 to 1
    void SetSortingLayer(std::string_view sortingLayer, int sortingOrder);
    void Clear();  // full

    void OnCreated() override;
    void OnStep() override;

private:
    void ShowBack(float share) const;

    Engine::Ref<Engine::SpriteRenderer> hpBg, hpFillback, hpSprite;
    BOOST_DESCRIBE_CLASS(HPBar_HPContent, (Engine::Component), (), (), (hpBg, hpFillback, hpSprite))

    Engine::Vector2 fullSize;
    float hpValue = 1;
    // Of the sprite behind; it is on its way until easeTime has passed.
    float startValue = 1, shownValue = 1, passed = easeTime;
    static constexpr float easeTime = .5f;  // seconds
};

}
