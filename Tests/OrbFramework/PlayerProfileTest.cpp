/*
 * Checks the cipher, the encrypted profile values built on it, and the entries kept for single
 * accounts. Values go through PlayerProfile into Preferences, which some cases read or alter
 * directly to see what is really stored. Whatever cannot be read back gives a default. The current
 * account and the server's time are set by the tests, so one case can switch accounts or move to
 * the next day.
 */
#include "Engine/Device/Preferences.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/DesCipher.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/Toolbox/ProfileEntries.h"
#include "Support/EngineTest.h"

using namespace OrbFramework;
using Engine::Preferences;

class PlayerProfileTest : public EngineTest {
protected:
    PlayerProfileTest() {
        // The function reads the member at each call, so a test changes the account simply by
        // assigning userId.
        GameLink::GetUserId = [this] { return userId; };
    }
    int userId = 1234;
};

TEST(DesCipherTest, EnciphersAsTheStandardSays) {
    DesCipher cipher("\x01\x23\x45\x67\x89\xab\xcd\xef", "\x12\x34\x56\x78\x90\xab\xcd\xef");
    const std::string text = "Now is the time for all ", published = "5cfN3ocr8nxD6TQAjDicD2g3iEmafAX2";
    // The text fills three blocks of 8 bytes, which are 32 characters in Base64. Padding adds a
    // further block, so only the beginning is compared.
    EXPECT_EQ(cipher.Encrypt(text).substr(0, published.size()), published);
    // The lengths lie around the block size of 8, where padding goes wrong most easily: 8 bytes
    // need a whole extra block.
    for (std::string any : {"", "a", "1234567", "12345678", "灯笼@"})
        EXPECT_EQ(cipher.Decrypt(cipher.Encrypt(any)), any);
    // In turn: no data, no Base64, 3 bytes instead of whole blocks, and the first block of the
    // text above, which deciphers to "Now is t" and so ends without valid padding.
    for (const char* damaged : {"", "?", "AAAA", "5cfN3ocr8nw="}) EXPECT_EQ(cipher.Decrypt(damaged), std::nullopt);
}

TEST_F(PlayerProfileTest, TheAccountSurvivesWhateverItsTextsHold) {
    EXPECT_EQ(PlayerProfile::LoadAccountData().userId, 0);
    PlayerAccountData account;
    account.userId = 5;
    account.token = account.equipmentId = account.platformId = "secret";
    account.nickName = "a@b@";
    PlayerProfile::SaveAccountData(account);
    // Loads the stored preferences anew, so the account below is read from what was saved.
    Preferences::Load();
    PlayerAccountData loaded = PlayerProfile::LoadAccountData();
    EXPECT_EQ(loaded.nickName, "a@b@");
    EXPECT_EQ(loaded.token, "secret");
    // The log shows the account with its token and identifiers masked, so the word itself must
    // appear nowhere.
    EXPECT_EQ(CountLogged(R"("userId":5,"token":"***","equipmentId":"***")"), 1);
    EXPECT_EQ(CountLogged("secret"), 0);

    // The value can be deciphered but is not valid JSON. That gives an empty account and a log
    // entry, not an exception.
    PlayerProfile::SaveStringValue("PlayerAccountData", "{broken");
    EXPECT_EQ(PlayerProfile::LoadAccountData().userId, 0);
    EXPECT_EQ(CountLogged("获取的账号数据在反序列化时出现异常："), 1);
}

TEST_F(PlayerProfileTest, AValueCountsOnlyUnderItsOwnName) {
    PlayerProfile::SaveIntValue("a", 3);
    // Puts the stored text of "a" under the name "b". It deciphers well, but it belongs to another
    // name, so reading "b" gives the default.
    Preferences::SetText(PlayerProfile::EncryptString("b"), Preferences::GetText(PlayerProfile::EncryptString("a")));
    EXPECT_EQ(PlayerProfile::LoadIntValue("a", 7), 3);
    EXPECT_EQ(PlayerProfile::LoadIntValue("b", 7), 7);
    EXPECT_EQ(PlayerProfile::LoadIntValue("b", 8), 7);  // the default was written
    PlayerProfile::SaveStringValue("a", "many");
    // "many" is no number, so the default is returned, and with all its digits although it exceeds
    // 32 bits.
    EXPECT_EQ(PlayerProfile::LoadLongValue("a", -5000000000), -5000000000);
    // The last text is correct Base64 for one whole block of 8 bytes, so this one gets past the
    // checks of form and length.
    for (const char* damaged : {"====", "x", "AAAAAAAAAAA="}) {
        Preferences::SetText(PlayerProfile::EncryptString("a"), damaged);
        EXPECT_EQ(PlayerProfile::LoadStringValue("a"), "") << damaged;
    }
}

TEST_F(PlayerProfileTest, AccountsHaveTheirOwnEntries) {
    PlayerProfile::SaveMapGridData("[]");
    // Map data is stored as it is, under a readable key that ends with the account's id.
    EXPECT_EQ(Preferences::GetText("MapGridData_1234"), "[]");
    EXPECT_EQ(ProfileEntries::TaskTrackIndex.Load(), 1);
    ProfileEntries::TaskTrackIndex.Save(4);
    ProfileEntries::LevelUpTip.Save("shared");
    userId = 2;
    // The second account gets the default of 1, not the 4 saved by the first, whereas the tip is
    // shared by both.
    EXPECT_EQ(ProfileEntries::TaskTrackIndex.Load(), 1);
    EXPECT_EQ(ProfileEntries::LevelUpTip.Load(), "shared");
    userId = 1234;
    EXPECT_EQ(PlayerProfile::LoadStringValue("TaskTrackIndex_1234"), "4");

    // Removes the track index of the current account, 1234. The entry of account 2 and the map
    // data stay.
    PlayerProfile::DeleteAccountAssociation();
    EXPECT_FALSE(PlayerProfile::HasKey("TaskTrackIndex_1234"));
    EXPECT_TRUE(PlayerProfile::HasKey("TaskTrackIndex_2"));
    EXPECT_EQ(PlayerProfile::LoadMapGridData(), "[]");
}

TEST_F(PlayerProfileTest, CountsStartAnewEachDay) {
    constexpr int64_t noon = 1767240000000;
    TimerMgr::ResetSeverTimestamp(noon);
    EXPECT_EQ(ProfileEntries::IncreaseAndLoadIdleTimes(), 1);
    EXPECT_EQ(ProfileEntries::IncreaseAndLoadIdleTimes(), 2);
    // 86,400,000 milliseconds are one day, so the count starts again at 1 instead of going on to
    // 3.
    TimerMgr::ResetSeverTimestamp(noon + 86'400'000);
    EXPECT_EQ(ProfileEntries::IncreaseAndLoadIdleTimes(), 1);
}
