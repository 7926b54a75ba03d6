/*
 * Loads the build's record into the shared Config and derives the debugging switches from it. A
 * fixedTimestamp has to be set before Initialize to have an effect.
 */
#include "OrbFramework/Util/GameConfig.h"

#include "Engine/Assets/Assets.h"
#include "Engine/Core/Log.h"
#include "OrbFramework/Util/EnumText.h"
#include "OrbFramework/Util/Format.h"

#include <boost/json.hpp>
#include <stdexcept>

namespace OrbFramework {

void GameConfig::Initialize() {
    const auto file = Engine::Assets::ReadOwnFile("gameConfig.json");
    if (!file) throw std::runtime_error("the build has no gameConfig.json");
    boost::json::value text = boost::json::parse(*file);
    GameConfigData data{std::string(text.at("buildTimestamp").as_string()),
                        static_cast<GamePackageType>(text.at("buildType").to_number<int>())};
    // The cast takes any number, so 3, which is no enumerator, is caught here, before Config
    // changes.
    if (!IsEnumValue<GamePackageType>(static_cast<int>(data.buildType)))
        throw std::runtime_error("gameConfig names an unknown build type");
    if (!fixedTimestamp.empty()) data.buildTimestamp = fixedTimestamp;
    Config = std::move(data);
    Engine::Log::Info(Format("读取本地游戏配置：{0},{1}", *file, Config.buildType));
    // Only Release turns these off; Material and External builds keep them.
    LogOutputEnable = LogViewerEnable = DebugUIEnable = !IsRelease();
}

}
