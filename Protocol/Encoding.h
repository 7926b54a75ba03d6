// Whole records to bytes and back. Save files and packet bodies hold exactly these bytes.
//
//     std::string bytes = Protocol::Encode(game);
//     if (bytes != lastWritten) ...                                   // equal records have equal bytes
//     auto game = Protocol::Decode<gameNetworkData::GameData>(bytes); // throws DecodeError on damaged input
//     if (Protocol::Equals(hero, savedHero)) ...
#pragma once

#include <google/protobuf/message.h>
#include <stdexcept>
#include <string>
#include <string_view>

namespace Protocol {

using Record = google::protobuf::Message;

// The bytes are no encoding of the record; nothing of them may be used.
struct DecodeError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Maps are written by ascending key.
std::string Encode(const Record& record);

// Replaces the record's content; after a DecodeError the record is empty. Bytes that aren't UTF-8 in a text become '?'.
void Decode(std::string_view bytes, Record& record);

template <class T>
T Decode(std::string_view bytes) {
    T record;
    Decode(bytes, record);
    return record;
}

// Field by field, the unknown fields too: lists in order, maps in any order, an absent record differs from an empty
// one.
bool Equals(const Record& left, const Record& right);

}
