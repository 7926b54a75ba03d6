#pragma once

#include "Engine/Core/Ref.h"

#include <boost/describe/class.hpp>

namespace Engine {

class SceneObject;
class Transform;
struct ComponentType;

// What makes a scene object do something. Derive, list the fields that a template sets and a copy takes over, and
// register the class beside its definition:
//     class Spinner : public Component {
//     public:
//         void OnStep() override;
//     private:
//         float speed = 90;
//         BOOST_DESCRIBE_CLASS(Spinner, (Component), (), (), (speed))
//     };
//     REGISTER_COMPONENT(Spinner)                         // in Spinner.cpp
// Fields that are not listed start fresh in every copy. A listed Ref<...> that the template leaves out is bound to
// the descendant of the same name.
class Component : public Object {
public:
    SceneObject& Owner() const { return *owner; }
    Transform& GetTransform() const;
    const ComponentType& Type() const { return *type; }

    bool IsEnabled() const { return isEnabled; }
    void SetEnabled(bool enabled);
    // Enabled, and its object active with all its parents.
    bool IsActive() const { return isRunning; }

    // In this order; all but OnCreated, OnDisabled and OnDestroyed only while active.
    virtual void OnCreated() {}    // once, inside the call that creates or first activates the object
    virtual void OnEnabled() {}    // at each activation
    virtual void OnStart() {}      // once, before the first step
    virtual void OnFixedStep() {}  // every Time::FixedDelta() of scaled time
    virtual void OnStep() {}       // every frame; classes step by their `static constexpr int stepOrder`, default 0
    virtual void OnAnimate() {}    // every frame, after all steps, fibers and tweens: skeletons and particles
    virtual void OnLateStep() {}   // every frame, after all that
    virtual void OnDisabled() {}
    virtual void OnDestroyed() {}
    virtual void OnPaused(bool) {}  // the application goes to the background, or comes back
    virtual void OnQuit() {}

private:
    friend class SceneObject;
    friend class Scene;
    friend class StepList;
    friend class TemplateReader;

    SceneObject* owner = nullptr;
    const ComponentType* type = nullptr;
    uint64_t serial = 0;  // in order of creation
    bool isEnabled = true;
    bool isCreated = false;
    bool isRunning = false;
    bool isStarted = false;
    uint8_t listedIn = 0;  // a bit per StepList
    BOOST_DESCRIBE_CLASS(Component, (), (), (), ())
};

}
