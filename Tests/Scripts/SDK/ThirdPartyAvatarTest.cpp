#include "Engine/Device/Files.h"
#include "Engine/Device/Http.h"
#include "OrbFramework/Module/ThreadMgr/FiberUtil.h"
#include "Scripts/Game/ThirdParty/ThirdPartyAvatarMgr.h"
#include "Support/EngineTest.h"

using namespace Engine;
using namespace Game;

class ThirdPartyAvatarTest : public EngineTest {
protected:
    ThirdPartyAvatarTest() {
        Http::standIn = [this](const HttpRequest&) {
            downloads++;
            HttpResponse response;
            response.result = HttpResult::Success;
            // Neither as large nor as square as the 128 by 128 that Ask expects, so the manager
            // has to fit it.
            response.body = Picture(40, 20, {200, 10, 10, 255}).EncodePng();
            return response;
        };
    }
    void Ask(const std::string& url) {
        ThirdPartyAvatarMgr::GetThirdPartyAvatar(url, [this](const std::string& from, auto sprite) {
            answers.push_back(from);
            EXPECT_EQ(sprite->Size(), (Vector2{128, 128}));
        });
    }
    int downloads = 0;
    std::vector<std::string> answers;
};

TEST_F(ThirdPartyAvatarTest, DownloadsOnceForAll) {
    // The second request joins the download of the first, and the third is answered from what is
    // kept.
    Ask("https://a.example/1"), Ask("https://a.example/1");
    Run(.1);
    Ask("https://a.example/1");
    EXPECT_EQ(downloads, 1);
    EXPECT_EQ(answers.size(), 3u);
}

TEST_F(ThirdPartyAvatarTest, DownloadsAgainAfterALostConnectionStoppedIt) {
    Ask("https://a.example/lost");
    // Ends the download without an answer. The next request must start it again and serve the
    // first caller too, which makes two answers.
    OrbFramework::FiberUtil::DoStopAllFiber();
    Ask("https://a.example/lost");
    Run(.1);
    EXPECT_EQ(answers.size(), 2u);
}

TEST_F(ThirdPartyAvatarTest, ShowsWhatTheDiskRefuses) {
    // A file stands where the folder should be, so storing fails, but the picture must still be
    // shown.
    Files::Replace(folder / "LocalAvatar", "no folder");
    ExpectError("LocalAvatar");
    Ask("https://a.example/refused");
    Run(.1);
    EXPECT_EQ(answers.size(), 1u);
}

TEST_F(ThirdPartyAvatarTest, ReplacesADamagedPicture) {
    for (int i = 0; i <= 100; i++)
        ThirdPartyAvatarMgr::GetThirdPartyAvatar("https://a.example/" + std::to_string(i), {});
    Run(.1);
    EXPECT_EQ(downloads, 101);
    Ask("https://a.example/100");  // only on the disk
    EXPECT_EQ(downloads, 101);
    for (const auto& file : Files::List(folder / "LocalAvatar")) Files::Replace(file, "no picture");
    Ask("https://a.example/100");
    Run(.1);
    // The damaged file costs one download more than the first 101, and its caller still gets a
    // picture.
    EXPECT_EQ(downloads, 102);
    EXPECT_EQ(answers.size(), 2u);
}
