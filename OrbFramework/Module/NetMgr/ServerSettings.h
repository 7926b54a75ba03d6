#pragma once

#include <boost/describe/class.hpp>
#include <string>

namespace OrbFramework {

// Where the servers are, and what the game server's packets are scrambled with: Content/Servers.json.
struct ServerSettings {
    std::string webApi;        // scheme and host
    std::string gameServer;    // host and port
    std::string updateServer;  // host and perhaps port
    std::string translator;    // scheme and host, up to the country's suffix
    std::string encryptMap;    // what each byte of a request's body becomes: 256 of them, in hexadecimal
    std::string decryptMap;    // the same for what the server sends

    // Read at the first call; throws when the file is missing or broken.
    static ServerSettings& Get();
};
BOOST_DESCRIBE_STRUCT(ServerSettings, (), (webApi, gameServer, updateServer, translator, encryptMap, decryptMap))

}
