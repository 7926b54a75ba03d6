/*
 * Checks the desktop's substitute for the phone's native side: calls go in through NativeHost, and
 * answers come back as messages to a listener in the scene. TakeMessages runs a frame before it
 * collects and then empties the list, so each check sees just what came since the one before.
 */
#include "App/DesktopHost.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Support/EngineTest.h"

using namespace Engine;

// Stands where the game listens to the phone.
class PhoneListener : public Component, public NativeListener {
public:
    std::vector<std::string> messages;
    void OnNativeMessage(std::string_view method, const std::string& text) override {
        messages.push_back(std::string(method) + " " + text);
    }
    BOOST_DESCRIBE_CLASS(PhoneListener, (Component), (), (), ())
};
REGISTER_COMPONENT(PhoneListener)

class DesktopHostTest : public EngineTest {
public:
    PhoneListener* phone = Scene::Create("MWNativeCallKestrel")->Add<PhoneListener>();
    DesktopHostTest() { NativeHost::Install(std::make_unique<Game::DesktopHost>()); }

    std::vector<std::string> TakeMessages() {
        RunFrame();
        return std::exchange(phone->messages, {});
    }
};

TEST_F(DesktopHostTest, SellsAndRemembersUnfinishedOrders) {
    using Messages = std::vector<std::string>;
    const std::string receipt5 = R"(PurchaseVerifyOrder {"orderID":"5","userId":"7","receipt":"desktop:gems"})";
    NativeHost::Call("purchase", "7", "5", "gems");
    NativeHost::Call("purchase", "7", "6", "pass");
    EXPECT_EQ(TakeMessages()[0], receipt5);
    // Nothing has deleted either order yet, so both ids come back, joined by a comma in the order
    // of purchase.
    NativeHost::Call("resumePurchase");
    EXPECT_EQ(TakeMessages(), Messages{"CheckUnfinishedOrders 5,6"});
    NativeHost::Call("continueTicket", "5");
    EXPECT_EQ(TakeMessages(), Messages{receipt5});
    NativeHost::Call("deleteTicket", "5");
    // Order 5 is deleted by now, so continuing it must send nothing. Clearing then drops 6 as
    // well, and resumePurchase has no order left to report.
    NativeHost::Call("continueTicket", "5");
    NativeHost::Call("clearTickets");
    NativeHost::Call("resumePurchase");
    EXPECT_EQ(TakeMessages(), Messages{});
}

TEST_F(DesktopHostTest, LogsInAndRewardsAdvertisements) {
    NativeHost::Call("loginIntent", 3);
    EXPECT_EQ(TakeMessages()[0], R"(LoginIntentCallback_Successful {"id":"desktop_3_desktop","token":"desktop"})");
    EXPECT_TRUE(NativeHost::CallBool("readyAds"));
    NativeHost::Call("playAds");
    // The reward is the second message. Its text is empty, which leaves the space that the
    // listener puts after the method's name.
    EXPECT_EQ(TakeMessages()[1], "AdsRewardCallback ");
    EXPECT_FALSE(NativeHost::CallBool("showNativeQuitDialog"));
    EXPECT_EQ(NativeHost::CallText("getDeviceLanguage"), "zh");
}
