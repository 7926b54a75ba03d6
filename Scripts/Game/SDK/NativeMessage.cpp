/*
 * Turns a JSON object into a map of texts: a string comes without its quotes, other values in
 * their JSON form, so 7 becomes "7".
 */
#include "Scripts/Game/SDK/NativeMessage.h"

#include <boost/json.hpp>

namespace Game {

NativeMembers ReadNativeMessage(std::string_view message) {
    boost::system::error_code error;
    boost::json::value value = boost::json::parse(message, error);
    NativeMembers members;
    if (error || !value.is_object()) return members;
    for (const auto& [name, member] : value.as_object())
        members[name] = member.is_string() ? std::string(member.as_string()) : boost::json::serialize(member);
    return members;
}

}
