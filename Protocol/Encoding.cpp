/*
 * Writes records as bytes that are equal for equal records, reads them back and compares records
 * by these bytes. Decode first parses the input as it is; only when that fails does it mend the
 * texts in a copy and try once more.
 */
#include "Protocol/Encoding.h"

#include <fmt/format.h>
#include <google/protobuf/descriptor.h>
#include <google/protobuf/io/coded_stream.h>
#include <google/protobuf/io/zero_copy_stream_impl_lite.h>
#include <google/protobuf/stubs/common.h>
#include <google/protobuf/wire_format_lite.h>
#include <limits>
#include <span>

namespace Protocol {

namespace {

using google::protobuf::Descriptor;
using google::protobuf::FieldDescriptor;
using google::protobuf::internal::WireFormatLite;

bool Parse(std::string_view bytes, Record& record) {
    return record.ParseFromArray(bytes.data(), static_cast<int>(bytes.size()));
}

// Each bad byte becomes one '?', so the length stays the same and the length prefixes around the
// text stay right.
void MendText(std::span<char> text) {
    const std::string original(text.data(), text.size());
    google::protobuf::internal::UTF8CoerceToStructurallyValid(original, text.data(), '?');
}

// Overwrites what isn't UTF-8 in the texts of an encoding, in place; stops where the encoding itself is damaged.
void MendTexts(std::span<char> bytes, const Descriptor& type) {
    const auto* first = reinterpret_cast<const uint8_t*>(bytes.data());
    google::protobuf::io::CodedInputStream stream(first, static_cast<int>(bytes.size()));
    // The tag is 0 at the end of the bytes and also when it can't be read.
    while (const uint32_t tag = stream.ReadTag()) {
        if (WireFormatLite::GetTagWireType(tag) != WireFormatLite::WIRETYPE_LENGTH_DELIMITED) {
            if (!WireFormatLite::SkipField(&stream, tag)) return;
            continue;
        }
        int length = 0;
        if (!stream.ReadVarintSizeAsInt(&length)) return;
        const auto start = static_cast<size_t>(stream.CurrentPosition());
        // A length that reaches past the end fails here, before `subspan` is taken with it.
        if (!stream.Skip(length)) return;

        // Unknown numbers give null and stay untouched, as do fields of type bytes. Map entries
        // count as messages, so their texts are reached too.
        const auto* field = type.FindFieldByNumber(WireFormatLite::GetTagFieldNumber(tag));
        const auto value = bytes.subspan(start, static_cast<size_t>(length));
        if (field && field->type() == FieldDescriptor::TYPE_STRING) MendText(value);
        if (field && field->type() == FieldDescriptor::TYPE_MESSAGE) MendTexts(value, *field->message_type());
    }
}

}

std::string Encode(const Record& record) {
    // ByteSizeLong also stores the sizes that SerializeWithCachedSizes relies on, so it must run
    // first.
    std::string bytes(record.ByteSizeLong(), '\0');
    google::protobuf::io::ArrayOutputStream array(bytes.data(), static_cast<int>(bytes.size()));
    google::protobuf::io::CodedOutputStream stream(&array);
    // Without this the order of map entries could differ between equal records, and Equals would
    // fail.
    stream.SetSerializationDeterministic(true);
    record.SerializeWithCachedSizes(&stream);
    return bytes;
}

void Decode(std::string_view bytes, Record& record) {
    // The parser takes its length as an int; longer input goes straight to the error.
    constexpr size_t longest = std::numeric_limits<int>::max();
    if (bytes.size() <= longest) {
        if (Parse(bytes, record)) return;
        // The library writes a text that isn't UTF-8 but doesn't take it back: a broken name must not cost the save.
        std::string mended(bytes);
        MendTexts(mended, *record.GetDescriptor());
        // If mending changed nothing, the fault lies elsewhere and a second try would fail the
        // same way.
        if (mended != bytes && Parse(mended, record)) return;
    }
    // A failed parse can leave some fields filled.
    record.Clear();
    throw DecodeError(fmt::format("{} bytes are no {}", bytes.size(), record.GetTypeName()));
}

bool Equals(const Record& left, const Record& right) {
    // Different types can have the same bytes, so the type is compared first. The size then
    // settles many cases without encoding.
    return left.GetDescriptor() == right.GetDescriptor() && left.ByteSizeLong() == right.ByteSizeLong() &&
           Encode(left) == Encode(right);
}

}
