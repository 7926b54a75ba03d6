#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>

namespace Game {

// The members of a JSON object that the phone sends, as texts. Empty for anything else.
using NativeMembers = std::map<std::string, std::string, std::less<>>;
NativeMembers ReadNativeMessage(std::string_view message);

}
