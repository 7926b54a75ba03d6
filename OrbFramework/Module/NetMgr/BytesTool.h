/*
 * Converts between raw bytes and single values for a caller who holds both the buffer and the
 * position. Reads go through Take and writes through Put; both let Check test the range first, so
 * a value that doesn't fit leaves the position where it was. Texts are a 32-bit length followed by
 * that many bytes.
 */
#pragma once

#include <boost/endian/conversion.hpp>
#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>

namespace OrbFramework {

// Reads and writes single values, little-endian, at a position that moves on past them. Beyond the end it throws.
class BytesTool {
public:
    static uint8_t ReadByte(std::string_view bytes, size_t& position) { return Read<uint8_t>(bytes, position); }
    static char ReadChar(std::string_view bytes, size_t& position) { return Take(bytes, position, 1).front(); }
    // Always two bytes, as a view into the caller's buffer that is valid only as long as that is.
    static std::string_view ReadChars(std::string_view bytes, size_t& position) { return Take(bytes, position, 2); }
    static int16_t ReadInt16(std::string_view bytes, size_t& position) { return Read<int16_t>(bytes, position); }
    static int32_t ReadInt32(std::string_view bytes, size_t& position) { return Read<int32_t>(bytes, position); }
    static int64_t ReadInt64(std::string_view bytes, size_t& position) { return Read<int64_t>(bytes, position); }
    static float ReadFloat(std::string_view bytes, size_t& position) { return Read<float>(bytes, position); }
    static bool ReadBoolean(std::string_view bytes, size_t& position) { return ReadByte(bytes, position) != 0; }
    // A length of zero or less gives an empty text and moves the position by the four length bytes
    // alone. If the length is more than what is left, Take throws with the position already past
    // it.
    static std::string ReadString(std::string_view bytes, size_t& position) {
        int32_t size = ReadInt32(bytes, position);
        return size < 1 ? "" : std::string(Take(bytes, position, static_cast<size_t>(size)));
    }

    // Into bytes that are there already.
    static void Write(std::string& bytes, size_t& position, char value) { Put(bytes, position, {&value, 1}); }
    static void Write(std::string& bytes, size_t& position, std::string_view chars) { Put(bytes, position, chars); }
    static void Write(std::string& bytes, size_t& position, int32_t value) { PutNumber(bytes, position, value); }
    static void Write(std::string& bytes, size_t& position, float value) { PutNumber(bytes, position, value); }
    // The cast picks the overload for one byte. A plain bool would be promoted to int and take
    // four.
    static void WriteBoolean(std::string& bytes, size_t& position, bool value) {
        Write(bytes, position, static_cast<char>(value));
    }
    // Needs four bytes more than the text: "abc" takes seven, 3 0 0 0 and then the letters. The
    // length counts bytes, not characters.
    static void WriteString(std::string& bytes, size_t& position, std::string_view text) {
        Write(bytes, position, static_cast<int32_t>(text.size()));
        Put(bytes, position, text);
    }

private:
    // endian_load puts the number together from its bytes, so the source needn't be aligned and
    // the machine's own byte order doesn't matter.
    template <class Number>
    static Number Read(std::string_view bytes, size_t& position) {
        const char* source = Take(bytes, position, sizeof(Number)).data();
        return boost::endian::endian_load<Number, sizeof(Number), boost::endian::order::little>(
            reinterpret_cast<const unsigned char*>(source));
    }
    template <class Number>
    static void PutNumber(std::string& bytes, size_t& position, Number value) {
        unsigned char stored[sizeof(Number)];
        boost::endian::endian_store<Number, sizeof(Number), boost::endian::order::little>(stored, value);
        Put(bytes, position, {reinterpret_cast<const char*>(stored), sizeof stored});
    }
    static void Check(size_t size, size_t position, size_t count) {
        // The first test keeps the subtraction from wrapping below zero, and subtracting avoids a
        // sum that could overflow. With size 10 and position 8 two bytes are left, so a count of 3
        // throws.
        if (position > size || count > size - position) throw std::out_of_range("fewer bytes than asked for");
    }
    static std::string_view Take(std::string_view bytes, size_t& position, size_t count) {
        Check(bytes.size(), position, count);
        position += count;
        return bytes.substr(position - count, count);
    }
    // Overwrites and never lengthens, so the buffer must have its full size beforehand.
    static void Put(std::string& bytes, size_t& position, std::string_view source) {
        Check(bytes.size(), position, source.size());
        source.copy(bytes.data() + position, source.size());
        position += source.size();
    }
};

}
