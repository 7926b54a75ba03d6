/*
 * Checks that settings outlast the process, a disk that refuses them and a damaged file. Values
 * are set through static calls, reach preferences.json by Flush or after some frames, and are read
 * back by Load or straight from the file. The kill test writes in a child process and reads in the
 * parent, so only what is on disk can pass between them.
 */
#include "Engine/Device/Preferences.h"

#include "Engine/Device/Files.h"
#include "Engine/Run/Time.h"
#include "Support/EngineTest.h"

#include <csignal>
#include <limits>
#include <sys/wait.h>
#include <unistd.h>

using namespace Engine;

class PreferencesTest : public EngineTest {
public:
    // Plays in a process of its own that dies by SIGKILL, as when the phone's system takes the memory.
    template <class Play>
    static void PlayAndKill(Play play) {
        pid_t child = fork();
        if (child == 0) {
            play();
            // SIGKILL can't be caught: no destructor or exit handler gets a chance to save
            // anything. The parent checks that the child ended by a signal and not by returning.
            raise(SIGKILL);
        }
        int status = 0;
        waitpid(child, &status, 0);
        ASSERT_TRUE(WIFSIGNALED(status));
    }
};

TEST_F(PreferencesTest, SurviveAKill) {
    PlayAndKill([this] {
        Preferences::SetInt("number", -5);
        Preferences::SetFloat("volume", 1);
        Preferences::SetText("name", "灯\xff\n\"");  // broken UTF-8 comes back as it was
        Preferences::SetText("gone", "x");
        Preferences::Delete("gone");
        Preferences::Flush();
        // This comes after the Flush, so it has to reach the disk by the frames of WaitFor alone.
        // The kill follows as soon as the file contains it.
        Preferences::SetInt("soon", 7);
        WaitFor([this] { return Files::Read(folder / "preferences.json")->find("soon") != std::string::npos; }, .1f);
    });
    Preferences::Load();
    EXPECT_EQ(Preferences::GetInt("number"), -5);
    EXPECT_EQ(Preferences::GetFloat("volume"), 1);
    EXPECT_EQ(Preferences::GetText("name"), "灯\xff\n\"");
    EXPECT_EQ(Preferences::GetInt("soon"), 7);
    EXPECT_FALSE(Preferences::Has("gone"));
    // The volume was stored as a float, so asking for an int gives the fallback 3 and not the
    // stored 1.
    EXPECT_EQ(Preferences::GetInt("volume", 3), 3) << "an entry of another kind reads as absent";
    EXPECT_THROW(Preferences::SetFloat("volume", std::numeric_limits<float>::quiet_NaN()), std::invalid_argument);
}

TEST_F(PreferencesTest, WaitForADiskThatRefusesThem) {
    int refused = 0;
    Preferences::Event_WriteFailed.Add([&] { refused++; });
    // A folder that isn't empty takes the name under which the new file is written, so the write
    // fails.
    Files::EnsureFolder(folder / "preferences.json.new/in the way");
    Preferences::SetInt("new", 1);
    EXPECT_TRUE(WaitFor([&] { return refused == 1; }, .1f));
    // Five more seconds of frames pass without a second report. Flush then writes at once, and the
    // value is still there although its first write failed.
    const double later = Time::UnscaledNow() + 5;
    WaitFor([&] { return Time::UnscaledNow() > later; }, .1f);
    EXPECT_EQ(refused, 1) << "not tried again and again";
    Files::Delete(folder / "preferences.json.new");
    Preferences::Flush();
    EXPECT_EQ(Files::Read(folder / "preferences.json"), "{\"new\":1}");
}

TEST_F(PreferencesTest, KeepADamagedFileAside) {
    Files::Replace(folder / "preferences.json", "{\"half\": ");
    Preferences::Load();
    EXPECT_FALSE(Preferences::Has("half"));
    Preferences::SetInt("new", 1);
    Preferences::Flush();
    // The broken text is kept byte for byte under another name, so writing the new settings
    // doesn't destroy it.
    EXPECT_EQ(Files::Read(folder / "preferences.json.damaged"), "{\"half\": ");
    EXPECT_EQ(Files::Read(folder / "preferences.json"), "{\"new\":1}");
}
