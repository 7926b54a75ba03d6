#pragma once

#include "OrbFramework/Module/NetMgr/ByteMap.h"
#include "OrbFramework/Module/NetMgr/PackageHeader.h"

namespace OrbFramework {

// Builds the packets that the game sends.
class Encoder {
public:
    explicit Encoder(const ByteMap& map) : ENCRYPT_MAP(map) {}

    // Valid until the next call. Sets the header's length.
    const std::string& Encode(PackageHeader header, std::string_view data, bool encrypt = true);

private:
    ByteMap ENCRYPT_MAP;
    std::string packet;  // reused, so that a packet costs no allocation
};

}
