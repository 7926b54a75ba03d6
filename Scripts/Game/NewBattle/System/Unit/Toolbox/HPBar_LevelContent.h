#pragma once

#include "Engine/Scene/Component.h"

#include <string_view>

namespace Engine {
class Label;
class SpriteRenderer;
}

namespace Game {

// A level on a badge in the colour of its side.
class HPBar_LevelContent : public Engine::Component {
public:
    void Initialize(int level, bool isAttacker);
    void SetSortingLayer(std::string_view sortingLayer, int sortingOrder);

private:
    Engine::Ref<Engine::SpriteRenderer> bgSprite, fgSprite;
    Engine::Ref<Engine::Label> levelText;
    BOOST_DESCRIBE_CLASS(HPBar_LevelContent, (Engine::Component), (), (), (bgSprite, fgSprite, levelText))
};

}
