#pragma once

#include "Engine/Scene/Component.h"
#include "Engine/Scene/ComponentType.h"
#include "Engine/Scene/Path.h"
#include "Engine/Scene/Transform.h"

#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// A named thing in the tree of the scene (or of a template), made of components. Scene::Create and Instantiate make
// them, Destroy ends them.
class SceneObject final : public Object {
public:
    ~SceneObject() override;
    Transform transform{*this};

    const std::string& Name() const { return name; }
    void SetName(std::string_view value) { name = value; }
    int Layer() const { return layer; }
    void SetLayer(int value) { layer = value; }

    void SetActive(bool active);
    bool IsActiveSelf() const { return isActiveSelf; }
    // With all its parents.
    bool IsActive() const { return isActive; }
    // False for what belongs to a template.
    bool IsInScene() const { return isInScene; }

    SceneObject* Parent() const { return parent; }
    // Without a parent it becomes a root of the scene.
    void SetParent(SceneObject* newParent, bool keepWorldPlacement = true);
    int ChildCount() const { return static_cast<int>(children.size()); }
    SceneObject* Child(int index) const { return children[static_cast<size_t>(index)]; }
    int SiblingIndex() const;
    void SetSiblingIndex(int index);  // beyond the end: last
    bool IsChildOf(const SceneObject& ancestor) const;
    // A descendant by path, "List/Item[2]/Icon"; none when there is no such.
    SceneObject* Find(std::string_view path) const;
    SceneObject* Find(std::span<const PathStep> path) const;
    // The first of this name below, nearest level first.
    SceneObject* FindDescendant(std::string_view name) const;

    template <class T>
    T* Add() {
        return static_cast<T*>(Add(TypeOf<T>()));
    }
    Component* Add(const ComponentType& type);
    // The first of the type or of one derived from it; none when there is no such.
    template <class T>
    T* Get() const {
        for (Component* component : components)
            if (T* found = dynamic_cast<T*>(component)) return found;
        return nullptr;
    }
    template <class T>
    T* GetOrAdd() {
        T* found = Get<T>();
        return found ? found : Add<T>();
    }
    // Own object first, then depth first in the order of children.
    template <class T>
    std::vector<T*> GetAllInChildren(bool includeInactive = false) const {
        std::vector<T*> found;
        Visit([&](const SceneObject& object) {
            if (!includeInactive && !object.IsActiveSelf() && &object != this) return false;
            for (Component* component : object.components)
                if (T* match = dynamic_cast<T*>(component)) found.push_back(match);
            return true;
        });
        return found;
    }
    template <class T>
    T* GetInChildren(bool includeInactive = false) const {
        if (T* found = Get<T>()) return found;
        for (SceneObject* child : children) {
            if (!includeInactive && !child->IsActiveSelf()) continue;
            if (T* found = child->GetInChildren<T>(includeInactive)) return found;
        }
        return nullptr;
    }
    // Own object first, then the nearest parent that has one.
    template <class T>
    T* GetInParents() const {
        for (const SceneObject* object = this; object; object = object->parent)
            if (T* found = object->Get<T>()) return found;
        return nullptr;
    }
    const std::vector<Component*>& Components() const { return components; }

private:
    friend class Scene;
    friend class Component;
    friend class Transform;
    friend class TemplateReader;
    explicit SceneObject(std::string_view name) : name(name) {}

    template <class Visitor>
    void Visit(Visitor visitor) const {
        if (!visitor(*this)) return;
        for (SceneObject* child : children) child->Visit(visitor);
    }
    void Detach();
    void CollectComponents(std::vector<Ref<Component>>& list) const;
    // Brings the subtree's activity in line with its parents, then tells the components.
    void UpdateActivity();
    void MarkActivity(bool parentIsActive, bool inScene);
    void Create(Component& component);
    void Run(Component& component);
    void Halt(Component& component);

    std::string name;
    SceneObject* parent = nullptr;
    std::vector<SceneObject*> children;
    std::vector<Component*> components;
    int layer = 0;
    bool isActiveSelf = true;
    bool isActive = false;
    bool isInScene = false;
    bool isKept = false;  // across scene loads; counts for roots
};

namespace Detail {
// "." is the object itself, "List/Icon" a descendant, "Icon" the nearest of this name.
SceneObject* FindByPath(SceneObject& owner, std::string_view path);
}

}
