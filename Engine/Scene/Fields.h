/*
 * Walks the described fields of a component at compile time to copy them, to fill the references
 * among them and to name those still empty. A copy takes each value first and then turns
 * references from the original tree to the copied one. Binding only adds what is missing, so it
 * has to follow the reading of the template, and EmptyFields has to follow the binding.
 */
#pragma once

#include "Engine/Core/Json.h"
#include "Engine/Scene/SceneObject.h"

#include <boost/describe.hpp>
#include <boost/mp11.hpp>

namespace Engine {

namespace Detail {

template <class T>
constexpr bool isSceneRef = false;
template <class T>
constexpr bool isSceneRef<Ref<T>> = std::is_base_of_v<Component, T> || std::is_same_v<SceneObject, T>;
template <class T>
constexpr bool isSceneRef<Maybe<T>> = isSceneRef<Ref<T>>;
// True for a Ref to a component or scene object, but not for a Maybe, which may stay empty without
// being reported.
template <class T>
constexpr bool mustBeFound = false;
template <class T>
constexpr bool mustBeFound<Ref<T>> = isSceneRef<Ref<T>>;

// The copy that is being made of this object now; none for objects outside the copied tree.
Object* CopyOf(const Object* original);
SceneObject* FindDescendant(SceneObject& owner, std::string_view name, bool (*fits)(SceneObject&));
std::string ElementName(std::string_view list, int index);

template <class T>
void Resolve(Ref<T>& out, SceneObject& owner, std::string_view path) {
    // When nothing lies at the path, a reference to a SceneObject is cleared, while one to a
    // component keeps its value.
    SceneObject* found = FindByPath(owner, path);
    if constexpr (std::is_same_v<T, SceneObject>)
        out = found;
    else if (found)
        out = found->template Get<T>();
}

}

// Turns references into the copied tree from the original to the copy.
template <class T>
void Remap(T& value) {
    if constexpr (Detail::isSceneRef<T>) {
        // Without a copy the target lies outside the copied tree, and the reference goes on
        // pointing to it.
        if (Object* copy = Detail::CopyOf(value.Get())) value = static_cast<typename T::Target*>(copy);
    } else if constexpr (Detail::isList<T>) {
        // Numbers hold no references, so lists of them are skipped.
        if constexpr (!std::is_arithmetic_v<typename T::value_type>)
            for (auto& element : value) Remap(element);
    } else if constexpr (boost::describe::has_describe_members<T>::value && !std::is_base_of_v<Object, T>) {
        // Goes down into plain described structs; an Object is not taken apart here.
        ForEachField<T>([&](auto field) { Remap(value.*field.pointer); });
    }
}

template <class T>
void CopyFields(const T& from, T& to) {
    ForEachField<T>([&](auto field) {
        to.*field.pointer = from.*field.pointer;
        Remap(to.*field.pointer);
    });
}

namespace Detail {

template <class T>
void BindField(Ref<T>& field, SceneObject& owner, std::string_view name) {
    if constexpr (std::is_same_v<T, SceneObject>) {
        field = FindDescendant(owner, name, [](SceneObject&) { return true; });
    } else {
        // The name alone is not enough: the object must also carry a T.
        auto* found =
            FindDescendant(owner, name, [](SceneObject& object) { return object.template Get<T>() != nullptr; });
        if (found) field = found->template Get<T>();
    }
}

}

// Fills references that the template left out from the descendants of the same name; a list takes name_0, name_1, ...
template <class T>
void BindFields(T& component, SceneObject& owner) {
    ForEachField<T>([&](auto field) {
        auto& value = component.*field.pointer;
        using Value = std::remove_cvref_t<decltype(value)>;
        if constexpr (Detail::isSceneRef<Value>) {
            if (!value) Detail::BindField(value, owner, field.name);
        } else if constexpr (Detail::isList<Value>) {
            if constexpr (Detail::isSceneRef<typename Value::value_type>) {
                // Goes on after the elements the template gave: with two present it looks for
                // name_2 first. The first gap ends the search, so name_4 is not reached when
                // name_3 is missing.
                for (int i = static_cast<int>(value.size());; i++) {
                    typename Value::value_type element;
                    Detail::BindField(element, owner, Detail::ElementName(field.name, i));
                    if (!element) break;
                    value.push_back(element);
                }
            }
        }
    });
}

// The references to widgets that neither the template nor a name filled.
template <class T>
std::vector<std::string_view> EmptyFields(const T& component) {
    std::vector<std::string_view> names;
    ForEachField<T>([&](auto field) {
        // Lists are not looked into, so an empty one is not reported.
        if constexpr (Detail::mustBeFound<std::remove_cvref_t<decltype(component.*field.pointer)>>)
            if (!(component.*field.pointer)) names.push_back(field.name);
    });
    return names;
}

}
