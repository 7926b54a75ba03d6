#pragma once

#include "OrbFramework/Module/NetMgr/ByteMap.h"
#include "OrbFramework/Module/NetMgr/PackageBody.h"
#include "OrbFramework/Module/NetMgr/PackageHeader.h"

#include <vector>

namespace OrbFramework {

// Cuts the server's stream into packets. Each byte of a body is copied once: from the chunk to its packet.
class Decoder {
public:
    // No packet of the server comes near it: a larger one is taken for a broken stream.
    static constexpr int32_t MAX_LENGTH = 16 << 20;

    explicit Decoder(const ByteMap& map) : DECRYPT_MAP(map) {}

    // The packets that this chunk completes, in their order; valid until the next call. After a header without the
    // check characters the rest of the chunk is lost, and the next chunk must begin with a header.
    std::vector<PackageBody>& Decode(std::string_view bytes, bool decrypt = true);
    // Forgets a packet that has come in part: for each new connection.
    void Reset();

private:
    bool ReadHeader(std::string_view& bytes);
    bool ReadBody(std::string_view& bytes, bool decrypt);

    ByteMap DECRYPT_MAP;
    std::string head;    // of the packet that is coming
    PackageBody coming;  // once its header is complete
    size_t missing = 0;  // bytes of its body
    std::vector<PackageBody> packages;
};

}
