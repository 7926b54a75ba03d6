#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

namespace boost::json {
class value;
}

namespace Engine {

class Component;
class ReadContext;

// A named field of a component, as the tool that writes first templates shows it.
struct FieldDescription {
    std::string_view name;
    std::string type;
};

// What the engine knows of a component class: made once per class, from its list of fields.
struct ComponentType {
    // The callbacks that a class overrides; the others are never called.
    enum Hook : uint8_t { FixedStep = 1, Step = 2, Animate = 4, LateStep = 8, Start = 16 };

    std::string_view name;  // empty while not registered
    int stepOrder = 0;
    uint8_t hooks = 0;
    Component* (*create)() = nullptr;  // none for abstract classes
    void (*copy)(const Component& from, Component& to) = nullptr;
    // False when there is no such field.
    bool (*read)(Component&, std::string_view field, const boost::json::value&, ReadContext&) = nullptr;
    void (*bind)(Component&) = nullptr;
    std::vector<std::string_view> (*emptyFields)(const Component&) = nullptr;
    std::vector<FieldDescription> (*fields)() = nullptr;

    static void Register(std::string_view name, const std::type_info& cls, ComponentType type);
    static const ComponentType* Find(std::string_view name);
    // Throws for a class without REGISTER_COMPONENT.
    static const ComponentType& Of(const std::type_info& cls);
    static std::vector<const ComponentType*> All();
};

template <class T>
const ComponentType& TypeOf() {
    static const ComponentType& type = ComponentType::Of(typeid(T));
    return type;
}

}
