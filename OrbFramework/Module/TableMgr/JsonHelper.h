#pragma once

#include "OrbFramework/Module/TableMgr/JsonType.h"

namespace OrbFramework {

// Reads and writes the game's own records and tables as JSON; their members are those that BOOST_DESCRIBE_STRUCT lists.
// Names match byte for byte, unknown ones are skipped, of two alike the last counts; null reads as an empty text, list
// or record. One value of the wrong kind fails the whole text.
class JsonHelper {
public:
    // None, and what is wrong, when the text doesn't hold such a value.
    template <class T>
    static std::optional<T> Read(std::string_view text, std::string* problem = nullptr) {
        std::optional<T> value(std::in_place);
        if (!Read(text, {&*value, &JsonTypeOf<T>()}, problem)) value.reset();
        return value;
    }

    template <class T>
    static std::string Write(const T& value) {
        std::string text;
        JsonTypeOf<T>().Write(&value, text);
        return text;
    }

    // Into a variable whose type is known only where it was made.
    static bool Read(std::string_view text, JsonSlot slot, std::string* problem);
};

}
