#include "OrbFramework/Module/NetMgr/ServerSettings.h"

#include "Engine/Assets/TextAsset.h"
#include "OrbFramework/Module/TableMgr/JsonHelper.h"

#include <stdexcept>

namespace OrbFramework {

static ServerSettings Read() {
    // Never from a downloaded package: it could send the players to other servers.
    const auto* file = Engine::Assets::Load<Engine::TextAsset>("Servers");
    if (!file) throw std::runtime_error("the build has no Servers.json");
    std::string problem;
    auto settings = JsonHelper::Read<ServerSettings>(file->Text(), &problem);
    if (!settings) throw std::runtime_error("Servers.json: " + problem);
    return *std::move(settings);
}

ServerSettings& ServerSettings::Get() {
    static ServerSettings settings = Read();
    return settings;
}

}
