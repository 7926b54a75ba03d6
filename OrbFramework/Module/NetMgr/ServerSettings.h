#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

namespace OrbFramework {

// A server that developers may choose.
struct ServerPreset {
    std::string name;
    std::string server;  // its address
};
BOOST_DESCRIBE_STRUCT(ServerPreset, (), (name, server))

// Where the servers are, and what the game server's packets are scrambled with: Content/Servers.json.
struct ServerSettings {
    std::string webApi;        // scheme and host
    std::string gameServer;    // host and port
    std::string updateServer;  // host and perhaps port
    std::string translator;    // scheme and host, up to the country's suffix
    std::string storePage;     // where players find the newest version of the app
    std::string encryptMap;    // what each byte of a request's body becomes: 256 of them, in hexadecimal
    std::string decryptMap;    // the same for what the server sends
    // For downloaded packages. The first stands for the address that the server gives this version.
    std::vector<ServerPreset> assetServers;

    // Read at the first call; throws when the file is missing or broken.
    static ServerSettings& Get();
};
BOOST_DESCRIBE_STRUCT(ServerSettings, (),
                      (webApi, gameServer, updateServer, translator, storePage, encryptMap, decryptMap, assetServers))

}
