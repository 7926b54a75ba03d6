#include "Engine/Scene/ComponentType.h"

#include "Engine/Core/Log.h"

#include <map>
#include <stdexcept>
#include <typeindex>
#include <unordered_map>

namespace Engine {

namespace {

struct Registry {
    std::unordered_map<std::type_index, ComponentType> byClass;
    std::map<std::string_view, const ComponentType*> byName;

    static Registry& Get() {
        static Registry registry;
        return registry;
    }
};

}

void ComponentType::Register(std::string_view name, const std::type_info& cls, ComponentType type) {
    Registry& registry = Registry::Get();
    type.name = name;
    const ComponentType& stored = registry.byClass.emplace(cls, std::move(type)).first->second;
    if (!registry.byName.emplace(name, &stored).second)
        Log::Error("two component classes are named " + std::string(name));
}

const ComponentType* ComponentType::Find(std::string_view name) {
    const auto& byName = Registry::Get().byName;
    auto found = byName.find(name);
    return found == byName.end() ? nullptr : found->second;
}

const ComponentType& ComponentType::Of(const std::type_info& cls) {
    const auto& byClass = Registry::Get().byClass;
    auto found = byClass.find(cls);
    if (found == byClass.end())
        throw std::logic_error(std::string("no REGISTER_COMPONENT for the class ") + cls.name());
    return found->second;
}

std::vector<const ComponentType*> ComponentType::All() {
    std::vector<const ComponentType*> all;
    for (const auto& [name, type] : Registry::Get().byName) all.push_back(type);
    return all;
}

}
