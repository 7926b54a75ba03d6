#pragma once

#include "OrbFramework/Util/OrderedMap.h"
#include "OrbFramework/Util/ToText.h"

#include <string>
#include <string_view>
#include <vector>

namespace Game {

// Settings as lines of text: a key, its value and perhaps a comment.
//     // the third level
//     Seed    42    // always the same board
class ConfigOperator {
public:
    explicit ConfigOperator(std::string path = "") : _path(std::move(path)) {}

    // The game's text of this name; false when there is none.
    bool Read();
    // With clearExist in place of what was read before; otherwise in addition to it. The first line with a key counts.
    void Read(std::string_view content, bool clearExist);

    bool Has(std::string_view key) const { return _dictValues.Contains(key); }
    // 0, false or empty when there is no such key, or when its value is something else.
    int GetIntValue(std::string_view key) const;
    float GetFloatValue(std::string_view key) const;
    bool GetBoolValue(std::string_view key) const;
    const std::string& GetStringValue(std::string_view key) const;

    template <class T>
    void Write(const std::string& key, const T& value) {
        _dictValues[key].Value = OrbFramework::ToText(value);
    }
    // As Read takes it.
    std::string Content() const;
    // Among the sources, where levels are made: on a Windows desktop. Elsewhere it does nothing.
    void Save() const;
    // Saves and forgets all.
    void Dispose() {
        Save();
        _dictValues.Clear();
    }

    // The words of each line; lines with a comment don't count.
    static std::vector<std::vector<std::string_view>> ReadTextTable(std::string_view content,
                                                                    std::string_view separators = " \t");

private:
    struct ConfigItem {
        std::string Value, Description;
    };
    std::string _path;
    OrbFramework::OrderedMap<std::string, ConfigItem> _dictValues;
};

}
