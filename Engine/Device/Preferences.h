#pragma once

#include "Engine/Core/Event.h"

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <variant>

namespace Engine {

// Small values that outlive the program, one entry of one kind a key. Kept in memory and written as one file soon
// after a change; when the program pauses or ends, and at Flush, at once.
class Preferences {
public:
    // Reads them from the data folder; the host does this before the first frame.
    static void Load();

    // The default when there is no such entry, or one of another kind.
    static int32_t GetInt(std::string_view key, int32_t otherwise = 0);
    static float GetFloat(std::string_view key, float otherwise = 0);
    static std::string GetText(std::string_view key, std::string_view otherwise = {});

    static void SetInt(std::string_view key, int32_t value);
    static void SetFloat(std::string_view key, float value);  // throws for infinity and not-a-number
    static void SetText(std::string_view key, std::string_view value);

    static bool Has(std::string_view key);
    static void Delete(std::string_view key);
    static void DeleteAll();

    // Returns when all is on the disk; false when that refuses them.
    static bool Flush();
    // Each frame: starts writing when changes have waited long enough.
    static void WriteSoon();
    // The disk has refused them. They stay in memory and are tried again.
    static inline Event<> Event_WriteFailed;

private:
    using Value = std::variant<int32_t, float, std::string>;
    using Entries = std::map<std::string, Value, std::less<>>;
    struct Store;
    static Store& Get();
    template <class T>
    static T Read(std::string_view key, T otherwise);
    static void Write(std::string_view key, Value value);
};

}
