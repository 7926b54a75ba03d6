/*
 * Declares a tip with one label and no other state: ShowText sets words, size and colour together,
 * so none is left from an earlier showing.
 */
#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <string_view>

namespace Engine {
class Label;
}

namespace Game {

// A text that rises and fades; AnimMgr moves it.
class FirstLevelTip : public Engine::Component {
public:
    void ShowText(std::string_view message, int fontSize, Engine::Color color);
    Engine::Label& Content() const;

private:
    Engine::Ref<Engine::Label> content;
    BOOST_DESCRIBE_CLASS(FirstLevelTip, (Engine::Component), (), (), (content))
};

}
