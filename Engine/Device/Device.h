#pragma once

#include <string>

namespace Engine {

enum class Reachability { None, MobileData, LocalNetwork };

struct DeviceInfo {
    std::string model = "Desktop";
    std::string systemName = "Linux";
    std::string uniqueId = "desktop";
    std::string packageId = "";
    std::string platform = "Android";  // which store's build of the game this is
    std::string language = "zh";       // "zh", "en"
    std::string country = "CN";
    Reachability (*reachability)() = [] { return Reachability::LocalNetwork; };
};

// The machine the game runs on. The host installs what it finds; tests install what they need.
class Device {
public:
    static const std::string& Model() { return info.model; }
    static const std::string& SystemName() { return info.systemName; }
    static const std::string& UniqueId() { return info.uniqueId; }
    static const std::string& PackageId() { return info.packageId; }
    static const std::string& Platform() { return info.platform; }
    static const std::string& Language() { return info.language; }
    static const std::string& Country() { return info.country; }
    static Reachability NetworkReachability() { return info.reachability(); }

    static void Install(DeviceInfo newInfo) { info = std::move(newInfo); }
    // This machine. Its unique id is drawn once and kept in the data folder.
    static DeviceInfo Detect();

private:
    static inline DeviceInfo info;
};

}
