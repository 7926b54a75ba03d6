/*
 * Puts the header's bytes and then the body into one reused string; only the body is encrypted.
 */
#include "OrbFramework/Module/NetMgr/Encoder.h"

#include <boost/numeric/conversion/cast.hpp>

namespace OrbFramework {

const std::string& Encoder::Encode(PackageHeader header, std::string_view data, bool encrypt) {
    // Throws above 2147483647, before the packet is touched.
    header.totalLength = boost::numeric_cast<int32_t>(PackageHeader::SENT_LENGTH + data.size());
    const auto head = header.GetBytes();
    packet.assign(head.begin(), head.end());
    if (encrypt)
        ENCRYPT_MAP.Append(packet, data);
    else
        packet += data;
    return packet;
}

}
