/*
 * Takes packets out of chunks that may end anywhere. The state between calls is head, which
 * gathers an incomplete header, and missing, which counts the body bytes still to come; while
 * missing is above zero, Decode goes on with the body.
 */
#include "OrbFramework/Module/NetMgr/Decoder.h"

#include "OrbFramework/Util/Debug.h"

#include <algorithm>

namespace OrbFramework {

// Takes fewer than count when the chunk is shorter; callers see that from the size.
static std::string_view TakeFront(std::string_view& bytes, size_t count) {
    std::string_view front = bytes.substr(0, count);
    bytes.remove_prefix(front.size());
    return front;
}

void Decoder::Reset() {
    head.clear();
    coming = {};
    missing = 0;
}

std::vector<PackageBody>& Decoder::Decode(std::string_view bytes, bool decrypt) {
    packages.clear();
    while ((missing > 0 || ReadHeader(bytes)) && ReadBody(bytes, decrypt)) packages.push_back(std::move(coming));
    return packages;
}

// False when the chunk ends before the header does, or when it is none.
bool Decoder::ReadHeader(std::string_view& bytes) {
    head += TakeFront(bytes, PackageHeader::HEADER_LENGTH - head.size());
    if (head.size() < PackageHeader::HEADER_LENGTH) return false;
    PackageHeader header = PackageHeader::Parse(head);
    head.clear();
    if (!header.HasFlag() || header.totalLength > MAX_LENGTH) {
        Debug::Log([&] { return Format("{0},{1}", header.flag[0], header.flag[1]); });
        Debug::LogError("校验码 'M''W'验证失败");
        return false;
    }
    coming = {.cmd = header.cmd, .flow = header.flow, .data = {}, .responseCode = header.responseCode};
    // A total length below that of the header counts as an empty body, so missing can't become
    // negative.
    missing =
        static_cast<size_t>(std::max(header.totalLength, PackageHeader::HEADER_LENGTH) - PackageHeader::HEADER_LENGTH);
    coming.data.reserve(missing);
    return true;
}

bool Decoder::ReadBody(std::string_view& bytes, bool decrypt) {
    std::string_view part = TakeFront(bytes, missing);
    if (decrypt)
        DECRYPT_MAP.Append(coming.data, part);
    else
        coming.data += part;
    missing -= part.size();
    // True at once for an empty body, so a packet of a header alone is complete without further
    // bytes.
    return missing == 0;
}

}
