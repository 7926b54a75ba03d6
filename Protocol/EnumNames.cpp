/*
 * Turns enum numbers into schema names or shorter code names, and code names back into numbers. A
 * code name is the schema name without its type's name in front, with each word capitalized.
 */
#include "Protocol/EnumNames.h"

#include <google/protobuf/descriptor.h>

namespace Protocol::EnumNames {

namespace {

// These know ASCII letters only; digits and underscores are neither upper nor lower.
bool IsUpper(char c) { return c >= 'A' && c <= 'Z'; }
bool IsLower(char c) { return c >= 'a' && c <= 'z'; }
char ToUpper(char c) { return IsLower(c) ? static_cast<char>(c - 'a' + 'A') : c; }
char ToLower(char c) { return IsUpper(c) ? static_cast<char>(c - 'A' + 'a') : c; }

// "EquipQuality_gray" of EquipQuality is left as "_gray", "VIVO" as it is.
std::string_view WithoutTypeName(std::string_view value, std::string_view type) {
    size_t at = 0;
    // Case and the value's underscores don't count: "UPDATE_TYPE_MANDATORY" of UpdateType leaves
    // "_MANDATORY".
    for (const char expected : type) {
        while (at < value.size() && value[at] == '_') ++at;
        if (at == value.size() || ToLower(value[at]) != ToLower(expected)) return value;
        ++at;
    }
    // A value that is nothing but its type's name keeps it, or its code name would be empty.
    return value.find_first_not_of('_', at) == value.npos ? value : value.substr(at);
}

// A word begins at an underscore, after a digit and where a capital follows a small letter: "MyappQQ" is "MyappQq".
std::string Capitalized(std::string_view words) {
    std::string name;
    // Starts as if after an underscore, so that the first letter becomes a capital.
    char previous = '_';
    for (const char c : words) {
        const bool insideWord = IsUpper(previous) || IsLower(previous);
        // A capital after a capital is made small, one after a small letter stays:
        // "StatusRPCError" gives "StatusRpcerror".
        if (c != '_') name += !insideWord ? ToUpper(c) : IsLower(previous) ? c : ToLower(c);
        previous = c;
    }
    return name;
}

std::string CodeNameOf(const google::protobuf::EnumValueDescriptor& value) {
    return Capitalized(WithoutTypeName(value.name(), value.type()->name()));
}

}

std::string Schema(const Type& type, int value) {
    const auto* named = type.FindValueByNumber(value);
    return named ? named->name() : std::to_string(value);
}

std::string Code(const Type& type, int value) {
    const auto* named = type.FindValueByNumber(value);
    return named ? CodeNameOf(*named) : std::to_string(value);
}

std::optional<int> FromCode(const Type& type, std::string_view name) {
    // The case must match, and the first of several values with the same code name wins. Digits
    // that Code gave for a nameless value aren't read back.
    for (int i = 0; i < type.value_count(); ++i) {
        if (CodeNameOf(*type.value(i)) == name) return type.value(i)->number();
    }
    return std::nullopt;
}

}
