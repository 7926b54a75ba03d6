/*
 * Checks how events reach their handlers, how a stop token ends that, and how callbacks are
 * combined. One test works on the event system directly, one goes through the example scene with
 * its buttons, and the last covers the combining helper alone. What was heard is gathered in a
 * string or counted in the log.
 */
#include "OrbFramework/Module/Toolbox/EventSys.h"

#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Util/Toolbox/HostExtention.h"
#include "Support/WidgetTest.h"

using OrbFramework::HostExtention;

using EventSysTest = WidgetTest;

TEST_F(EventSysTest, TellsEachHandlerOnceUntilItIsCancelled) {
    enum class Door { Opened, Closed };
    enum class Lamp { Lit };
    Orb_Event::EventSys events;
    std::string heard;
    std::stop_source view;
    // The handler is shared because the system recognises it by this pointer. The cast needs
    // exactly const char*, which a literal becomes when stored in std::any.
    auto handler = std::make_shared<const std::function<void(const Orb_Event::EventSys::Tuple&)>>(
        [&](const auto& tuple) { heard += std::any_cast<const char*>(tuple.at(0)); });
    events.RegisterHandler(Door::Opened, handler);
    // The same handler again: "a" is still heard once, and the token given here ends the earlier
    // registration too.
    events.RegisterHandler(Door::Opened, handler, view.get_token());
    events.Notify(Door::Opened, {"a"});
    events.Notify(Door::Closed, {"b"});
    // Events are told apart by their number alone, so the handler for Opened hears this one as
    // well.
    events.Notify(Lamp::Lit, {"c"});  // the same number as Opened
    EXPECT_EQ(heard, "ac");
    view.request_stop();
    // A token that was already stopped registers nothing.
    events.RegisterHandler(Door::Opened, handler, view.get_token());
    events.Notify(Door::Opened, {"d"});
    EXPECT_EQ(heard, "ac");
    // An empty entry in the list is passed over.
    EXPECT_TRUE(Orb_Event::EventSys::HasContainsActions({nullptr, handler}, handler));
}

TEST_F(EventSysTest, TheExamplesListenerHearsUntilItIsDestroyed) {
    OrbFramework::ResMgr::Initialize();
    // The listener has to be in the scene before the first button sends its message.
    Show(R"({"name": "EventSysExample", "EventSysExample": {}})");
    const auto buttons = Show(R"({"ExampleMain": {}})")->GetAllInChildren<Engine::Button>();
    constexpr const char* heard = "EventSysExample收到的参数:(自定义数据)";
    Tap(&buttons.at(0)->Owner());
    EXPECT_EQ(CountLogged(heard), 1);
    // This takes the listener's object out of the scene, and the count of messages stays at 1.
    Tap(&buttons.at(1)->Owner());
    EXPECT_EQ(Engine::Scene::Find("EventSysExample"), nullptr);
    EXPECT_EQ(CountLogged(heard), 1);
}

TEST(HostExtentionTest, CombinedCallbacksRunInTheirOrder) {
    using Callback = std::function<void(const std::string&)>;
    std::string told;
    const Callback first = [&](const std::string& text) { told += text + "1 "; };
    const Callback second = [&](const std::string& text) { told += text + "2 "; };
    HostExtention::CombineDelegate(first, second)("a");
    // An empty side is left out and the other runs alone; two empty sides give an empty function,
    // which tests as false.
    HostExtention::CombineDelegate(first, Callback())("b");
    HostExtention::CombineDelegate(Callback(), second)("c");
    EXPECT_EQ(told, "a1 a2 b1 c2 ");
    EXPECT_FALSE(HostExtention::CombineDelegate(Callback(), Callback()));
}
