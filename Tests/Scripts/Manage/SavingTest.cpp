/*
 * Drives a started game through saving, loading and leaving, and compares the files under Saves
 * with what the game shows afterwards. Game data and account data of a player number are separate
 * files, and a file may have a .copy beside it to fall back on. Between two calls the tests cut,
 * swap, delete or block these files, then let the game load or save again. A file that can't be
 * used is renamed to .bad, so counting those shows what was put aside.
 */
#include "Engine/Device/Files.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/NetMgr/DisconnectionType.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Protocol/Encoding.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/GameMgr/SaveFile.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/UI/EquipUI/EquipUICtrl.h"
#include "Scripts/Support/StartedGameTest.h"
#include "Support/GameServer.h"

#include <gameNetworkData.pb.h>
#include <recharge.pb.h>

using namespace Game;
using namespace OrbFramework;
using Engine::Files;
using Engine::Scene;

// What the player has done is there at the next start.
using SavingTest = StartedGameTest;

TEST_F(SavingTest, SavesWhatHasChangedAndNothingElse) {
    Start();
    PressStart();
    GameMgr::SaveData();
    auto game = SaveOf("GameData_0"), account = SaveOf("AccountData_0");
    ASSERT_TRUE(Files::Read(game) && Files::Read(account));
    Files::Delete(game), Files::Delete(account);  // what is written anew comes back
    GameMgr::SaveData();
    EXPECT_FALSE(Files::Read(game) || Files::Read(account));
    // Wood belongs to the game data alone, so only that file may come back while the account file
    // stays deleted.
    SetWood(5);
    Run(31, .1f);  // the save that comes by itself
    EXPECT_TRUE(Files::Read(game));
    EXPECT_FALSE(Files::Read(account));
}

TEST_F(SavingTest, SavesAWornPieceAtOnce) {
    Start();
    PressStart();
    EquipChestModel::SetChests(1);
    EquipChestModel::OpenChest();
    Run(1);  // the clouds before home go first
    EquipUICtrl::instance->AutoEquipLogic();
    EXPECT_EQ(EquipChestModel::Chests(), 0);
    // Nothing calls SaveData before this load, so putting the piece on has to write the file
    // itself.
    EXPECT_EQ(GameMgr::LoadGameData(0).equip().equips().size(), 1u);
}

TEST_F(SavingTest, PutsDamagedSavesAsideAndNeverOverwritesThem) {
    Start();
    int copies = 0;
    // An empty file counts as damaged too, not as a new player.
    for (std::string damaged : {"", "no record \xff\xff", "\x0a"}) {
        Files::EnsureFolder(folder / "Saves");
        Files::Replace(SaveOf("GameData_0"), damaged);
        EXPECT_THROW(GameMgr::LoadGameData(0), SaveDamaged);
        // The first load throws after moving the file away, so this second one finds no save and
        // returns a fresh record with its starting attributes.
        EXPECT_GT(GameMgr::LoadGameData(0).playerattributes_size(), 0);
        EXPECT_FALSE(Files::Read(SaveOf("GameData_0")));
        // The count grows by one each round, 1, 2, 3, so a later damaged file must get a name of
        // its own and not replace an earlier one.
        EXPECT_EQ(std::ssize(Files::List(folder / "Saves", "*.bad")), ++copies);
    }
}

TEST_F(SavingTest, TellsThePlayerThatASaveIsLost) {
    Files::EnsureFolder(folder / "Saves");
    // The copy is damaged as well, which leaves nothing to fall back on. Both files are put aside,
    // hence the two .bad files at the end.
    for (const char* file : {"GameData_77.sv", "GameData_77.sv.copy"})
        Files::Replace(folder / "Saves" / file, "no record \xff\xff");
    Start(77);
    Run(1.5);
    // The game waits at the login until the message is answered, and only then goes on with a new
    // save.
    EXPECT_EQ(GameMgr::CurrentState(), GameState::Login);
    AnswerMessage(Texts::saveDamaged, (folder / "Saves").string());
    Run(.3);
    EXPECT_EQ(TopView(), "MainSceneUI");
    EXPECT_EQ(std::ssize(Files::List(folder / "Saves", "*.bad")), 2);
}

