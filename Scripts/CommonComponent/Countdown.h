#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <cstdint>
#include <functional>
#include <string>

namespace Game {

// Beside a label: shows how long something still lasts, anew each second.
//     countdown->Run(TimerMgr::EndOfDayTimestampSecond());
//     countdown->Run(offer.endTime, [](float seconds) { return L10Mgr::GetText(Texts::timeLeft, ...); });
class Countdown : public Engine::Component {
public:
    using Format = std::function<std::string(float seconds)>;

    // While it is seen: the time is up.
    Engine::Event<> Event_Over;

    // Until a Unix time in seconds. Without a format: "01:02:05", and the days in words.
    void Run(int64_t newEnd, Format newFormat = {});
    void OnStep() override;

private:
    void Show();

    int64_t end = 0, shown = -1;  // shown: seconds that the label tells of
    bool isOver = false;
    Format format;
    BOOST_DESCRIBE_CLASS(Countdown, (Engine::Component), (), (), ())
};

}
