#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {
class Image;
class Label;
}

namespace Game {

// A badge with a count, which pops in when there is something to count. A master's count holds those of its slaves.
//     shopDot->RegisterMaster("shop", 0);
//     giftDot->RegisterSlave("shop", GiftModel::Count(), GiftModel::Event_CountChanged);
class RedDotComponent : public Engine::Component {
public:
    using CountEvent = Engine::Event<int>;

    // Each begins with a count and follows the event, if there is one.
    void RegisterEvent(int count, CountEvent& countEvent);
    void RegisterMaster(const std::string& masterName, int count);
    void RegisterMaster(const std::string& masterName, int count, CountEvent& countEvent);
    // After its master.
    void RegisterSlave(const std::string& masterName, int count, CountEvent& countEvent);
    // The sum of several counts, which then change by their names.
    void RegisterMultiEvent(std::map<std::string, int> counts);
    void MultiEventHandler(const std::string& name, int count);

    void EventRedPointChangeHanlder(int count);
    void ShowRedDotText(int count) { EventRedPointChangeHanlder(count); }
    void Refresh();  // shows it as it is
    int ShowCount() const { return showCount; }

    void OnEnabled() override;

private:
    using RedDot = Engine::Ref<RedDotComponent>;

    void EventSlaveCountChangeHandler();
    void CheckRedDotShow();
    void PlayShowAnimation();

    Engine::Ref<Engine::Label> tipCountText;
    Engine::Ref<Engine::Image> tipBgImage;
    BOOST_DESCRIBE_CLASS(RedDotComponent, (Engine::Component), (), (), (tipCountText, tipBgImage))

    static inline std::map<std::string, RedDot> masterDict;
    std::vector<RedDot> slaves;
    RedDot master;
    std::map<std::string, int> multiEventDict;
    int eventCount = 0;  // its own
    int showCount = 0;   // with those of its slaves
};

}
