#pragma once

#include <boost/describe.hpp>
#include <boost/mp11.hpp>
#include <charconv>
#include <fmt/format.h>
#include <iterator>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace OrbFramework {

class JsonType;

// A variable that a JSON value is read into. Without a type the value is skipped.
struct JsonSlot {
    void* value = nullptr;
    const JsonType* type = nullptr;
};

// A name in a JSON object. Members of structs match only names that stand in the text without escapes.
struct JsonName {
    std::string_view text;
    bool isEscaped = false;
};

// How the values of one type stand in JSON. A kind of value that a type doesn't take fails the whole document.
class JsonType {
public:
    virtual bool ReadNull(void*) const { return false; }
    virtual bool ReadBool(void*, bool) const { return false; }
    virtual bool ReadNumber(void*, std::string_view) const { return false; }
    virtual bool ReadText(void*, std::string_view) const { return false; }
    // Empty the value and give what the members or elements are asked of; none when it isn't an object or a list.
    virtual JsonSlot OpenObject(void*) const { return {}; }
    virtual JsonSlot OpenList(void*) const { return {}; }
    // `next` is where the object expects its next member, since most texts keep the order.
    virtual JsonSlot Member(void*, JsonName, size_t& /*next*/) const { return {}; }
    virtual JsonSlot Append(void*) const { return {}; }

    // Without white space.
    virtual void Write(const void*, std::string&) const {}

protected:
    ~JsonType() = default;
};

// The one description of a type: numbers, bools, texts, lists, optional records, text maps and described structs.
template <class T>
constexpr const JsonType& JsonTypeOf();

// A map from text to text in the order of its JSON object.
using TextMap = std::vector<std::pair<std::string, std::string>>;

template <class Number>
class JsonNumber final : public JsonType {
public:
    bool ReadNumber(void* value, std::string_view text) const override {
        const char* end = text.data() + text.size();
        auto [read, error] = std::from_chars(text.data(), end, *static_cast<Number*>(value));
        return error == std::errc() && read == end;
    }
    void Write(const void* value, std::string& out) const override {
        fmt::format_to(std::back_inserter(out), "{}", *static_cast<const Number*>(value));
    }
};

class JsonBool final : public JsonType {
public:
    bool ReadBool(void* value, bool isTrue) const override;
    void Write(const void* value, std::string& out) const override;
};

class JsonText final : public JsonType {
public:
    bool ReadNull(void* value) const override;
    bool ReadText(void* value, std::string_view text) const override;
    void Write(const void* value, std::string& out) const override;
};

class JsonTextMap final : public JsonType {
public:
    bool ReadNull(void* value) const override;
    JsonSlot OpenObject(void* value) const override;
    JsonSlot Member(void* map, JsonName name, size_t& next) const override;
    void Write(const void* value, std::string& out) const override;
};

template <class Element>
class JsonList final : public JsonType {
    using List = std::vector<Element>;

public:
    bool ReadNull(void* value) const override {
        static_cast<List*>(value)->clear();
        return true;
    }
    JsonSlot OpenList(void* value) const override {
        static_cast<List*>(value)->clear();
        return {value, this};
    }
    JsonSlot Append(void* list) const override {
        return {&static_cast<List*>(list)->emplace_back(), &JsonTypeOf<Element>()};
    }
    void Write(const void* value, std::string& out) const override {
        out += '[';
        for (const Element& element : *static_cast<const List*>(value)) {
            if (out.back() != '[') out += ',';
            JsonTypeOf<Element>().Write(&element, out);
        }
        out += ']';
    }
};

template <class Record>
class JsonOptional final : public JsonType {
public:
    bool ReadNull(void* value) const override {
        static_cast<std::optional<Record>*>(value)->reset();
        return true;
    }
    JsonSlot OpenObject(void* value) const override {
        return JsonTypeOf<Record>().OpenObject(&static_cast<std::optional<Record>*>(value)->emplace());
    }
    void Write(const void* value, std::string& out) const override {
        const auto& record = *static_cast<const std::optional<Record>*>(value);
        if (!record) return void(out += "null");
        JsonTypeOf<Record>().Write(&*record, out);
    }
};

// A described struct: its members in their order, then those of its bases.
class JsonStruct final : public JsonType {
public:
    struct Field {
        std::string_view name;
        void* (*at)(void* object);
        const JsonType* type;
    };

    constexpr JsonStruct(void (*reset)(void*), std::span<const Field> fields) : reset(reset), fields(fields) {}

    bool ReadNull(void* value) const override;
    JsonSlot OpenObject(void* value) const override;
    JsonSlot Member(void* object, JsonName name, size_t& next) const override;
    void Write(const void* value, std::string& out) const override;

private:
    void (*reset)(void*);
    std::span<const Field> fields;
};

namespace Detail {

template <class Struct, class Bases = boost::describe::describe_bases<Struct, boost::describe::mod_public>>
struct MembersOf;
template <class Struct, template <class...> class List, class... Bases>
struct MembersOf<Struct, List<Bases...>> {
    using Own = boost::describe::describe_members<Struct, boost::describe::mod_public>;
    using Type = boost::mp11::mp_append<Own, typename MembersOf<typename Bases::type>::Type...>;
};

// All of a struct's description is constant data: 74 row types would cost minutes of compiling otherwise.
template <class Struct, class Members = typename MembersOf<Struct>::Type>
struct StructFields;
template <class Struct, template <class...> class List, class... Members>
struct StructFields<Struct, List<Members...>> {
    template <auto member>
    static void* At(void* object) {
        return &(static_cast<Struct*>(object)->*member);
    }
    template <class Value, class Owner>
    static constexpr const JsonType* TypeOf(Value Owner::*) {
        return &JsonTypeOf<Value>();
    }
    static constexpr JsonStruct::Field fields[] = {{Members::name, &At<Members::pointer>, TypeOf(Members::pointer)}...};
};

template <class Struct>
void Reset(void* value) {
    std::destroy_at(static_cast<Struct*>(value));
    std::construct_at(static_cast<Struct*>(value));
}

template <class T>
inline constexpr JsonStruct jsonType{&Reset<T>, StructFields<T>::fields};
template <class T>
requires std::is_arithmetic_v<T>
inline constexpr JsonNumber<T> jsonType<T>;
template <>
inline constexpr JsonBool jsonType<bool>;
template <>
inline constexpr JsonText jsonType<std::string>;
template <>
inline constexpr JsonTextMap jsonType<TextMap>;
template <class T>
inline constexpr JsonList<T> jsonType<std::vector<T>>;
template <class T>
inline constexpr JsonOptional<T> jsonType<std::optional<T>>;

}

template <class T>
constexpr const JsonType& JsonTypeOf() {
    return Detail::jsonType<T>;
}

}
