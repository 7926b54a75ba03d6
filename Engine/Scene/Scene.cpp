/*
 * Keeps the one tree of living objects and leads its components through the phases of a frame.
 * Create and Instantiate hang objects under a parent or among the roots; each phase first runs the
 * pending OnStart calls and then its own StepList. Destruction has two stages: components are told
 * and unlinked at once, while the memory waits in dead until RunDestruction frees it. That call
 * also enters a scene asked for by Load, so it belongs after the other phases. All of this shares
 * the single State behind Get.
 */
#include "Engine/Scene/Scene.h"

#include "Engine/Core/Log.h"
#include "Engine/Core/Redraw.h"
#include "Engine/Scene/Fields.h"
#include "Engine/Scene/SceneState.h"
#include "Engine/Scene/Template.h"

#include <algorithm>
#include <map>
#include <utility>

namespace Engine {

Scene::State& Scene::Get() {
    static State& state = *new State;  // components may be used by statics until the very end
    return state;
}

const std::vector<SceneObject*>& Scene::Roots() { return Get().roots; }

// StepList::Add takes a component only if its type has the hook and it isn't listed yet, so a
// repeated call changes nothing there. One that is enabled, disabled and enabled again before its
// start stands in starting twice; RunStarts skips the second entry.
void Scene::State::List(Component& component) {
    for (StepList* list : {&fixedSteps, &steps, &animation, &lateSteps}) list->Add(component);
    if (!component.isStarted && component.type->hooks & ComponentType::Start) starting.push_back(&component);
}

// Needed only at deletion. A disabled component keeps its entries, and StepList::Run passes over
// them while isRunning is false.
void Scene::State::Forget(Component& component) {
    for (StepList* list : {&fixedSteps, &steps, &animation, &lateSteps}) list->Remove(component);
}

void Scene::State::TellDestroyed(Component& component) {
    // The flag is cleared before the callback runs, so a destruction begun inside OnDestroyed
    // doesn't call it again. A component that was never active has had no OnCreated and hears
    // nothing here either.
    if (std::exchange(component.isCreated, false)) Guarded("OnDestroyed", [&] { component.OnDestroyed(); });
}

SceneObject* Scene::Create(std::string_view name, SceneObject* parent) {
    auto* object = new SceneObject(name);
    object->parent = parent;
    // A new object has isActiveSelf set and no components, so its activity is simply that of its
    // parent, and there is nobody to tell.
    object->isInScene = !parent || parent->isInScene;
    object->isActive = !parent || parent->isActive;
    (parent ? parent->children : Get().roots).push_back(object);
    return object;
}

// ---- copies ----

SceneObject* Scene::Instantiate(const SceneObject& original, SceneObject* parent) {
    SceneObject* copy = CopyTree(original);
    copy->parent = parent;
    (parent ? parent->children : Get().roots).push_back(copy);
    // CopyTree leaves the copy outside the scene. UpdateActivity asks a root's own isInScene, so
    // it must be set first; activity is marked false so that becoming active counts as a change
    // and the callbacks run.
    copy->MarkActivity(false, !parent || parent->isInScene);
    copy->UpdateActivity();
    return copy;
}

// Works in three passes: Copy makes every object and blank component and notes each twin in its
// original, CopyComponents fills the fields, ForgetCopies clears the notes. Fields come second
// because one may refer to an object further on in the tree, whose twin must exist by then.
SceneObject* Scene::CopyTree(const SceneObject& original) {
    SceneObject* copy = Copy(original);
    CopyComponents(original);
    ForgetCopies(original);
    return copy;
}

SceneObject* Scene::Copy(const SceneObject& original) {
    auto* copy = new SceneObject(original.name);
    original.copy = copy;
    copy->transform.data = original.transform.data;
    copy->layer = original.layer;
    copy->isActiveSelf = original.isActiveSelf;
    copy->components.reserve(original.components.size());
    for (const Component* component : original.components) {
        Component* twin = component->type->create();
        component->copy = twin;
        twin->owner = copy;
        twin->type = component->type;
        // A fresh serial places the twin behind all earlier components of the same step order.
        twin->serial = ++Get().lastSerial;
        twin->isEnabled = component->isEnabled;
        // Without the Start hook nothing would ever set isStarted, and StepList::Run skips
        // components that haven't started.
        twin->isStarted = !(component->type->hooks & ComponentType::Start);
        copy->components.push_back(twin);
    }
    copy->children.reserve(original.children.size());
    for (const SceneObject* child : original.children) {
        SceneObject* twin = Copy(*child);
        twin->parent = copy;
        copy->children.push_back(twin);
    }
    return copy;
}

void Scene::CopyComponents(const SceneObject& original) {
    for (const Component* component : original.components)
        component->type->copy(*component, static_cast<Component&>(*component->copy));
    for (const SceneObject* child : original.children) CopyComponents(*child);
}

void Scene::ForgetCopies(const SceneObject& original) {
    original.copy = nullptr;
    for (const Component* component : original.components) component->copy = nullptr;
    for (const SceneObject* child : original.children) ForgetCopies(*child);
}

// Has an answer only while CopyTree is at work, between Copy and ForgetCopies.
Object* Detail::CopyOf(const Object* original) { return original ? original->copy : nullptr; }

// ---- the end of objects ----

void Scene::Destroy(SceneObject* object) {
    if (object) Get().doomed.push_back(object);
}

void Scene::Destroy(Component* component) {
    if (component) Get().doomed.push_back(component);
}

void Scene::DestroyNow(SceneObject* object) {
    if (!object) return;
    Ref<SceneObject> ref = object;
    // Running components get OnDisabled before OnDestroyed. Such a callback may itself destroy the
    // object; the reference then reads as absent and Delete isn't run twice.
    object->SetActive(false);
    if (ref) Delete(object);
}

void Scene::Delete(SceneObject* object) {
    Ref<SceneObject> ref = object;
    std::vector<Ref<Component>> list;
    object->CollectComponents(list);
    // The tree is still whole while the components are told, so OnDestroyed can reach its
    // neighbours. Each reference is asked at its turn, since an earlier callback may have ended
    // that component.
    for (const auto& component : list)
        if (component) State::TellDestroyed(*component);
    if (!ref) return;  // a callback has ended it
    // The step lists must be left before Forget is called on the components, because after it the
    // references in list read as absent and the entries would stay behind.
    object->Detach();
    for (const auto& component : list)
        if (component) Get().Forget(*component);
    object->Visit([](const SceneObject& each) {
        for (Component* component : each.components) component->Forget();
        const_cast<SceneObject&>(each).Forget();
        return true;
    });
    // Only the top goes into dead: its destructor deletes everything below it.
    Get().dead.push_back(object);
    Redraw::Request();
}

void Scene::State::Delete(Component& component) {
    Ref<Component> ref = &component;
    component.SetEnabled(false);
    if (ref) TellDestroyed(component);
    if (!ref) return;  // a callback has ended its whole object
    Forget(component);
    // Must leave its owner before it goes into dead, or the owner's destructor would delete it a
    // second time.
    std::erase(component.owner->components, &component);
    component.Forget();
    dead.push_back(&component);
}

void Scene::RunDestruction() {
    State& state = Get();
    // Callbacks may doom further objects, so the queue is swapped out and the loop repeats until
    // nothing new has come. An object queued twice, or already gone with its parent, reads as
    // absent and falls through to DestroyNow, which ignores null.
    while (!state.doomed.empty()) {
        for (const auto& object : std::exchange(state.doomed, {}))
            if (auto* component = dynamic_cast<Component*>(object.Get()))
                state.Delete(*component);
            else
                DestroyNow(dynamic_cast<SceneObject*>(object.Get()));
    }
    for (Object* object : std::exchange(state.dead, {})) delete object;
    // Comes after the freeing, so what EnterNext ends stays in dead until the next RunDestruction.
    if (!state.nextName.empty()) state.EnterNext();
}

// ---- finding, loading ----

SceneObject* Scene::Find(std::string_view name) {
    // All roots are tried first, so a root wins over a deeper object of the same name. Below them
    // one root is searched to the end before the next, whatever the depth.
    for (SceneObject* root : Roots())
        if (root->IsActive() && root->Name() == name) return root;
    for (SceneObject* root : Roots()) {
        if (SceneObject* found = Detail::FindDescendant(*root, name, [](SceneObject& o) { return o.IsActive(); }))
            return found;
    }
    return nullptr;
}

// Tries the first step on each object of a level, and the remaining steps below it, before going
// one level down.
SceneObject* Scene::FindPath(std::string_view path) {
    auto steps = SplitPath(path);
    if (steps.empty()) return nullptr;
    std::span below = std::span(steps).subspan(1);
    std::vector<SceneObject*> level = Roots();
    while (!level.empty()) {
        std::vector<SceneObject*> next;
        std::map<const SceneObject*, int> indices;  // by parent
        for (SceneObject* object : level) {
            // Nothing below an inactive object can be active, so its children aren't queued.
            if (!object->IsActive()) continue;
            next.insert(next.end(), object->children.begin(), object->children.end());
            if (object->name != steps[0].name) continue;
            // A level mixes children of many parents, so they are counted per parent. Index 2
            // passes over counts 0 and 1 and takes the third active one of this name.
            if (steps[0].index >= 0 && indices[object->parent]++ != steps[0].index) continue;
            SceneObject* found = below.empty() ? object : object->Find(below);
            if (found && found->IsActive()) return found;
        }
        level = std::move(next);
    }
    return nullptr;
}

// Only notes the name: of several calls in one frame the last one counts.
void Scene::Load(std::string_view name) { Get().nextName = name; }

void Scene::State::EnterNext() {
    // Emptied first, so that a Load from a callback during the change is kept for the next
    // RunDestruction.
    name = std::exchange(nextName, {});
    // Goes through a copy, because DestroyNow erases from roots.
    for (SceneObject* root : std::vector(roots))
        if (!root->isKept) DestroyNow(root);
    if (const auto* content = Assets::Load<Template>(name))
        Instantiate(content->Root());
    else
        Log::ContentError(name, "there is no such scene");
}

const std::string& Scene::ActiveName() { return Get().name; }

void Scene::KeepAcrossLoads(SceneObject& root) { root.isKept = true; }

// ---- the phases of a frame ----

void Scene::RunStarts() {
    State& state = Get();
    // OnStart may activate further components, which List puts into starting; they are started in
    // this same call.
    while (!state.starting.empty()) {
        for (const auto& component : std::exchange(state.starting, {})) {
            // One that was disabled before its turn is dropped here and queued again by List when
            // it next runs.
            if (!component || !component->isRunning || component->isStarted) continue;
            component->isStarted = true;
            Guarded("OnStart", [&] { component->OnStart(); });
        }
    }
}

void Scene::RunFixedSteps() {
    RunStarts();
    Get().fixedSteps.Run();
}

void Scene::RunSteps() {
    RunStarts();
    Get().steps.Run();
}

void Scene::RunAnimation() {
    RunStarts();
    Get().animation.Run();
}

void Scene::RunLateSteps() {
    RunStarts();
    Get().lateSteps.Run();
}

template <class... Args>
void Scene::State::TellAll(const char* callbackName, void (Component::*callback)(Args...), Args... args) const {
    // Taken before the first call, as callbacks may change the tree. Components they add aren't
    // told; those they end or disable are skipped.
    std::vector<Ref<Component>> list;
    for (const SceneObject* root : roots) root->CollectComponents(list);
    for (const auto& component : list)
        if (component && component->isRunning) Guarded(callbackName, [&] { (component.Get()->*callback)(args...); });
}

void Scene::Pause(bool isPaused) { Get().TellAll("OnPaused", &Component::OnPaused, isPaused); }

void Scene::Quit() { Get().TellAll("OnQuit", &Component::OnQuit); }

}
