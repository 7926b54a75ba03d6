#pragma once

#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/ToText.h"

#include <boost/describe/enum_from_string.hpp>
#include <boost/mp11/algorithm.hpp>
#include <vector>

// For enumerations that are described with BOOST_DESCRIBE_ENUM; their names come from ToText.
namespace OrbFramework {

template <class Enum>
std::vector<Enum> EnumValues() {
    std::vector<Enum> values;
    boost::mp11::mp_for_each<boost::describe::describe_enumerators<Enum>>([&](auto e) { values.push_back(e.value); });
    return values;
}

template <class Enum, class Number>
bool IsEnumValue(Number number) {
    bool isFound = false;
    boost::mp11::mp_for_each<boost::describe::describe_enumerators<Enum>>(
        [&](auto e) { isFound |= std::cmp_equal(static_cast<std::underlying_type_t<Enum>>(e.value), number); });
    return isFound;
}

// By exact name, or by number whether it has a name or not.
template <class Enum>
std::optional<Enum> ParseEnum(std::string_view text) {
    Enum value{};
    if (boost::describe::enum_from_string(std::string(text).c_str(), value)) return value;
    auto number = ParseNumber<std::underlying_type_t<Enum>>(text);
    return number ? std::optional(static_cast<Enum>(*number)) : std::nullopt;
}

}
