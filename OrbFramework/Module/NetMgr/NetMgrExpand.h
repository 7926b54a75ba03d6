#pragma once

#include <cstdint>
#include <string>
#include <utility>

namespace OrbFramework {

// What commands and response codes mean, for the log.
class NetMgrExpand {
public:
    // Reads the texts "cmd_config" and "responseCode_config"; throws when one is missing or broken.
    static void Initialize();

    static const std::string& GetCmdDescription(int32_t cmd);
    // The code as its text writes it, and what it means.
    static const std::pair<std::string, std::string>& GetRespondCodeDescription(int64_t code);
};

}
