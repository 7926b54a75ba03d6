#pragma once

#include <boost/describe/enum_to_string.hpp>
#include <boost/describe/enumerators.hpp>
#include <exception>
#include <string>
#include <string_view>
#include <type_traits>

namespace OrbFramework {

// The shortest text with at most 7 (float) or 15 (double) digits: "0.1", "1E+10".
std::string ToText(float value);
std::string ToText(double value);

// The text that any value shows as in logs and formatted texts: enumerations by name, nothing for an absent text.
template <class T>
std::string ToText(const T& value) {
    if constexpr (std::is_same_v<T, bool>) {
        return value ? "True" : "False";
    } else if constexpr (std::is_same_v<T, char>) {
        return std::string(1, value);
    } else if constexpr (std::is_convertible_v<const T&, const char*>) {
        const char* text = value;
        return text ? text : "";
    } else if constexpr (std::is_convertible_v<const T&, std::string_view>) {
        return std::string(std::string_view(value));
    } else if constexpr (std::is_enum_v<T>) {
        if constexpr (boost::describe::has_describe_enumerators<T>::value)
            if (const char* name = boost::describe::enum_to_string(value, nullptr)) return name;
        return std::to_string(static_cast<std::underlying_type_t<T>>(value));
    } else if constexpr (std::is_arithmetic_v<T>) {
        return std::to_string(value);
    } else if constexpr (std::is_base_of_v<std::exception, T>) {
        return value.what();
    } else {
        static_assert(
            requires { value.ToText(); }, "give the type a ToText() to write it");
        return value.ToText();
    }
}

}
