#pragma once

#include "Engine/Core/Math.h"

namespace Game {

// The hands outside the tutorial's sections: they show where the task of the moment is done, for so many seconds. With
// a delay of 0 they stay until something hides them. Places are world positions; without a direction a hand points up.
class NoviceModel {
public:
    // On the home screen.
    static void TaskUIHandPoint(Engine::Vector2 pos, Engine::Vector2 direction, float delay);
    static void TaskUIHandDrag(Engine::Vector2 pos, Engine::Vector2 endPos, Engine::Vector2 direction, float delay);
    // In a battle.
    static void TaskHandPoint(Engine::Vector2 pos, Engine::Vector2 direction, float delay);

    static void HideTaskUIHand();
    static void HideTaskUIDragHand();
    static void HideTaskHand();
};

}
