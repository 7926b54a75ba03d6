// Every record of the schemas by its code name: its package with a capital, a point and its own name.
//
//     Protocol::CodeName(request)                            // "GameNetwork.SendExchangeCode"
//     auto request = Protocol::NewRecord("GameNetworkData.IdMsg"); // empty; nullptr if there is no such record
//     Protocol::Decode(storedBytes, *request);
#pragma once

#include "Protocol/Encoding.h"

#include <memory>
#include <string>
#include <string_view>

namespace Protocol {

std::string CodeName(const Record& record);
std::unique_ptr<Record> NewRecord(std::string_view codeName);

}
