#pragma once

#include <any>
#include <boost/core/demangle.hpp>
#include <concepts>
#include <initializer_list>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace OrbFramework {

// One value that a view is shown with. Whole numbers and enumerations stand for each other.
class Arg {
public:
    template <class T>
    requires(!std::same_as<T, Arg>) Arg(T source) {
        if constexpr (isWhole<T>)
            value = static_cast<int64_t>(source);
        else if constexpr (std::is_convertible_v<T, std::string_view>)
            value = std::string(std::string_view(source));
        else
            value = std::move(source);
    }

    // Throws when the value is of another kind.
    template <class T>
    decltype(auto) As() const {
        if constexpr (isWhole<T>) {
            if (const auto* number = std::any_cast<int64_t>(&value)) return static_cast<T>(*number);
            return static_cast<T>(Cast<T>());  // from a caller that made its own std::any
        } else if constexpr (std::is_pointer_v<T>) {
            using Changeable = std::remove_const_t<std::remove_pointer_t<T>>*;
            if (auto* pointer = std::any_cast<Changeable>(&value)) return static_cast<T>(*pointer);
            return static_cast<T>(Cast<T>());
        } else {
            return Cast<T>();
        }
    }

private:
    template <class T>
    static constexpr bool isWhole = std::is_integral_v<T> || std::is_enum_v<T>;
    template <class T>
    const T& Cast() const {
        if (const T* found = std::any_cast<T>(&value)) return *found;
        throw std::invalid_argument("the argument is " + boost::core::demangle(value.type().name()) + ", not " +
                                    boost::core::demangle(typeid(T).name()));
    }
    std::any value;
};

// What a view is shown with:
//     UIMgr::ShowUI("HeroInfoUI", {hero, -2});
//     void HeroInfoUICtrl::OnShow(const UIArgs& args) { Fill(args.Get<HeroData*>(0), args.Get<int>(1)); }
class UIArgs {
public:
    UIArgs() = default;
    UIArgs(std::initializer_list<Arg> values) : values(values) {}

    bool IsEmpty() const { return values.empty(); }
    size_t Count() const { return values.size(); }
    // Throws when it is missing or of another kind.
    template <class T>
    decltype(auto) Get(size_t index) const {
        if (index >= values.size()) throw std::invalid_argument("argument " + std::to_string(index) + " is missing");
        return values[index].As<T>();
    }

private:
    std::vector<Arg> values;
};

}
