#pragma once

#include <array>
#include <cstdint>
#include <string_view>

namespace OrbFramework {

// What goes before the body of a packet. The two directions differ: the game sends 19 bytes, big-endian, the server 23,
// little-endian, the last four without a meaning.
struct PackageHeader {
    static constexpr int HEADER_LENGTH = 23;  // of the server's
    static constexpr int SENT_LENGTH = 19;
    static constexpr std::string_view FLAG = "MW";

    int32_t totalLength = HEADER_LENGTH;  // with the header
    std::array<char, 2> flag{FLAG[0], FLAG[1]};
    int32_t cmd = 0;
    uint8_t encryptCode = 0;
    int32_t flow = 0;
    int32_t responseCode = 0;

    static PackageHeader GetMsgHeader(int32_t cmd, int32_t flow);
    bool HasFlag() const { return std::string_view(flag.data(), flag.size()) == FLAG; }

    std::array<char, SENT_LENGTH> GetBytes() const;
    // Throws for fewer than 23 bytes.
    static PackageHeader Parse(std::string_view bytes);
};

}
