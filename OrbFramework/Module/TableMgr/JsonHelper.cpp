/*
 * Parses JSON text straight into typed variables. Read runs Boost.JSON's event parser over the
 * whole text, and Filler, its handler, turns each value into a call on the JsonType of the slot it
 * belongs to. A stack of open objects and lists decides that slot: the member chosen by the last
 * name, or a new element of the list. Values without a slot are passed over by counting their
 * depth, and the first value of a wrong kind stops the parser.
 */
#include "OrbFramework/Module/TableMgr/JsonHelper.h"

#include <algorithm>
#include <boost/json/basic_parser_impl.hpp>

namespace OrbFramework {

namespace {

namespace json = boost::json;
using boost::system::error_code;

// Puts each value that the parser meets where it belongs, without a tree in between.
class Filler {
public:
    // The parser demands these four limits of its handler; SIZE_MAX leaves the size of lists,
    // names and texts unrestricted.
    static constexpr size_t max_object_size = SIZE_MAX;
    static constexpr size_t max_array_size = SIZE_MAX;
    static constexpr size_t max_key_size = SIZE_MAX;
    static constexpr size_t max_string_size = SIZE_MAX;

    // The slot starts as the current member, so the outermost value, which has no name, lands in
    // it.
    Filler(std::string_view document, JsonSlot slot) : document(document), member(slot) {}

    bool on_object_begin(error_code& error) { return Open(&JsonType::OpenObject, error); }
    bool on_object_end(size_t, error_code&) { return Close(); }
    bool on_array_begin(error_code& error) { return Open(&JsonType::OpenList, error); }
    bool on_array_end(size_t, error_code&) { return Close(); }

    bool on_key_part(json::string_view part, size_t, error_code&) { return Collect(part); }
    bool on_key(json::string_view rest, size_t, error_code&) {
        // The parser points into the document unless it had escapes to replace.
        bool isEscaped =
            !collected.empty() || rest.data() < document.data() || rest.data() >= document.data() + document.size();
        name = rest;
        // The joined text is a temporary: escapedName keeps it alive for name, which Fail may
        // quote later.
        if (isEscaped) name = escapedName = TakeText(rest);
        // While something is skipped, the top of the stack isn't the object that holds this name,
        // so it must not be asked.
        if (skipped > 0) return true;
        Level& level = open.back();
        member = level.slot.type->Member(level.slot.value, {name, isEscaped}, level.next);
        return true;
    }

    bool on_string_part(json::string_view part, size_t, error_code&) { return Collect(part); }
    bool on_string(json::string_view rest, size_t, error_code& error) {
        std::string unescaped;
        std::string_view text = rest;
        if (!collected.empty()) text = unescaped = TakeText(rest);
        return Put(error, &JsonType::ReadText, text);
    }

    // What the parser makes of a number is not exact to the last digit: the type reads its text itself.
    bool on_number_part(json::string_view, error_code&) { return true; }
    bool on_int64(int64_t, json::string_view text, error_code& error) {
        return Put(error, &JsonType::ReadNumber, text);
    }
    bool on_uint64(uint64_t, json::string_view text, error_code& error) { return on_int64(0, text, error); }
    bool on_double(double, json::string_view text, error_code& error) { return on_int64(0, text, error); }

    bool on_bool(bool isTrue, error_code& error) { return Put(error, &JsonType::ReadBool, isTrue); }
    bool on_null(error_code& error) { return Put(error, &JsonType::ReadNull); }

    bool on_document_begin(error_code&) { return true; }
    bool on_document_end(error_code&) { return true; }
    bool on_comment_part(json::string_view, error_code&) { return true; }
    bool on_comment(json::string_view, error_code&) { return true; }

    const std::string& Problem() const { return problem; }

private:
    // An object or list that is being read.
    struct Level {
        JsonSlot slot;
        bool isList;
        size_t next = 0;
    };

    // Where the value that begins now belongs.
    JsonSlot Next() const {
        if (skipped > 0) return {};
        if (open.empty() || !open.back().isList) return member;
        // Append grows the list, so Next may run only once per value. The element's address holds
        // until the next Append, which comes after the element is complete.
        return open.back().slot.type->Append(open.back().slot.value);
    }

    template <class... Value>
    bool Put(error_code& error, bool (JsonType::*read)(void*, Value...) const, std::type_identity_t<Value>... value) {
        JsonSlot slot = Next();
        return !slot.type || (slot.type->*read)(slot.value, value...) || Fail(error);
    }

    bool Open(JsonSlot (JsonType::*begin)(void*) const, error_code& error) {
        JsonSlot slot = Next();
        if (!slot.type) {
            // With an unknown name before {"a":[1]}, the count goes to 1 at the brace and 2 at the
            // bracket, 1 is ignored, and the two closings bring it back to 0.
            skipped++;
            return true;
        }
        // The inner slot can differ from the outer one: an optional record answers with the record
        // it has just created.
        JsonSlot inner = (slot.type->*begin)(slot.value);
        if (!inner.type) return Fail(error);
        open.push_back({inner, begin == &JsonType::OpenList});
        return true;
    }

    bool Close() {
        if (skipped > 0)
            skipped--;
        else
            open.pop_back();
        return true;
    }

    bool Collect(std::string_view part) {
        collected += part;
        return true;
    }
    std::string TakeText(std::string_view rest) {
        collected += rest;
        // Leaves collected empty, which on_key and on_string take as the sign that no pieces came
        // before.
        return std::exchange(collected, {});
    }

    bool Fail(error_code& error) {
        problem = name.empty() ? "the wrong kind of value" : fmt::format("\"{}\" holds the wrong kind of value", name);
        error = json::error::syntax;
        return false;
    }

    std::string_view document;
    JsonSlot member;  // where the value after the last name belongs
    std::vector<Level> open;
    size_t skipped = 0;     // depth below a name that nobody knows
    std::string_view name;  // the last one
    std::string escapedName;
    std::string collected;  // pieces of a text with escapes
    std::string problem;
};

}

// After a failure the variable keeps whatever was read before the problem; the template overload
// throws it away. The problem text is written only on failure, and only if asked for.
bool JsonHelper::Read(std::string_view text, JsonSlot slot, std::string* problem) {
    json::parse_options options;
    options.max_depth = 200;
    options.allow_invalid_utf8 = true;  // saved exchanges hold bytes, and are written as they are
    json::basic_parser<Filler> parser(options, text, slot);
    error_code error;
    size_t read = parser.write_some(false, text.data(), text.size(), error);
    // The parser can finish the value before the text ends without reporting an error, as with a
    // second value after the first.
    if (!error && read < text.size()) error = json::error::extra_data;
    if (!error) return true;
    if (problem) {
        auto line = 1 + std::count(text.begin(), text.begin() + static_cast<ptrdiff_t>(read), '\n');
        const std::string& found = parser.handler().Problem();
        *problem = fmt::format("line {}: {}", line, found.empty() ? error.message() : found);
    }
    return false;
}

}
