#pragma once

#include "OrbFramework/Util/ToText.h"

#include <span>
#include <string>
#include <string_view>
#include <variant>

namespace OrbFramework {

// One value for a placeholder.
class FormatArgument {
public:
    template <class T>
    FormatArgument(const T& source) : value(Convert(source)) {}

    // As "{0:0.00}" asks; an empty or unknown pattern gives the value's own text.
    void Write(std::string& out, std::string_view pattern) const;

private:
    using Value = std::variant<int32_t, int64_t, uint64_t, float, double, std::string>;
    template <class T>
    static Value Convert(const T& source) {
        if constexpr (std::is_same_v<T, float> || std::is_same_v<T, double>)
            return source;
        else if constexpr (!std::is_integral_v<T> || std::is_same_v<T, bool> || std::is_same_v<T, char>)
            return ToText(source);
        else if constexpr (std::is_unsigned_v<T>)
            return uint64_t{source};
        else
            return static_cast<std::conditional_t<(sizeof(T) > 4), int64_t, int32_t>>(source);
    }
    Value value;
};

std::string FormatList(std::string_view format, std::span<const FormatArgument> arguments);

// Fills the placeholders of a text that may come from a table: "{0}", "{0:0.00}", "{0:D2}", "{0:x4}", "{0:F2}"; "{{" is
// a brace. What isn't a placeholder, or has no argument, stays as it stands: a wrong text never stops the game.
template <class... Args>
std::string Format(std::string_view format, const Args&... args) {
    if constexpr (sizeof...(Args) == 0) {
        return FormatList(format, {});
    } else {
        const FormatArgument list[] = {FormatArgument(args)...};
        return FormatList(format, list);
    }
}

}
