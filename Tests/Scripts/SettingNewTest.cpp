/*
 * Plays a new player's way through the settings window: widgets are found by name in the scene,
 * then clicked or changed, and the outcome is read from the account, the stored preferences, the
 * sound module or the labels. The fixture sets up the modules before each test but leaves the
 * window closed, since several tests change the account first. A panel has to be opened by its
 * button before the widgets on it are looked up. Closing and reopening the window shows whether a
 * change was kept or merely displayed.
 */
#include "Engine/Device/Preferences.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/InputField.h"
#include "Engine/Widgets/Slider.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextFilter.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/SettingNewUI/SettingNewModel.h"
#include "Scripts/Support/NewPlayer.h"

using namespace Engine;
using namespace Game;
using namespace OrbFramework;

// The settings screen of a new player.
class SettingNewTest : public NewPlayer {
protected:
    SettingNewTest() {
        ResMgr::Initialize();
        // With a Chinese device the texts are Chinese until a test picks another language.
        GameLink::GetDeviceLanguage = [] { return "zh"; };
        // The model itself answers which language is current, so a choice made in the window or
        // written to the preferences reaches L10Mgr.
        GameLink::GetLanguageId = &SettingNewModel::CurrentLanguageId;
        L10Mgr::Initialize();
        // The table holds a single sound, and MusicIsHeard plays it by its id 1.
        SoundMgr::Instance().Initialize({{.id = 1, .name = "sfx_bgm_main", .loop = true, .bgm = true}});
    }
    void Open() {
        UIMgr::ShowUI("SettingNewUI");
        Run(.5);
    }
    // The name must be in the scene and carry a Widget, as neither is checked here. Where
    // something may be absent, the tests ask Scene::Find and look at the pointer.
    template <class Widget>
    static Widget& Find(std::string_view name) {
        return *Scene::Find(name)->Get<Widget>();
    }
    // The pause gives whatever the button opens time to appear before the next lookup.
    void Click(std::string_view button) {
        Find<Button>(button).Click();
        Run(.5);
    }
    static std::string TextOf(std::string_view label) { return Find<Label>(label).Text(); }
    // Asking has an effect: with the switch on, the music is really started. With the switch off,
    // Play isn't reached.
    static bool MusicIsHeard() {
        SoundMgr& sounds = SoundMgr::Instance();
        return sounds.BackgroundMusicSwitch() && sounds.Play(1);
    }
};

TEST_F(SettingNewTest, MutedMusicStaysMuted) {
    EXPECT_TRUE(MusicIsHeard() && SettingNewModel::SoundIsOn());
    Open();
    EXPECT_TRUE(Find<Toggle>("MusicOn").IsOn());
    // On and off are two toggles, so muting means switching MusicOff on.
    Find<Toggle>("MusicOff").SetOn(true);
    EXPECT_FALSE(MusicIsHeard());

    UIMgr::HideUI("SettingNewUI");
    // With the switch forced on, silence afterwards can come only from the stored choice.
    SoundMgr::Instance().SetTheBackgroundMusicSwitch(true);  // as the game starts
    SettingNewModel().Initialize();
    Open();
    EXPECT_FALSE(MusicIsHeard());
    EXPECT_TRUE(Find<Toggle>("MusicOff").IsOn());
    // The default of 1 makes sure that the 0 was stored and isn't just a missing key.
    EXPECT_EQ(Preferences::GetInt("musicIsOn", 1), 0);
}

TEST_F(SettingNewTest, SilenceSwitchesOffAndAnyVolumeOn) {
    Open();
    // The list takes its type from the first pair, so the second one can do with braces.
    for (auto [slider, toggle] : {std::pair{"musicSlider", "MusicOn"}, {"soundSlider", "SoundOn"}}) {
        Find<Slider>(slider).SetValue(0);
        EXPECT_FALSE(Find<Toggle>(toggle).IsOn());
        // The toggle isn't touched: leaving zero is enough to switch it on. A quarter is exact in
        // binary, so the stored float can be compared with EXPECT_EQ below.
        Find<Slider>(slider).SetValue(.25f);
        EXPECT_TRUE(Find<Toggle>(toggle).IsOn());
    }
    EXPECT_TRUE(MusicIsHeard());
    EXPECT_EQ(Preferences::GetFloat("musicValue"), .25f);
}

