/*
 * Keeps the registered component classes in two indexes: one by C++ class, which owns the
 * descriptions, and one by name, which points into it. Registration fills both, and lookups only
 * read them.
 */
#include "Engine/Scene/ComponentType.h"

#include "Engine/Core/Catalog.h"

#include <boost/core/demangle.hpp>
#include <stdexcept>
#include <typeindex>
#include <unordered_map>

namespace Engine {

namespace {

struct Registry {
    std::unordered_map<std::type_index, ComponentType> byClass;
    Catalog<const ComponentType*> byName;

    // Made at its first use, so registrations that run during static initialization find it ready,
    // whatever the order of the source files.
    static Registry& Get() {
        static Registry registry;
        return registry;
    }
};

}

void ComponentType::Register(std::string_view name, const std::type_info& cls, ComponentType type) {
    Registry& registry = Registry::Get();
    // Only a view is kept, so the text must outlive the registry; REGISTER_COMPONENT passes a
    // literal.
    type.name = name;
    // The pointer stays valid as the map grows, because an unordered_map doesn't move its
    // elements.
    registry.byName.Register(name, &registry.byClass.emplace(cls, std::move(type)).first->second);
}

const ComponentType* ComponentType::Find(std::string_view name) {
    const auto* found = Registry::Get().byName.Find(name);
    return found ? *found : nullptr;
}

const ComponentType& ComponentType::Of(const std::type_info& cls) {
    const auto& byClass = Registry::Get().byClass;
    auto found = byClass.find(cls);
    if (found == byClass.end())
        throw std::logic_error(std::string("no REGISTER_COMPONENT for the class ") + boost::core::demangle(cls.name()));
    return found->second;
}

std::vector<const ComponentType*> ComponentType::All() {
    std::vector<const ComponentType*> all;
    for (const auto& [name, type] : Registry::Get().byName.All()) all.push_back(type);
    return all;
}

}
