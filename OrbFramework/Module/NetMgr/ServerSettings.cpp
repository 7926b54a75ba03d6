/*
 * Reads the server settings from the build's own JSON file once and shares them with all callers.
 */
#include "OrbFramework/Module/NetMgr/ServerSettings.h"

#include "Engine/Assets/Assets.h"
#include "OrbFramework/Module/TableMgr/JsonHelper.h"

#include <stdexcept>

namespace OrbFramework {

static ServerSettings Read() {
    const auto file = Engine::Assets::ReadOwnFile("Servers.json");
    if (!file) throw std::runtime_error("the build has no Servers.json");
    std::string problem;
    auto settings = JsonHelper::Read<ServerSettings>(*file, &problem);
    if (!settings) throw std::runtime_error("Servers.json: " + problem);
    return *std::move(settings);
}

ServerSettings& ServerSettings::Get() {
    // Initialized once even when threads race for it. If Read throws, the next call tries again.
    // Callers share this one object, so changes to it are seen by all.
    static ServerSettings settings = Read();
    return settings;
}

}
