/*
 * Runs the update of asset packages against a server that lives in a map. CheckToUpdate fetches
 * versionInfo.txt, compares it with the local files and raises the number of bytes to load;
 * StartDownloadAssetBundles then fetches the files and raises the outcome. The handlers append a
 * word for each event to one string, so a test compares order and number of events at once.
 * Requests are answered while Run lets time pass, so a Run has to follow each step that loads
 * something.
 */
#include "OrbFramework/Module/ResMgr/ResUpdateMgr.h"

#include "Engine/Assets/Archive.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Http.h"
#include "OrbFramework/Util/HashUtil.h"
#include "Support/EngineTest.h"

#include <map>

using namespace OrbFramework;
using namespace Engine;

class ResUpdateMgrTest : public EngineTest {
protected:
    ResUpdateMgrTest() {
        // Answers in place of the network. The name is what follows the fixed prefix of the
        // address, so a request with a shorter address would throw here.
        Http::standIn = [this](const HttpRequest& request) {
            std::string name = request.url.substr(std::string("http://host/Android/AssetBundle/").size());
            requests[name]++;
            HttpResponse response;
            // The counter drops with each request and may go below zero, which counts as no
            // failure. With 3, the first three requests fail and the fourth succeeds.
            response.result = failures[name]-- > 0    ? HttpResult::ConnectionError
                              : server.contains(name) ? HttpResult::Success
                                                      : HttpResult::ProtocolError;
            response.status = server.contains(name) ? 200 : 404;
            if (response.result == HttpResult::Success)
                response.body = server[name];
            else
                response.error = "no line";
            return response;
        };
        ResUpdateMgr::Event_DownloadVersionError.Add([this](const std::string&) { events += "version error "; });
        ResUpdateMgr::Event_CompareVersionFinished.Add([this](int64_t size) { events += fmt::format("{} ", size); });
        ResUpdateMgr::Event_UpdateAssetBundleFinished.Add([this](bool isNew) { events += isNew ? "new " : "same "; });
        ResUpdateMgr::Event_DownloadAssetBundleError.Add([this] { events += "error "; });
        ResUpdateMgr::Initialize();
    }
    // The handler holds a pointer to this test and sits in a static, so it has to go before the
    // test does.
    ~ResUpdateMgrTest() override { Http::standIn = {}; }

    // Puts a file on the server and into its list.
    void Serve(const std::string& name, const std::string& body) {
        server[name] = body;
        List(name, body);
    }
    // Adds a line of name, MD5 and size. A package takes two: its own name with the hash of the
    // unpacked content, which is compared with the local file, and the name with .zip for what is
    // loaded.
    void List(const std::string& name, const std::string& body) {
        server["versionInfo.txt"] += fmt::format("{}|{}|{}\n", name, HashUtil::ComputeMD5WithString(body), body.size());
    }
    // An archive that holds one file.
    std::string Zip(const std::string& name, const std::string& body) const {
        // The paths of entry and archive are the same for each call, so the archive of the last
        // call is deleted first.
        Files::Replace(folder / "entry", body);
        Files::Delete(folder / "archive");
        Archive::Pack(folder / "archive", {{folder / "entry", name}});
        return *Files::Read(folder / "archive");
    }
    std::string Update() {
        // Drops the events of earlier updates, so the result tells of this one alone.
        events.clear();
        ResUpdateMgr::CheckToUpdate("http://host");
        Run(.5);
        ResUpdateMgr::StartDownloadAssetBundles();
        Run(.5);
        return events;
    }
    std::string Local(const std::string& name) const {
        return Files::Read(folder / "AssetBundle" / name).value_or("none");
    }

    std::map<std::string, std::string> server{{"versionInfo.txt", "20260101\n"}};
    std::map<std::string, int> failures, requests;
    std::string events;
};

TEST_F(ResUpdateMgrTest, LoadsWhatHasChangedAndTriesAgainWhatFails) {
    std::string package = Zip("ui", "pictures");
    Serve("assetBundleIni.txt", "map");
    List("ui", "pictures");
    Serve("ui.zip", package);
    failures["ui.zip"] = 3;
    // The size counts what is loaded: the whole archive, not the 8 bytes of "pictures" in it, plus
    // the 3 bytes of "map".
    EXPECT_EQ(Update(), fmt::format("{} new ", package.size() + 3));
    EXPECT_EQ(Local("ui"), "pictures");
    EXPECT_EQ(Local("versionInfo.txt"), server["versionInfo.txt"]);
    // Three failures and one success; the fourth try is still made.
    EXPECT_EQ(requests["ui.zip"], 4);

    // The local files now match the list, so there are 0 bytes to load and no further request for
    // the archive.
    EXPECT_TRUE(Update().starts_with("0 "));
    EXPECT_EQ(requests["ui.zip"], 4);

    // An empty address means no server, and the packages that were loaded are removed.
    ResUpdateMgr::CheckToUpdate("");
    EXPECT_EQ(Local("ui"), "none");
}

