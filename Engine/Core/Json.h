#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Core/Ref.h"

#include <boost/describe.hpp>
#include <boost/json.hpp>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

namespace json = boost::json;

class Asset;
class Component;
class SceneObject;

// Reads a whole text; a text that doesn't parse is one content error with its line, and gives none.
std::optional<json::value> ParseJson(std::string_view text, std::string_view file);

// Calls visitor(descriptor) for each described field of T and its bases; a descriptor has `name` and `pointer`.
template <class T, class Visitor>
void ForEachField(Visitor visitor) {
    using Fields =
        boost::describe::describe_members<T, boost::describe::mod_any_access | boost::describe::mod_inherited>;
    boost::mp11::mp_for_each<Fields>(visitor);
}

// "#rrggbb" or "#rrggbbaa"; none for anything else.
std::optional<Color> ParseColor(std::string_view text);

// Where values are being read: names the place in messages, and keeps what must wait until the whole tree stands.
class ReadContext {
public:
    explicit ReadContext(std::string_view file) : file(file) {}

    void Problem(std::string_view what) const;
    // For what needs the whole tree: references to objects are set when all of them are there.
    void Later(std::function<void()> action) { waiting.push_back(std::move(action)); }
    void RunWaiting();

    std::string file;
    std::string place;             // "Panel/Title: Label.text"
    SceneObject* owner = nullptr;  // whose component is being read

private:
    std::vector<std::function<void()>> waiting;
};

namespace Detail {
// Sets a reference to an object or its component by the path from `owner`; defined in Engine/Scene/Fields.h.
template <class T>
void Resolve(Ref<T>& out, SceneObject& owner, std::string_view path);
// The asset of this kind and name, or none with a content error.
template <class T>
T* LoadAsset(std::string_view name, const ReadContext& context);
}

void ReadValue(const json::value& value, bool& out, ReadContext& context);
void ReadValue(const json::value& value, std::string& out, ReadContext& context);
void ReadValue(const json::value& value, Vector2& out, ReadContext& context);
void ReadValue(const json::value& value, Vector3& out, ReadContext& context);
void ReadValue(const json::value& value, Rect& out, ReadContext& context);
// "#rrggbb", "#rrggbbaa" or [r, g, b, a].
void ReadValue(const json::value& value, Color& out, ReadContext& context);

// Reads a value as content holds it into numbers, described enumerations (by name or number), described structs,
// lists, maps, optionals, and references (assets by name, objects by path). A wrong kind is a content error and leaves
// the value as it was.
template <class T>
void ReadValue(const json::value& value, T& out, ReadContext& context);
// The same for one described field; false when there is no such.
template <class T>
bool ReadField(T& record, std::string_view name, const json::value& value, ReadContext& context);

namespace Detail {

template <class T>
void ReadNumber(const json::value& value, T& out, ReadContext& context) {
    boost::system::error_code error;
    T number = value.to_number<T>(error);
    if (error) return context.Problem("expects a number");
    out = number;
}

template <class T>
void ReadEnum(const json::value& value, T& out, ReadContext& context) {
    if (value.is_string()) {
        if (!boost::describe::enum_from_string(value.as_string().c_str(), out))
            context.Problem("unknown name \"" + std::string(value.as_string()) + "\"");
        return;
    }
    std::underlying_type_t<T> number{};
    ReadNumber(value, number, context);
    out = static_cast<T>(number);
}

template <class T>
void ReadStruct(const json::value& value, T& out, ReadContext& context) {
    if (!value.is_object()) return context.Problem("expects an object");
    for (const auto& [key, element] : value.as_object())
        if (!ReadField(out, key, element, context)) context.Problem("unknown field \"" + std::string(key) + "\"");
}

template <class T>
void ReadReference(const json::value& value, Ref<T>& out, ReadContext& context) {
    if (value.is_null()) return void(out = nullptr);
    if (!value.is_string()) return context.Problem("expects a name");
    std::string name(value.as_string());
    if constexpr (std::is_base_of_v<Asset, T>) {
        out = LoadAsset<T>(name, context);
    } else {
        context.Later([&out, name, owner = context.owner, place = context.place, &context] {
            Resolve(out, *owner, name);
            if (out) return;
            context.place = place;
            context.Problem("finds no \"" + name + "\" of this kind");
        });
    }
}

template <class T>
constexpr bool isList = false;
template <class T>
constexpr bool isList<std::vector<T>> = true;
template <class T>
constexpr bool isOptional = false;
template <class T>
constexpr bool isOptional<std::optional<T>> = true;
template <class T>
constexpr bool isTextMap = false;
template <class T>
constexpr bool isTextMap<std::map<std::string, T>> = true;
template <class T>
constexpr bool isReference = false;
template <class T>
constexpr bool isReference<Ref<T>> = true;
template <class T>
constexpr bool isReference<Maybe<T>> = true;

}

template <class T>
void ReadValue(const json::value& value, T& out, ReadContext& context) {
    if constexpr (std::is_arithmetic_v<T>) {
        Detail::ReadNumber(value, out, context);
    } else if constexpr (std::is_enum_v<T>) {
        Detail::ReadEnum(value, out, context);
    } else if constexpr (Detail::isReference<T>) {
        Detail::ReadReference(value, out, context);
    } else if constexpr (Detail::isOptional<T>) {
        if (value.is_null()) return out.reset();
        ReadValue(value, out.emplace(), context);
    } else if constexpr (Detail::isList<T>) {
        if (!value.is_array()) return context.Problem("expects a list");
        out.clear();
        out.resize(value.as_array().size());  // first, so that elements stay where references to them point
        for (size_t i = 0; i < out.size(); i++) ReadValue(value.as_array()[i], out[i], context);
    } else if constexpr (Detail::isTextMap<T>) {
        if (!value.is_object()) return context.Problem("expects an object");
        out.clear();
        for (const auto& [key, element] : value.as_object()) ReadValue(element, out[std::string(key)], context);
    } else {
        static_assert(boost::describe::has_describe_members<T>::value, "describe the struct to read it");
        Detail::ReadStruct(value, out, context);
    }
}

template <class T>
bool ReadField(T& record, std::string_view name, const json::value& value, ReadContext& context) {
    bool isFound = false;
    ForEachField<T>([&](auto field) {
        if (isFound || name != field.name) return;
        isFound = true;
        ReadValue(value, record.*field.pointer, context);
    });
    return isFound;
}

}
