/*
 * Keeps each object's place in the tree and turns changes of activity into component callbacks.
 * SetActive, SetParent and Scene::Instantiate lead to UpdateActivity, which marks the subtree and
 * then passes its components to Create and to Run or Halt; Add does this for a single new
 * component, SetEnabled for one that exists. Run also enters the component in the step lists of
 * the shared Scene::State. Lookups by path go through Find, those by bare name through FindBelow,
 * level by level.
 */
#include "Engine/Scene/SceneObject.h"

#include "Engine/Core/Log.h"
#include "Engine/Core/Redraw.h"
#include "Engine/Scene/Fields.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/SceneState.h"

#include <algorithm>
#include <deque>

namespace Engine {

// Owns all below it but doesn't unlink itself: an object with a parent must be detached before it
// is deleted, or the parent would delete it again.
SceneObject::~SceneObject() {
    for (SceneObject* child : children) delete child;
    for (Component* component : components) delete component;
}

void SceneObject::SetActive(bool active) {
    if (isActiveSelf == active) return;
    isActiveSelf = active;
    UpdateActivity();
}

int SceneObject::SiblingIndex() const {
    const auto& siblings = parent ? parent->children : Scene::Roots();
    return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void SceneObject::SetSiblingIndex(int index) {
    auto& siblings = parent ? parent->children : Scene::Get().roots;
    std::erase(siblings, this);
    // A negative index means the front. The size is taken after the erase: among 4 siblings, index
    // 9 becomes 3, which is the last place.
    size_t place = std::min(static_cast<size_t>(std::max(index, 0)), siblings.size());
    siblings.insert(siblings.begin() + static_cast<ptrdiff_t>(place), this);
    Redraw::Request();
}

bool SceneObject::IsChildOf(const SceneObject& ancestor) const {
    for (const SceneObject* object = parent; object; object = object->parent)
        if (object == &ancestor) return true;
    return false;
}

// Only unlinks. The activity flags keep their old values until the caller brings them in line. The
// top of a template stands in neither list, so there is nothing to erase for it.
void SceneObject::Detach() {
    if (parent)
        std::erase(parent->children, this);
    else if (isInScene)
        std::erase(Scene::Get().roots, this);
    parent = nullptr;
}

void SceneObject::SetParent(SceneObject* newParent, bool keepWorldPlacement) {
    if (newParent == parent && (parent || isInScene)) return;
    // A cycle would cut the subtree off from the roots, and walks up the parents, such as
    // IsChildOf, would never end.
    if (newParent && (newParent == this || newParent->IsChildOf(*this)))
        throw std::logic_error("an object can't become a child of its own descendant: " + name);

    // Read before the move, since world values depend on the parent that is about to change.
    Vector3 position = transform.Position();
    float angle = transform.Angle();
    Matrix before = transform.LocalToWorld();
    Detach();
    parent = newParent;
    (newParent ? newParent->children : Scene::Get().roots).push_back(this);
    transform.isClean = true;  // whatever it was: its surroundings changed
    transform.Invalidate();
    if (keepWorldPlacement) {
        transform.SetAngle(angle);
        // Compares how long a unit step along the local x axis is in the world before and after
        // the move. With 2 before and 0.5 after, the local scale is multiplied by 4. A length of
        // zero is left alone, as it can't be divided by.
        float was = before.ApplyDirection({1, 0}).Length(),
              is = transform.LocalToWorld().ApplyDirection({1, 0}).Length();
        if (is > 0 && was != is) transform.SetLocalScale(transform.LocalScale() * (was / is));
        transform.SetPosition(position);
    }
    UpdateActivity();
}

SceneObject* SceneObject::Find(std::string_view path) const { return Find(SplitPath(path)); }

SceneObject* SceneObject::Find(std::span<const PathStep> path) const {
    if (path.empty()) return nullptr;
    const PathStep& step = path.front();
    int index = 0;
    for (SceneObject* child : children) {
        if (child->name != step.name) continue;
        // With an index only children that are themselves active are counted, from 0; without one
        // an inactive child matches too.
        if (step.index >= 0 && (!child->IsActiveSelf() || index++ != step.index)) continue;
        if (path.size() == 1) return child;
        // When the rest of the path fails below this child, the next one of the same name is
        // tried: "List/Icon" may end in the second "List".
        if (SceneObject* found = child->Find(path.subspan(1))) return found;
    }
    return nullptr;
}

// Level by level: the nearest one counts.
template <class Test>
static SceneObject* FindBelow(const SceneObject& top, std::string_view name, Test fits) {
    std::deque<const SceneObject*> waiting{&top};
    while (!waiting.empty()) {
        for (int i = 0; i < waiting.front()->ChildCount(); i++) {
            SceneObject* child = waiting.front()->Child(i);
            // A child that has the name but fails the test is still queued, so the search goes on
            // below it. The top itself is never a result.
            if (child->Name() == name && fits(*child)) return child;
            waiting.push_back(child);
        }
        waiting.pop_front();
    }
    return nullptr;
}

SceneObject* SceneObject::FindDescendant(std::string_view wanted) const {
    return FindBelow(*this, wanted, [](SceneObject&) { return true; });
}

Component* SceneObject::Add(const ComponentType& type) {
    if (!type.create) throw std::logic_error("the component class is abstract: " + std::string(type.name));
    Component* component = type.create();
    component->owner = this;
    component->type = &type;
    component->serial = ++Scene::Get().lastSerial;
    component->isStarted = !(type.hooks & ComponentType::Start);
    components.push_back(component);
    // On an active object OnCreated and OnEnabled run before the caller gets the component. On an
    // inactive one, or in a template, they wait for UpdateActivity.
    if (isActive) {
        Create(*component);
        Run(*component);
    }
    return component;
}

// Sets flags only and calls nothing, so the whole subtree is consistent before the first callback
// runs.
void SceneObject::MarkActivity(bool parentIsActive, bool inScene) {
    isInScene = inScene;
    isActive = parentIsActive && isActiveSelf;
    for (SceneObject* child : children) child->MarkActivity(isActive, inScene);
}

void SceneObject::CollectComponents(std::vector<Ref<Component>>& list) const {
    for (Component* component : components) list.push_back(component);
    for (SceneObject* child : children) child->CollectComponents(list);
}

// The callbacks may change, move or destroy anything: the list is taken first, and each component's state is asked
// when its turn comes.
void SceneObject::UpdateActivity() {
    bool inScene = parent ? parent->isInScene : isInScene;
    bool willBeActive = isActiveSelf && inScene && (!parent || parent->isActive);
    // The flags below depend on these two and on each child's own isActiveSelf, so without a
    // change here the subtree is already right.
    if (willBeActive == isActive && inScene == isInScene) return;
    MarkActivity(inScene && (!parent || parent->isActive), inScene);
    Redraw::Request();

    std::vector<Ref<Component>> list;
    CollectComponents(list);
    // Creation has a pass of its own, so that an OnEnabled in the second pass finds the other
    // components of the subtree already created.
    for (const auto& component : list)
        if (component && component->owner->isActive) component->owner->Create(*component);
    for (const auto& component : list) {
        if (!component) continue;
        if (component->owner->isActive)
            component->owner->Run(*component);
        else
            component->owner->Halt(*component);
    }
}

void SceneObject::Create(Component& component) {
    if (component.isCreated) return;
    // Set before the callback and cleared only by TellDestroyed, so OnCreated isn't repeated when
    // the object is switched off and on.
    component.isCreated = true;
    Guarded("OnCreated", [&] { component.OnCreated(); });
}

void SceneObject::Run(Component& component) {
    if (component.isRunning || !component.isEnabled) return;
    // Set before the callback: if OnEnabled leads back here, the call returns at once.
    component.isRunning = true;
    Scene::Get().List(component);
    Redraw::Request();
    Guarded("OnEnabled", [&] { component.OnEnabled(); });
}

// Leaves the component in the step lists; the cleared isRunning is what keeps it from being
// called.
void SceneObject::Halt(Component& component) {
    if (!component.isRunning) return;
    component.isRunning = false;
    Redraw::Request();
    Guarded("OnDisabled", [&] { component.OnDisabled(); });
}

Transform& Component::GetTransform() const { return owner->transform; }

void Component::SetEnabled(bool enabled) {
    if (isEnabled == enabled) return;
    isEnabled = enabled;
    // On an inactive object only the flag changes. Run looks at it when the object becomes active.
    if (!owner->isActive) return;
    if (enabled)
        owner->Run(*this);
    else
        owner->Halt(*this);
}

namespace Detail {

SceneObject* FindDescendant(SceneObject& owner, std::string_view name, bool (*fits)(SceneObject&)) {
    return FindBelow(owner, name, fits);
}

std::string ElementName(std::string_view list, int index) { return std::string(list) + "_" + std::to_string(index); }

// "../Icon" leads to a sibling, or to what lies below one.
SceneObject* FindByPath(SceneObject& owner, std::string_view path) {
    if (path == ".") return &owner;
    // Each "../" climbs one parent; a path that climbs past the top finds nothing.
    if (path.starts_with("../")) return owner.Parent() ? FindByPath(*owner.Parent(), path.substr(3)) : nullptr;
    // The path from the owner comes first, so a direct child "Icon" wins over a deeper one. Only
    // then is the whole text taken as a single name at any depth.
    SceneObject* found = owner.Find(path);
    return found ? found : owner.FindDescendant(path);
}

}

}
