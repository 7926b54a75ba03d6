/*
 * Turns 512 hexadecimal digits into a table and sends bytes through it.
 */
#include "OrbFramework/Module/NetMgr/ByteMap.h"

#include <algorithm>
#include <boost/algorithm/hex.hpp>
#include <stdexcept>

namespace OrbFramework {

ByteMap::ByteMap(std::string_view hex) {
    std::string read;
    // Other texts aren't decoded at all: read stays empty, and the size check below throws.
    if (hex.size() == 2 * bytes.size() && std::all_of(hex.begin(), hex.end(), [](char c) { return isxdigit(c); }))
        boost::algorithm::unhex(hex.begin(), hex.end(), std::back_inserter(read));
    if (read.size() != bytes.size()) throw std::invalid_argument("a byte map has 256 bytes in hexadecimal");
    std::copy(read.begin(), read.end(), bytes.begin());
}

// Keeps what out already holds. The source mustn't lie within out, as the resize may move its
// memory.
void ByteMap::Append(std::string& out, std::string_view source) const {
    size_t start = out.size();
    out.resize(start + source.size());
    std::transform(source.begin(), source.end(), out.begin() + static_cast<ptrdiff_t>(start),
                   [this](char byte) { return (*this)[byte]; });
}

}
