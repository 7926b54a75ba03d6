/*
 * Fills a DeviceInfo from the running system: kernel name, hardware model, a stored random id and
 * the locale. A system name, model or locale that can't be found leaves the default of its field.
 * App::SetDataFolder has to come before Detect, since the id is kept in that folder.
 */
#include "Engine/Device/Device.h"

#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"

#include <cstdlib>
#include <fmt/format.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <random>
#include <sys/utsname.h>

namespace Engine {

namespace {

// Looks for an address on an interface that is up and leads out of the machine.
Reachability LookForNetwork() {
    ifaddrs* list = nullptr;
    if (getifaddrs(&list) != 0) return Reachability::None;
    auto found = Reachability::None;
    for (const ifaddrs* entry = list; entry; entry = entry->ifa_next) {
        bool leadsOut =
            entry->ifa_flags & IFF_UP && entry->ifa_flags & IFF_RUNNING && !(entry->ifa_flags & IFF_LOOPBACK);
        // An interface may have no address at all, and then the pointer is null.
        int family = entry->ifa_addr ? entry->ifa_addr->sa_family : AF_UNSPEC;
        if (leadsOut && (family == AF_INET || family == AF_INET6)) found = Reachability::LocalNetwork;
    }
    freeifaddrs(list);
    return found;
}

std::string FirstLine(const char* file) {
    std::string text = Files::Read(file).value_or("");
    return text.substr(0, text.find('\n'));
}

std::string KeptUniqueId() {
    auto file = App::DataFolder() / "device-id";
    // An empty file counts as no id, and a new one is drawn.
    if (auto id = Files::Read(file); id && !id->empty()) return *id;
    std::random_device random;
    // Four 32-bit draws, each padded to eight hex digits, give 32 characters.
    std::string id = fmt::format("{:08x}{:08x}{:08x}{:08x}", random(), random(), random(), random());
    Files::Replace(file, id);
    return id;
}

}

DeviceInfo Device::Detect() {
    DeviceInfo found;
    utsname system{};
    if (uname(&system) == 0) found.systemName = fmt::format("{} {}", system.sysname, system.release);
    if (auto model = FirstLine("/sys/devices/virtual/dmi/id/product_name"); !model.empty()) found.model = model;
    found.uniqueId = KeptUniqueId();
    // The function is stored, not its result, so each query looks at the interfaces anew.
    found.reachability = LookForNetwork;

    // "zh_CN.UTF-8"; plain "C" says nothing about the player.
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(variable);
        std::string locale = value ? value : "";
        // The length is checked first so that index 2 and the two substrings exist. "C.UTF-8" has
        // a 'U' there and is passed over, and the next variable gets its turn.
        if (locale.size() < 5 || locale[2] != '_') continue;
        found.language = locale.substr(0, 2);
        found.country = locale.substr(3, 2);
        break;
    }
    return found;
}

}
