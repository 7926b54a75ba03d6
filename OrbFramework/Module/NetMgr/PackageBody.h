#pragma once

#include "OrbFramework/Util/Format.h"

namespace OrbFramework {

// A packet of the server, unscrambled.
struct PackageBody {
    int32_t cmd = 0;
    int32_t flow = 0;
    std::string data;
    int32_t responseCode = 0;

    std::string ToText() const { return Format("cmd:{0}, flow:{1}", cmd, flow); }
};

}
