#pragma once

#include "Engine/Core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Game {

// How a button looks: its face, and words that can be read on it. Buttons that never change have it from their
// template.
//     ButtonLook::paper.PutOn(button->Owner());
struct ButtonLook {
    static constexpr Engine::Color white{1, 1, 1}, ink{.114f, .133f, .22f};  // ink is for paper and light faces
    static const ButtonLook lantern, jade, paper;                            // as the templates ButtonLantern, ...
    static const ButtonLook agree, leave, lose;                              // the answers to a question

    const char* sprite;  // in the atlas Common
    Engine::Color words = white;

    void PutOn(Engine::SceneObject& button) const;
};

inline constexpr ButtonLook ButtonLook::lantern{"btn_lantern"}, ButtonLook::jade{"btn_jade"},
    ButtonLook::paper{"btn_paper", ink}, ButtonLook::agree{"common_btn_green"},
    ButtonLook::leave{"common_btn_yellow", ink}, ButtonLook::lose{"common_btn_red"};

}
