#pragma once

#include <functional>
#include <string>

namespace gameNetworkData {
enum PlatformType : int;
}

namespace Game {

// One login with an account of another platform.
struct ThirdPartyInfo {
    gameNetworkData::PlatformType platform{};
    bool isLogin = false;
    std::string nickName, avatarUrl;
    std::string platformId;     // of the account
    std::string platformToken;  // proves it: never log it
};

// Signs the player in with an account of another platform, through the phone. A new login replaces the one that still
// waits for its answer; for some platforms the phone has no login, and no answer comes.
class ThirdPartyMgr {
public:
    using Platform = gameNetworkData::PlatformType;
    using Success = std::function<void(const ThirdPartyInfo&)>;
    using Failure = std::function<void(const std::string& reason)>;

    static void LoginIntent(Platform type, Success success, Failure failed);
    // Without asking the player.
    static void LoginSilently(Platform type, Success success, Failure failed);
    static void Logout(Platform type);

    // The phone's answers.
    static void LoginSuccessful(const std::string& message);
    static void LoginFailed(const std::string& message);

private:
    static void Begin(Platform type, Success success, Failure failed);

    static inline ThirdPartyInfo currentThirdPartInfo;
    static inline Success Callback_LoginSuccessful;
    static inline Failure Callback_LoginFailed;
};

}