TEST_F(SettingNewTest, AllTextsFollowTheLanguage) {
    Open();
    EXPECT_EQ(TextOf("musicTitleTxt"), "音乐");
    Click("languageBtn");
    auto items = Scene::Find("languageScrollView")->GetAllInChildren<Button>();
    // This must stop the test, because the next line reads the second item.
    ASSERT_EQ(items.size(), 2u);
    items[1]->Click();
    // The label changes in the open window, without a second Open.
    EXPECT_EQ(TextOf("musicTitleTxt"), "Music");
    EXPECT_EQ(Preferences::GetInt("CurrentLanguageId"), 102);
    EXPECT_FALSE(Scene::Find("languageChangePanel"));
}

TEST_F(SettingNewTest, ALanguageThatIsGoneGivesWayToTheDevices) {
    std::string text = L10Mgr::GetText(Texts::settings);
    // No language has the id 999. It is written past the window, so the fallback has to happen
    // when the id is read.
    Preferences::SetInt("CurrentLanguageId", 999);
    EXPECT_EQ(L10Mgr::GetText(Texts::settings), text);
    EXPECT_EQ(SettingNewModel::CurrentLanguageId(), 101);
}

TEST_F(SettingNewTest, OnlyWhoHasAnIdSeesAndCopiesIt) {
    // Zero stands for having no id; both the text and its button must then be missing.
    Account().set_userid(0);
    Open();
    EXPECT_FALSE(Scene::Find("useIDTxt") || Scene::Find("copyUseIDBtn"));

    UIMgr::HideUI("SettingNewUI");
    Account().set_userid(70123);
    Open();
    EXPECT_EQ(TextOf("useIDTxt"), "70123");
    EXPECT_TRUE(Scene::Find("copyUseIDBtn"));
}

TEST_F(SettingNewTest, ANameHoldsNoBlockedWords) {
    TextFilter::Init({"坏蛋"});
    // One free renaming keeps the question about the price out of this test.
    Account().set_freerenamecount(1);
    Open();
    Click("updateNickNameBtn");
    auto& field = Find<InputField>("updateNickNameInputField");
    field.SetText("大坏蛋");
    // SetText stands for typing; the end of editing is raised by hand.
    field.Event_EndEdit.Raise("大坏蛋");
    // The first confirmation only puts the masked name before the player, the second one takes it.
    // The mask has three stars although the blocked word has two characters.
    Click("updateNickNameConfirmBtn");
    EXPECT_NE(Account().nickname(), "大***") << "the player hasn't seen it yet";
    Click("updateNickNameConfirmBtn");
    EXPECT_EQ(Account().nickname(), "大***");
}

TEST_F(SettingNewTest, ANameCanBeSeen) {
    Account().set_freerenamecount(1);
    Open();
    Click("updateNickNameBtn");
    // Blanks, a wide blank, a lantern and Arabic letters are all refused. The free renaming is
    // still there each time, and the panel stays open for the next try.
    for (const char* name : {"   ", "\u3000", "🏮", "سلام"}) {
        Find<InputField>("updateNickNameInputField").SetText(name);
        Click("updateNickNameConfirmBtn");
        EXPECT_EQ(Account().freerenamecount(), 1) << name;
    }
    // Blanks at the ends are dropped, the one in the middle stays.
    Find<InputField>("updateNickNameInputField").SetText(" 守 夜 ");
    Click("updateNickNameConfirmBtn");
    EXPECT_EQ(Account().nickname(), "守 夜");

    // The model is called directly with a name made of nothing but markup.
    PlayerModel::ModifyNickName("<b></b>");
    // The first round checks the label of the window that was open during the change, the second a
    // newly opened one.
    for (int i = 0; i < 2; i++) {
        EXPECT_NE(Find<Label>("nickNameTxt").PlainText(), "") << "he wrote no marks";
        UIMgr::HideUI("SettingNewUI");
        Open();
    }
}

