/*
 * Declares the flying tip that is drawn by a sprite renderer: SetData dresses it, and
 * PlayTipFlyAnimation hands back its flight as a sequence.
 */
#pragma once

#include "Scripts/CommonComponent/TipFly/TipFly.h"

namespace Engine {
class SpriteRenderer;
}

namespace Game {

// Flies over the map.
class TipFlyWorld : public TipFly {
public:
    void SetData(TipFlyMessage message, float multiple) override;

protected:
    Engine::Sequence PlayTipFlyAnimation(float delay) override;

private:
    Engine::Ref<Engine::SpriteRenderer> sprite;
    BOOST_DESCRIBE_CLASS(TipFlyWorld, (TipFly), (), (), (sprite))
};

}
