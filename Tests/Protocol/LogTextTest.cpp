/*
 * Checks that the log text of a record masks secret fields and leaves the record as it was, and
 * which names count as secret.
 */
#include "Protocol/LogText.h"

#include <gameNetwork.pb.h>
#include <gtest/gtest.h>
#include <recharge.pb.h>

TEST(LogText, HidesSecrets) {
    gameNetwork::TokenLoginEvent login;
    login.set_token("secret");
    login.set_platformidentity("secret");
    login.set_equipmentidentity("secret");
    login.set_version("1.0");
    EXPECT_EQ(Protocol::LogText(login),
              R"({"token":"***","platformIdentity":"***","version":"1.0","equipmentIdentity":"***"})");
    EXPECT_EQ(login.token(), "secret") << "the record itself was masked";

    recharge::VerificationEvent verification;
    verification.set_receipt("secret");
    EXPECT_EQ(Protocol::LogText(verification), R"({"receipt":"***"})");

    for (const char* name : {"Token", "purchaseToken", "Set-Cookie"}) EXPECT_TRUE(Protocol::IsSecret(name)) << name;
    // The end of a name decides: purchaseToken is secret, tokenAddress is not, and "ken" is only a
    // part of the word.
    for (const char* name : {"", "ken", "tokenAddress"}) EXPECT_FALSE(Protocol::IsSecret(name)) << name;
}
