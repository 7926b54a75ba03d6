/*
 * Checks how ThirdPartyMgr turns the phone's login messages into calls of the success or the
 * failure callback.
 */
#include "Scripts/Game/ThirdParty/ThirdPartyMgr.h"

#include "Scripts/Support/NewPlayer.h"
#include "Scripts/Support/PhoneNotes.h"

using namespace Game;
using gameNetworkData::PlatformType;

TEST_F(NewPlayer, LogsInWithAnAccountOfAnotherPlatform) {
    PhoneNotes phone;
    std::vector<std::string> heard;
    auto logIn = [&](PlatformType type, const std::string& caller) {
        ThirdPartyMgr::LoginIntent(
            type, [&heard, caller](const ThirdPartyInfo& info) { heard.push_back(caller + " " + info.platformId); },
            [&heard, caller](const std::string& reason) { heard.push_back(caller + " failed " + reason); });
    };
    // Neither callback is called, so "a" must not appear in what was heard.
    logIn(gameNetworkData::Facebook, "a");  // the phone knows no such login
    EXPECT_TRUE(phone.TakeCalls().empty());
    logIn(gameNetworkData::Google, "b");
    EXPECT_EQ(phone.TakeCalls(), std::vector<std::string>{"loginIntent 3"});
    phone.Tell("LoginIntentCallback_Successful", R"({"id":"moth","token":"hidden"})");
    RunFrame();
    // An id without a token doesn't count as a login and goes to the failure callback. All three
    // messages reach the callbacks of "b", though it asked just once.
    phone.Tell("LoginIntentCallback_Successful", R"({"id":"moth"})");
    RunFrame();
    phone.Tell("LoginIntentCallback_Failed", "cancelled");
    RunFrame();
    EXPECT_EQ(heard,
              (std::vector<std::string>{"b moth", "b failed the answer names no account", "b failed cancelled"}));
    // The token of the successful login must not get into the log.
    EXPECT_EQ(CountLogged("hidden"), 0);
}