TEST_F(SettingNewTest, AGiftCodeStaysWithoutAConnection) {
    std::string toast;
    GameLink::ShowToast = [&](const std::string& text) { toast = text; };
    Open();
    Click("packageBtn_2");
    Find<InputField>("codeInput").SetText("LANTERN");
    Click("confirmBtn");
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::connectionFailed));
    // The code stays in the field, so the player can try again without typing it anew.
    EXPECT_EQ(Find<InputField>("codeInput").Text(), "LANTERN");
    // Blanks count as no code at all, so the player is asked for one and no connection is blamed.
    Find<InputField>("codeInput").SetText("  ");
    Click("confirmBtn");
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::enterGiftCode));
}

TEST_F(SettingNewTest, ANewNameIsFreeAtFirstAndNeverCutInsideACharacter) {
    Account().set_freerenamecount(1);
    PlayerModel::SetPlayerAttribute(gameNetworkData::Banknote, 150);
    Open();
    Click("updateNickNameBtn");
    // Eleven digits and the lantern would need thirteen places. The lantern is dropped whole
    // instead of being halved.
    Find<InputField>("updateNickNameInputField").SetText("12345678901🏮");  // the lantern takes two places
    Click("updateNickNameConfirmBtn");
    EXPECT_EQ(Account().nickname(), "12345678901");
    EXPECT_EQ(TextOf("nickNameTxt"), "12345678901");
    EXPECT_EQ(PlayerModel::GetPlayerAttribute(gameNetworkData::Banknote), 150);

    Click("updateNickNameBtn");
    Find<InputField>("updateNickNameInputField").SetText("Moth");
    Click("updateNickNameConfirmBtn");
    EXPECT_NE(Account().nickname(), "Moth") << "the price must be confirmed";
    // The right button accepts the price of 100, which takes 150 down to 50.
    Scene::Find("commonHint_TwoBtn")->FindDescendant("rightBtn")->Get<Button>()->Click();
    EXPECT_EQ(Account().nickname(), "Moth");
    EXPECT_EQ(PlayerModel::GetPlayerAttribute(gameNetworkData::Banknote), 50);

    // The 50 that are left don't cover another 100, so the model leaves the name alone. Through
    // the window, the same lack leads to the mall.
    SettingNewModel::UpdateNickName("Poor");
    EXPECT_EQ(Account().nickname(), "Moth");
    Click("updateNickNameBtn");
    Click("updateNickNameConfirmBtn");
    EXPECT_EQ(CountOpened("PayMallUI"), 1);
}

TEST_F(SettingNewTest, QuestionsAdviseByTheirColours) {
    Account().set_freerenamecount(0);
    // No free renaming is left and the money is just enough, so the price question appears and not
    // the mall.
    PlayerModel::SetPlayerAttribute(gameNetworkData::Banknote, 100);
    Open();
    Click("exitBtn");
    // The question must be open when this is called. Joining both sprite names lets one comparison
    // cover the pair.
    const auto look = [](const char* button) {
        return Scene::Find("commonHint_TwoBtn")->FindDescendant(button)->Get<Image>()->GetSprite()->Name();
    };
    EXPECT_EQ(look("leftBtn") + look("rightBtn"), "common_btn_greencommon_btn_red") << "stay";
    // The first question has to go, or the lookup by name could find its buttons again.
    UIMgr::HideUI("CommonHintUI");
    Click("updateNickNameBtn");
    Find<InputField>("updateNickNameInputField").SetText("Moth");
    Click("updateNickNameConfirmBtn");
    EXPECT_EQ(look("leftBtn") + look("rightBtn"), "common_btn_redcommon_btn_green") << "take the new name";
}

TEST_F(SettingNewTest, AnAvatarIsTakenAtOnce) {
    Open();
    Click("btnHeadChoose");
    auto heads = Scene::Find("aPScrollView")->GetAllInChildren<Button>();
    ASSERT_EQ(heads.size(), 12u);
    // Avatars count from 1, so the item at index 4 is avatar 5. No confirmation follows the click.
    heads[4]->Click();
    EXPECT_EQ(Account().avatarid(), 5);
    EXPECT_EQ(Find<Image>("headIcon").GetSprite()->Name(), "player_head5");
}
