#pragma once

#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/TriggerSystem/TriggerSystem.h"

#include <boost/describe/enum.hpp>
#include <string>
#include <vector>

namespace Game {

// Base of what lets a widget follow a counter without code: a template names the counter and what its count is compared
// with. The widget stays as it is until the first report.
class CounterControl : public Engine::Component {
public:
    enum class ComparingSymbols { Equal, NotEqual, Greater, Less, GreaterOrEqual, LessOrEqual };
    BOOST_DESCRIBE_NESTED_ENUM(ComparingSymbols, Equal, NotEqual, Greater, Less, GreaterOrEqual, LessOrEqual)

    // Whether the last count, 0 before the first, compares with the target as wanted.
    bool IsSatisfied() const;

    void OnCreated() override;

protected:
    virtual void CountChanged() = 0;

private:
    void Bind();

    std::string counterName;
    std::vector<int> counterParams;
    int targetValue = 0;
    ComparingSymbols comparingSymbols = ComparingSymbols::Equal;
    BOOST_DESCRIBE_CLASS(CounterControl, (Engine::Component), (), (),
                         (counterName, counterParams, targetValue, comparingSymbols))

    int _lastCount = 0;
    OrbFramework::TriggerSystem::Binding binding;
};

}
