#pragma once

#include "Engine/Scene/ComponentType.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/StepList.h"

#include <string>
#include <vector>

namespace Engine {

// What the scene keeps; for its own sources only.
struct Scene::State {
    std::vector<SceneObject*> roots;
    uint64_t lastSerial = 0;
    StepList fixedSteps{ComponentType::FixedStep, &Component::OnFixedStep, "OnFixedStep"};
    StepList steps{ComponentType::Step, &Component::OnStep, "OnStep"};
    StepList animation{ComponentType::Animate, &Component::OnAnimate, "OnAnimate"};
    StepList lateSteps{ComponentType::LateStep, &Component::OnLateStep, "OnLateStep"};
    std::vector<Ref<Component>> starting;
    std::vector<Ref<Object>> doomed;
    std::vector<Object*> dead;  // their memory lives on until no callback of theirs can be running
    std::string name, nextName;

    void List(Component& component);
    void Forget(Component& component);
    // Once, even if a callback of its own has ended it meanwhile.
    static void TellDestroyed(Component& component);
    void Delete(Component& component);
    template <class... Args>
    void TellAll(const char* callbackName, void (Component::*callback)(Args...), Args... args) const;
    // The scene that was asked for takes the place of the one that is there.
    void EnterNext();
};

}