TEST_F(ResUpdateMgrTest, RefusesDamagedFilesAndPathsThatLeadOut) {
    Files::EnsureFolder(folder / "AssetBundle");
    Files::Replace(folder / "AssetBundle/assetBundleIni.txt", "old");
    const std::string escape = "../outside.txt";
    struct {
        const char* what;
        std::function<void()> prepare;
    } const cases[] = {
        {"another text of the same length",
         [&] { Serve("assetBundleIni.txt", "new"), server["assetBundleIni.txt"] = "odd"; }},
        {"an empty file", [&] { Serve("assetBundleIni.txt", "new"), server["assetBundleIni.txt"] = ""; }},
        {"an archive with a path out", [&] { List("a", "x"), Serve("a.zip", Zip(escape, "x")); }},
        {"a name with a path out", [&] { List(escape, "x"), Serve(escape + ".zip", Zip("a", "x")); }},
    };
    // Each case must end in an error after the size was raised, keep the old map, write nothing
    // beside the package folder and not store the new list, which would make the next check
    // believe that the update is done.
    for (const auto& [what, prepare] : cases) {
        server = {{"versionInfo.txt", "20260101\n"}};
        prepare();
        EXPECT_TRUE(Update().ends_with(" error ")) << what << ": " << events;
        EXPECT_EQ(Local("assetBundleIni.txt"), "old") << what;
        EXPECT_EQ(Local(escape), "none") << what;
        EXPECT_EQ(Local("versionInfo.txt"), "none") << what;
    }
}

TEST_F(ResUpdateMgrTest, AnUpdateThatStopsHalfwayLeavesTheOldMap) {
    Serve("assetBundleIni.txt", "map");
    List("ui", "pictures");
    Serve("ui.zip", Zip("ui", "pictures"));
    // One failure more than the tries allow, so the first update gives up. It also uses up the
    // counter, so the second one gets its archive.
    failures["ui.zip"] = 4;
    EXPECT_TRUE(Update().ends_with(" error "));
    // The map was served without fault but must not be in place before the package it points to.
    EXPECT_EQ(Local("assetBundleIni.txt"), "none");
    EXPECT_TRUE(Update().ends_with(" new "));
    EXPECT_EQ(Local("assetBundleIni.txt"), "map");
}

TEST_F(ResUpdateMgrTest, AnImpatientPlayerGetsAllFiles) {
    Serve("assetBundleIni.txt", "map");
    List("ui", "pictures");
    Serve("ui.zip", Zip("ui", "pictures"));
    ResUpdateMgr::CheckToUpdate("http://host");
    Run(.5);
    events.clear();
    ResUpdateMgr::StartDownloadAssetBundles();
    // The second call comes while the first one's files are loading. It must neither lose files
    // nor raise a second result.
    ResUpdateMgr::StartDownloadAssetBundles();
    Run(.5);
    EXPECT_EQ(events, "new ");
    EXPECT_EQ(Local("ui") + Local("assetBundleIni.txt"), "picturesmap");
    ResUpdateMgr::StartDownloadAssetBundles();
    // With nothing to load the result is raised inside the call, without a Run.
    EXPECT_EQ(events, "new same ") << "nothing is left";
}

TEST_F(ResUpdateMgrTest, SaysWhenTheDiskRefuses) {
    // A file with the name of the package folder keeps the folder from being made, although the
    // server answers.
    Files::Replace(folder / "AssetBundle", "in the way");
    ResUpdateMgr::CheckToUpdate("http://host");
    Run(.1);
    EXPECT_EQ(events, "version error ");
}

TEST_F(ResUpdateMgrTest, SaysWhenThereIsNoList) {
    for (const char* text : {"", "missing"}) {
        server["versionInfo.txt"] = text;
        // The empty text stays on the server as an empty list; for the other the whole server is
        // cleared, which gives a 404.
        if (*text) server.clear();
        events.clear();
        ResUpdateMgr::CheckToUpdate("http://host/");
        Run(.1);
        EXPECT_EQ(events, "version error ");
    }
}
