/*
 * Writes the header of a request and reads that of a server packet, field by field at fixed places
 * without padding. Parse doesn't judge the flag; its caller has to ask HasFlag.
 */
#include "OrbFramework/Module/NetMgr/PackageHeader.h"

#include "OrbFramework/Module/NetMgr/BytesTool.h"

namespace OrbFramework {

// The length stays at its default of 23 until the caller sets it.
PackageHeader PackageHeader::GetMsgHeader(int32_t cmd, int32_t flow) {
    PackageHeader header;
    header.cmd = cmd;
    header.flow = flow;
    return header;
}

std::array<char, PackageHeader::SENT_LENGTH> PackageHeader::GetBytes() const {
    std::array<char, SENT_LENGTH> bytes{};
    auto put = [&](size_t place, int32_t value) {
        boost::endian::store_big_s32(reinterpret_cast<unsigned char*>(&bytes[place]), value);
    };
    // The fields fill places 0, 4, 6, 10, 11 and 15, up to 19. Command 4097 becomes 00 00 10 01 at
    // places 6 to 9.
    put(0, totalLength);
    bytes[4] = flag[0], bytes[5] = flag[1];
    put(6, cmd);
    bytes[10] = static_cast<char>(encryptCode);
    put(11, flow);
    put(15, responseCode);
    return bytes;
}

PackageHeader PackageHeader::Parse(std::string_view bytes) {
    PackageHeader header;
    size_t position = 0;
    header.totalLength = BytesTool::ReadInt32(bytes, position);
    BytesTool::ReadChars(bytes, position).copy(header.flag.data(), header.flag.size());
    header.cmd = BytesTool::ReadInt32(bytes, position);
    header.encryptCode = BytesTool::ReadByte(bytes, position);
    header.flow = BytesTool::ReadInt32(bytes, position);
    header.responseCode = BytesTool::ReadInt32(bytes, position);
    // Read for the check of the length alone: it brings the 19 bytes so far to 23.
    BytesTool::ReadInt32(bytes, position);
    return header;
}

}
