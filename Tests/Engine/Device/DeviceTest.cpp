#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/FolderLock.h"
#include "Engine/Device/NativeHost.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Support/EngineTest.h"

#include <sys/stat.h>

using namespace Engine;

class DeviceTest : public EngineTest {};

TEST_F(DeviceTest, FilesReplaceWholeAndListByPattern) {
    Files::EnsureFolder(folder / "a/b");
    Files::Replace(folder / "a/one.zip", "first, and longer");
    // The length is given because a string built from the pointer alone would end at the leading
    // zero byte.
    Files::Replace(folder / "a/one.zip", std::string("\0\r\n", 3));
    Files::Append(folder / "a/b/two.zip", "ab");
    Files::Append(folder / "a/b/two.zip", "c");
    Files::Append(folder / "a/three.txt", "");
    EXPECT_EQ(Files::Read(folder / "a/one.zip"), std::string("\0\r\n", 3));
    EXPECT_EQ(Files::Size(folder / "a/b/two.zip"), 3);
    EXPECT_EQ(Files::Read(folder / "missing"), std::nullopt);
    EXPECT_EQ(Files::List(folder / "a", "*.zip"), std::vector{folder / "a/one.zip"});
    // The recursive list is ordered by whole path, so a/b/two.zip comes before a/one.zip.
    EXPECT_EQ(Files::List(folder / "a", "*.zip", true), (std::vector{folder / "a/b/two.zip", folder / "a/one.zip"}));
    EXPECT_THROW(Files::Replace(folder / "missing/file", "x"), std::system_error);
    EXPECT_THROW(Files::Replace(folder / "a/b", "x"), std::system_error);
    // Folder a still exists at this point, so the empty result also shows that only files are
    // listed.
    EXPECT_EQ(Files::List(folder).size(), 0u) << "a failed replacement leaves nothing behind";
    Files::Delete(folder / "a");
    EXPECT_TRUE(Files::List(folder / "a").empty());
}

TEST_F(DeviceTest, AFolderIsLockedForOneAtATime) {
    // The second round succeeds only if the destructor of the first lock has released the folder.
    for (int i = 0; i < 2; i++) {
        FolderLock lock(folder / "data");
        EXPECT_THROW(FolderLock(folder / "data"), FolderInUse);
    }
    Files::Replace(folder / "file", "");
    EXPECT_THROW(FolderLock(folder / "file"), std::system_error);
}

TEST_F(DeviceTest, OpensWebPagesOnly) {
    std::string shown;
    // The hook records what passes the check. The scheme may be in capitals, but a host must
    // follow it and a space refuses the address.
    App::showPage = [&](const std::string& url) {
        shown += url + "\n";
        return true;
    };
    for (const char* url : {"https://example.org/a?b=c&d", "HTTP://example.org", "file:///etc/passwd", "javascript:1",
                            "--help", "http://", "https://a b", "", "smb://host/share"})
        App::OpenUrl(url);
    EXPECT_EQ(shown, "https://example.org/a?b=c&d\nHTTP://example.org\n");
}

class MessageListener : public Component, public NativeListener {
public:
    std::string heard;
    void OnNativeMessage(std::string_view method, const std::string& text) override {
        // Throwing comes before the record is written, so a message that fails leaves no trace in
        // heard.
        if (text == "throw") throw std::runtime_error("no such order");
        heard += std::string(method) + ":" + text + " ";
        if (text == "again") NativeHost::Send("Bridge", "Again", "later");
    }
    BOOST_DESCRIBE_CLASS(MessageListener, (Component), (), (), ())
};
REGISTER_COMPONENT(MessageListener)

TEST_F(DeviceTest, HostAnswersCallsAndSendsMessages) {
    struct Host : NativeHost {
        Value Answer(std::string_view method, std::span<const Value> arguments) override {
            if (method == "ready") return true;
            return std::get<std::string>(arguments[0]) + std::to_string(std::get<int64_t>(arguments[1]));
        }
    };
    NativeHost::Install(std::make_unique<Host>());
    EXPECT_TRUE(NativeHost::CallBool("ready"));
    EXPECT_EQ(NativeHost::CallText("ready"), "");
    // The argument must be an int64_t, because Answer reads it with std::get, which throws for any
    // other alternative of the variant.
    EXPECT_EQ(NativeHost::CallText("join", "a", int64_t{5}), "a5");

    auto* listener = Scene::Create("Bridge")->Add<MessageListener>();
    ExpectError("no such order");
    NativeHost::Send("Bridge", "First", "throw");
    // Joining the thread at once fixes the order of sending: First, Second, Third.
    std::thread([] { NativeHost::Send("Bridge", "Second", "again"); }).join();
    NativeHost::Send("Nobody", "Third");
    EXPECT_EQ(listener->heard, "");
    RunFrame();
    // Neither the handler that threw nor the unknown receiver stops the other messages. What a
    // handler sends during delivery waits for the next frame, or a message answering itself could
    // keep one frame busy for good.
    EXPECT_EQ(listener->heard, "Second:again ");
    RunFrame();
    EXPECT_EQ(listener->heard, "Second:again Again:later ");
}
