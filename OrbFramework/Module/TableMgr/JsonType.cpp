/*
 * Implements the JSON forms of bools, texts, text maps and described structs. The reading side is
 * driven from outside: OpenObject empties the value, then Member is asked for each name and
 * returns the slot that the following value fills. Write goes the other way and appends to the
 * caller's string, calling itself through the field types for nested values.
 */
#include "OrbFramework/Module/TableMgr/JsonType.h"

#include <algorithm>
#include <boost/json.hpp>

namespace OrbFramework {

namespace {

void WriteText(std::string_view text, std::string& out) {
    out += boost::json::serialize(boost::json::string(text.data(), text.size()));
}

}

bool JsonBool::ReadBool(void* value, bool isTrue) const {
    *static_cast<bool*>(value) = isTrue;
    return true;
}

void JsonBool::Write(const void* value, std::string& out) const {
    out += *static_cast<const bool*>(value) ? "true" : "false";
}

bool JsonText::ReadNull(void* value) const {
    static_cast<std::string*>(value)->clear();
    return true;
}

bool JsonText::ReadText(void* value, std::string_view text) const {
    static_cast<std::string*>(value)->assign(text);
    return true;
}

void JsonText::Write(const void* value, std::string& out) const {
    WriteText(*static_cast<const std::string*>(value), out);
}

bool JsonTextMap::ReadNull(void* value) const {
    static_cast<TextMap*>(value)->clear();
    return true;
}

JsonSlot JsonTextMap::OpenObject(void* value) const {
    static_cast<TextMap*>(value)->clear();
    return {value, this};
}

JsonSlot JsonTextMap::Member(void* map, JsonName name, size_t&) const {
    auto& entries = *static_cast<TextMap*>(map);
    auto found =
        std::find_if(entries.begin(), entries.end(), [&](const auto& entry) { return entry.first == name.text; });
    // A repeated name gets its first entry back, so the later text replaces the earlier one and
    // the position stays.
    if (found == entries.end()) found = entries.insert(found, {std::string(name.text), {}});
    return {&found->second, &JsonTypeOf<std::string>()};
}

void JsonTextMap::Write(const void* value, std::string& out) const {
    out += '{';
    for (const auto& [name, text] : *static_cast<const TextMap*>(value)) {
        // Each entry ends in a quote, so a brace at the end means that none has been written yet.
        if (out.back() != '{') out += ',';
        WriteText(name, out);
        out += ':';
        WriteText(text, out);
    }
    out += '}';
}

bool JsonStruct::ReadNull(void* value) const {
    reset(value);
    return true;
}

JsonSlot JsonStruct::OpenObject(void* value) const {
    reset(value);
    return {value, this};
}

JsonSlot JsonStruct::Member(void* object, JsonName name, size_t& next) const {
    if (name.isEscaped) return {};
    for (size_t tried = 0; tried < fields.size(); tried++) {
        // With fields a, b, c and names c, a: c matches on the third try and leaves next at 3, so
        // a wraps to 0 and matches at once.
        if (next >= fields.size()) next = 0;
        const Field& field = fields[next++];
        if (field.name == name.text) return {field.at(object), field.type};
    }
    return {};
}

void JsonStruct::Write(const void* value, std::string& out) const {
    out += '{';
    for (const Field& field : fields) {
        if (&field != &fields.front()) out += ',';
        out.append(1, '"').append(field.name).append("\":");
        // The cast is needed because Field::at takes a mutable object; the address is only read
        // from.
        field.type->Write(field.at(const_cast<void*>(value)), out);
    }
    out += '}';
}

}