TEST_F(SavingTest, FindsTheCopyOfASaveThatWasCut) {
    Start();
    PressStart();
    GameMgr::SaveData();
    std::string whole = *Files::Read(SaveOf("AccountData_0"));
    // A Protobuf record cut exactly between two fields still parses, so a successful parse does
    // not prove that the file is whole. Every length from 0 to one byte short must lead to the
    // copy.
    for (size_t length = 0; length < whole.size(); length++) {  // between two fields, too
        Files::Replace(SaveOf("AccountData_0"), whole.substr(0, length));
        Files::Replace(SaveOf("AccountData_0").string() + ".copy", whole);
        EXPECT_EQ(Protocol::Encode(GameMgr::LoadAccountData(0)), whole) << length;
    }
    // The game ended after the damaged file was put aside, and before the copy was in its place.
    std::filesystem::rename(SaveOf("AccountData_0"), SaveOf("AccountData_0").string() + ".copy");
    // Only the copy is left now. A missing save has to lead to it just as a damaged one does, and
    // not to a fresh account.
    EXPECT_EQ(Protocol::Encode(GameMgr::LoadAccountData(0)), whole);
}

TEST_F(SavingTest, ReadsTheCopiesOfTwoSavesUnderEachOthersNames) {
    Start();
    PressStart();
    EquipChestModel::SetChests(1);  // which no schema knows
    GameMgr::SaveData();
    const auto game = SaveOf("GameData_0"), account = SaveOf("AccountData_0");
    const std::string ofGame = *Files::Read(game), ofAccount = *Files::Read(account);
    // Each file now holds a whole record of the wrong kind. Protobuf tolerates fields it doesn't
    // know, so parsing alone may accept it. The test writes no .copy itself; the right bytes have
    // to come from those that saving left behind.
    Files::Replace(game, ofAccount);
    Files::Replace(account, ofGame);
    EXPECT_EQ(Protocol::Encode(GameMgr::LoadGameData(0)), ofGame);
    EXPECT_EQ(Protocol::Encode(GameMgr::LoadAccountData(0)), ofAccount);
    EXPECT_EQ(std::ssize(Files::List(folder / "Saves", "*.bad")), 2);
}

TEST_F(SavingTest, TheFirstTaskComesOnceWhicheverFileAKillHasLeft) {
    Start();
    PressStart();
    for (const char* missing : {"GameData_0", "AccountData_0"}) {
        GameMgr::SaveData();
        Files::Delete(SaveOf(missing));
        // The copy has to go too, or loading would bring the deleted record back.
        Files::Delete(SaveOf(missing).string() + ".copy");
        GameMgr::RepairData();
        PressStart();
        // The two files can disagree about whether the player is new. The task must be neither
        // missing nor given twice, whichever of them is gone.
        EXPECT_EQ(PlayerModel::GameData().taskdata_size(), 1) << missing;
    }
}

TEST_F(SavingTest, TimesOfAClockThatWasAheadGiveWay) {
    Start();
    PressStart();
    const int64_t now = TimerMgr::TimestampSecond(), year = 365 * 86400;
    PlayerModel::AccountData().set_lastpurchasetime(now + year);
    PlayerModel::AccountData().set_registertime(now + year);
    GameMgr::SaveData();
    // Both times were saved 31,536,000 seconds ahead. Loading has to bring them down to the
    // present or earlier, measured against the moment taken before the save.
    EXPECT_LE(GameMgr::LoadAccountData(0).lastpurchasetime(), now);
    EXPECT_LE(GameMgr::LoadAccountData(0).registertime(), now);
}

TEST_F(SavingTest, AsksOnceWhenTheDiskRefusesASave) {
    Start();
    PressStart();
    // A plain file stands where the folder should be, so nothing can be written beneath it.
    Files::Replace(folder / "Saves", "in the way");
    for (int i = 1; i < 4; i++) {
        SetWood(i);
        GameMgr::SaveData();
        Run(.5);
        // Only the first refusal opens the message. The next two saves have new wood to write and
        // fail as well, but don't disturb the player again.
        EXPECT_EQ(TopView(), i == 1 ? "PopupWindowsUI_Small" : "MainSceneUI");
        if (i == 1) Scene::Find("closeButton")->Get<Engine::Button>()->Click();
    }
    Files::Delete(folder / "Saves");
    // A save that succeeds makes the game ready to ask again, which the next refusal relies on.
    EXPECT_TRUE(GameMgr::SaveData());
    Files::Delete(folder / "Saves");
    Files::Replace(folder / "Saves", "in the way again");
    // Without a change there would be nothing to write, and so no refusal.
    SetWood(9);
    GameMgr::SaveData();
    Run(.5);
    // The way is cleared before confirming, so the new try that the button starts can succeed.
    Files::Delete(folder / "Saves");
    Scene::Find("confirmButton")->Get<Engine::Button>()->Click();
    Run(.5);
    EXPECT_EQ(TopView(), "MainSceneUI");
    EXPECT_TRUE(Files::Read(SaveOf("GameData_0")));
}

