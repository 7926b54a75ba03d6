#pragma once

#include <map>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>

namespace Engine {

// What is known by name. A name that is taken throws: before main, that ends the program with the name in its message.
template <class Value>
class Catalog {
public:
    const Value& Register(std::string_view name, Value value) {
        auto [place, isNew] = entries.emplace(name, std::move(value));
        if (!isNew) throw std::logic_error("registered twice: " + std::string(name));
        return place->second;
    }
    const Value* Find(std::string_view name) const {
        auto found = entries.find(name);
        return found == entries.end() ? nullptr : &found->second;
    }
    const std::map<std::string, Value, std::less<>>& All() const { return entries; }

private:
    std::map<std::string, Value, std::less<>> entries;
};

// The classes of one family, made by name. Each registers beside its definition; a family may name the macro after
// itself, as models do with REGISTER_MODEL.
//     using Triggers = Classes<TriggerBase, const std::vector<int>&>;
//     REGISTER_CLASS(Triggers, RegisterTrigger)
//     auto trigger = Triggers::Make("RegisterTrigger", parameters);
template <class Base, class... Args>
class Classes {
public:
    using Maker = std::unique_ptr<Base> (*)(Args...);

    template <class Class>
    static bool Register(std::string_view name) {
        Get().Register(name, [](Args... args) -> std::unique_ptr<Base> {
            return std::make_unique<Class>(std::forward<Args>(args)...);
        });
        return true;
    }
    static Maker Find(std::string_view name) {
        const Maker* found = All().Find(name);
        return found ? *found : nullptr;
    }
    // None when there is no such class.
    static std::unique_ptr<Base> Make(std::string_view name, Args... args) {
        Maker maker = Find(name);
        return maker ? maker(std::forward<Args>(args)...) : nullptr;
    }
    static const Catalog<Maker>& All() { return Get(); }

private:
    static Catalog<Maker>& Get() {
        static Catalog<Maker> catalog;
        return catalog;
    }
};

#define REGISTER_CLASS(Family, Class) static const bool isRegistered##Class = Family::Register<Class>(#Class);

}
