// The packages of the wire schemas under the names that stored requests and log lines use for them.
//
//     GameNetworkData::GameData game;   // the same class as gameNetworkData::GameData
//
// Never `using namespace` one of them: over a hundred messages bear the name of a command.
#pragma once

namespace client {}
namespace cmd {}
namespace error {}
namespace gameNetwork {}
namespace gameNetworkData {}
namespace recharge {}

namespace Client = client;
namespace Cmd = cmd;
namespace Error = error;
namespace GameNetwork = gameNetwork;
namespace GameNetworkData = gameNetworkData;
namespace Recharge = recharge;