TEST_F(SavingTest, ALogoutLosesNothingThatTheDiskRefuses) {
    Start();
    PressStart();
    GameMgr::SaveData();
    const auto saves = folder / "Saves", away = folder / "Saves.away";
    for (int wood : {5, 6}) {
        // The folder is moved away rather than deleted, so the earlier saves are there again once
        // the obstacle is gone.
        std::filesystem::rename(saves, away);
        Files::Replace(saves, "in the way");
        SetWood(wood);
        PurchaseMgr::Purchase(recharge::Diamond, 101);
        // Taken after the purchase, so a lost delivery and a second one would both show as a
        // difference below.
        const int64_t gems = Gems();
        GameMgr::LogoutAccount();
        Run(.5);
        Files::Delete(saves);
        std::filesystem::rename(away, saves);
        // The first round answers the message and finds the wood in the file. The second closes
        // it, so the wood has to survive in memory until the next start.
        if (wood == 5) {
            AnswerMessage(Texts::saveRefused);
            auto saved = Protocol::Decode<gameNetworkData::GameData>(*Files::Read(SaveOf("GameData_0")));
            EXPECT_EQ(saved.playerattributes().at(gameNetworkData::Wood), wood);
        } else {
            Click("closeButton");  // plays on without another try
        }
        PressStart();
        EXPECT_EQ(Wood(), wood);
        EXPECT_EQ(Gems(), gems) << "a purchase is delivered once";
    }
    EXPECT_TRUE(GameMgr::SaveData());
}

TEST_F(SavingTest, NeverReplacesASaveThatCantBeRead) {
    // A folder in the place of the file makes reading fail without saying anything about the
    // contents. Such a save must stay where it is, unlike a damaged one.
    Files::EnsureFolder(SaveOf("GameData_77") / "the disk fails");
    Start(77);
    Run(1.5);
    EXPECT_EQ(TopView(), "PopupWindowsUI_Small");
    // Nothing was loaded, so saving now must not put a new player's data in the place of the
    // unread save.
    GameMgr::SaveData();
    EXPECT_TRUE(std::filesystem::is_directory(SaveOf("GameData_77")));
    Files::Delete(SaveOf("GameData_77"));
    Run(.3);  // the clouds leave the message to the player
    Scene::Find("confirmButton")->Get<Engine::Button>()->Click();
    // Checked before another frame runs: the click itself starts the next try.
    EXPECT_TRUE(AnimMgr::IsPlayingSceneSwitchAnimation());
    Run(.4);
    EXPECT_EQ(TopView(), "MainSceneUI");
}

TEST_F(SavingTest, KeepsWhatWasNotSavedYetUnlessItIsRolledBack) {
    struct {
        void (*takeDown)();
        // Whether the wood set after the last save is still there at the next start.
        bool keepsChanges;
    } cases[] = {
        {[] { GameMgr::OnGameClientManualDisconnent(DisconnectionType::GameServerDisconnected, 0, false); }, true},
        {[] { GameMgr::OnGameClientManualDisconnent(DisconnectionType::ServerReplyError, 0, true); }, false},
        {&GameMgr::OnGameClientManualReconnect, true},
        {&GameMgr::LogoutAccount, true},
        {&GameMgr::ReLoading, true},
        {&GameMgr::RepairData, false}};
    Start();
    PressStart();
    int64_t expected = 0;
    for (auto& each : cases) {
        SetWood(expected);
        GameMgr::SaveData();
        SetWood(expected + 1);
        each.takeDown();
        EXPECT_EQ(TopView(), "LaunchUI");
        // After a rollback this must not write the discarded wood, and otherwise it must not lose
        // it.
        GameMgr::SaveData();  // the game goes to the background on the launch screen
        PressStart();
        EXPECT_EQ(TopView(), "MainSceneUI");
        // Adds 1 or 0. Over the six cases the expected wood runs 1, 1, 2, 3, 4, 4, so each case
        // starts from what the one before has left.
        expected += each.keepsChanges;
        EXPECT_EQ(Wood(), expected);
    }
}
