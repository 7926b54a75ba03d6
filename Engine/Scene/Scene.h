#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/SceneObject.h"

#include <string>
#include <string_view>

namespace Engine {

// The tree of all living objects and the order in which their components are called. One for the program.
class Scene {
public:
    static SceneObject* Create(std::string_view name, SceneObject* parent = nullptr);
    // A copy with all below it, named like the original. References inside the original point inside the copy.
    // OnCreated runs inside the call when the copy is active.
    static SceneObject* Instantiate(const SceneObject& original, SceneObject* parent = nullptr);

    // Takes effect at the end of the frame, with all below it.
    static void Destroy(SceneObject* object);
    static void Destroy(Component* component);
    // References read as absent at once.
    static void DestroyNow(SceneObject* object);

    // An active object anywhere by name, roots first; none when there is no such.
    static SceneObject* Find(std::string_view name);
    // An active object by the end of its path: "MainSceneUI/List/Item[2]/Buy". The highest in the tree counts.
    static SceneObject* FindPath(std::string_view path);
    // The first active one; none when there is no such.
    template <class T>
    static T* FindComponent() {
        for (SceneObject* root : Roots())
            if (T* found = root->IsActive() ? root->GetInChildren<T>() : nullptr) return found;
        return nullptr;
    }
    static const std::vector<SceneObject*>& Roots();

    // Replaces everything but the kept roots by the template of this name, at the end of the frame.
    static void Load(std::string_view name);
    static const std::string& ActiveName();
    static void KeepAcrossLoads(SceneObject& root);

    // The phases of a frame; the host calls them through Frame::Run.
    static void RunFixedSteps();
    static void RunSteps();
    static void RunAnimation();
    static void RunLateSteps();
    static void RunDestruction();
    // Tells every active component.
    static void Pause(bool isPaused);
    static void Quit();

private:
    friend class SceneObject;
    friend class Component;
    friend class TemplateReader;
    struct State;
    static State& Get();
    static void RunStarts();
    // A copy outside the scene and without a parent.
    static SceneObject* CopyTree(const SceneObject& original);
    static SceneObject* Copy(const SceneObject& original);
    static void CopyComponents(const SceneObject& original);
    static void ForgetCopies(const SceneObject& original);
    static void Delete(SceneObject* object);
};

// Copies the object that carries this component; gives the component of the copy.
template <class T>
T* Instantiate(const T& original, SceneObject* parent = nullptr) {
    const auto& siblings = original.Owner().Components();
    auto index = std::find(siblings.begin(), siblings.end(), &original) - siblings.begin();
    return static_cast<T*>(Scene::Instantiate(original.Owner(), parent)->Components()[static_cast<size_t>(index)]);
}

}
