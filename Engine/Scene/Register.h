/*
 * Builds the description of a component class from its C++ type and registers it during static
 * initialization. MakeComponentType wraps the field templates in functions without captures, which
 * fit the plain function pointers of ComponentType, so that code knowing only a Component can
 * create, copy, read and bind it. The templates are instantiated where REGISTER_COMPONENT stands,
 * which is why the classes behind the fields must be complete there.
 */
#pragma once

#include "Engine/Scene/ComponentType.h"
#include "Engine/Scene/Fields.h"

#include <boost/core/demangle.hpp>
#include <type_traits>

// For the sources of components: REGISTER_COMPONENT. Include the headers of all classes that its fields refer to.
namespace Engine {

namespace Detail {

// An override that is private can't be named here, and is one all the same.
#define ENGINE_OVERRIDES(T, Hook)                                                                                      \
    [] {                                                                                                               \
        if constexpr (requires { &T::On##Hook; })                                                                      \
            return std::is_same_v<decltype(&T::On##Hook), void (Component::*)()> ? 0 : ComponentType::Hook;            \
        else                                                                                                           \
            return ComponentType::Hook;                                                                                \
    }()

// A pointer to a member has the type of the class that declares it: &T::OnStep is a void
// (Component::*)() only while no class below Component overrides it. A class that overrides just
// OnStep and OnStart gets 2 | 16 = 18. An override in a class between Component and T counts too.
template <class T>
constexpr uint8_t HooksOf() {
    return static_cast<uint8_t>(ENGINE_OVERRIDES(T, FixedStep) | ENGINE_OVERRIDES(T, Step) |
                                ENGINE_OVERRIDES(T, Animate) | ENGINE_OVERRIDES(T, LateStep) |
                                ENGINE_OVERRIDES(T, Start));
}
#undef ENGINE_OVERRIDES

template <class T>
ComponentType MakeComponentType() {
    static_assert(boost::describe::has_describe_members<T>::value, "list the fields with BOOST_DESCRIBE_CLASS");
    ComponentType type;
    // A stepOrder inherited from a base class is found as well; without one the default 0 stays.
    if constexpr (requires { T::stepOrder; }) type.stepOrder = T::stepOrder;
    type.hooks = HooksOf<T>();
    // An abstract class can't be made with new, so its create stays null and callers must check
    // it.
    if constexpr (!std::is_abstract_v<T>) type.create = [] { return static_cast<Component*>(new T); };
    // The casts are unchecked, here and below: each component passed in must really be a T.
    type.copy = [](const Component& from, Component& to) {
        CopyFields(static_cast<const T&>(from), static_cast<T&>(to));
    };
    type.read = [](Component& component, std::string_view field, const boost::json::value& value,
                   ReadContext& context) { return ReadField(static_cast<T&>(component), field, value, context); };
    // Owner() dereferences its pointer, so the component must be attached to its object before
    // this runs.
    type.bind = [](Component& component) { BindFields(static_cast<T&>(component), component.Owner()); };
    type.emptyFields = [](const Component& component) { return EmptyFields(static_cast<const T&>(component)); };
    type.fields = [] {
        std::vector<FieldDescription> list;
        ForEachField<T>([&](auto field) {
            using Value = std::remove_cvref_t<decltype(std::declval<T&>().*field.pointer)>;
            // Only the type of the field is asked for; no T is made, so this works for abstract
            // classes too.
            list.push_back({field.name, boost::core::demangle(typeid(Value).name())});
        });
        return list;
    };
    return type;
}

}

// Its constructor does all the work; the object that the macro defines holds nothing and exists
// only so that this runs.
template <class T>
struct ComponentRegistration {
    explicit ComponentRegistration(std::string_view name) {
        ComponentType::Register(name, typeid(T), Detail::MakeComponentType<T>());
    }
};

// Beside the class's definition; templates name the class by this name.
#define REGISTER_COMPONENT(Class) static const ::Engine::ComponentRegistration<Class> registrationOf##Class{#Class};

}
