#pragma once

#include <array>
#include <string>
#include <string_view>

namespace OrbFramework {

// Puts another byte in the place of each. Keeps packets from being read in passing, no more.
class ByteMap {
public:
    // 256 bytes in hexadecimal; throws for anything else.
    explicit ByteMap(std::string_view hex);

    char operator[](char byte) const { return bytes[static_cast<unsigned char>(byte)]; }
    void Append(std::string& out, std::string_view source) const;

private:
    std::array<char, 256> bytes;
};

}
