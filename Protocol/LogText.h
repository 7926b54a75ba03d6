// A record as JSON for the log: set fields only, under their schema names, with the values of secrets masked.
//
//     log.Info("login request {}", Protocol::LogText(request)); // {"token":"***","version":"1.0"}
//
// Texts that don't come from records ask IsSecret for each of their members.
#pragma once

#include "Protocol/Encoding.h"

#include <string>
#include <string_view>

namespace Protocol {

inline constexpr std::string_view maskedSecret = "***";

std::string LogText(const Record& record);
bool IsSecret(std::string_view fieldName);  // in any case of letters

}
