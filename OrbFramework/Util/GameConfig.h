#pragma once

#include <boost/describe/enum.hpp>
#include <string>

namespace OrbFramework {

enum class GamePackageType { Dev = 1, Internal = 2, Release = 4, Material = 8, External = 16 };
BOOST_DESCRIBE_ENUM(GamePackageType, Dev, Internal, Release, Material, External)

struct GameConfigData {
    std::string buildTimestamp;  // shown as it is
    GamePackageType buildType{};
};

// How this build was made, and what that switches on.
class GameConfig {
public:
    // Reads gameConfig.json; throws when it is missing or broken, and switches nothing then.
    static void Initialize();

    static bool IsDev() { return Config.buildType == GamePackageType::Dev; }
    static bool Internaltest() { return Config.buildType == GamePackageType::Internal; }
    static bool IsRelease() { return Config.buildType == GamePackageType::Release; }
    static bool IsAdCreatives() { return Config.buildType == GamePackageType::Material; }
    static bool IsExperience() { return Config.buildType == GamePackageType::External; }

    static inline GameConfigData Config;
    // Stands in for the build's time unless it is empty, so that pictures of two builds can be compared.
    static inline std::string fixedTimestamp;
    // Off until the record is read, and in release builds.
    static inline bool LogOutputEnable = false;
    static inline bool LogViewerEnable = false;
    static inline bool DebugUIEnable = false;
};

}
