/*
 * Finds the counter that the template names, binds to it, and keeps each reported count for
 * IsSatisfied before telling the subclass through CountChanged. Binding happens at creation and
 * again at each login.
 */
#include "Scripts/CommonComponent/CounterControl.h"

#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Util/TriggerSystemUtil.h"

#include <stdexcept>

using namespace OrbFramework;

namespace Game {

// Anew when somebody has logged in: a counter only tells of what changes while they play.
void CounterControl::OnCreated() {
    Bind();
    GameMgr::OnLoggedIn.Add(this, &CounterControl::Bind);
}

void CounterControl::Bind() {
    auto counter = TriggerSystemUtil::GetCounterByTableConfig(counterName, counterParams);
    // With no such counter, an earlier binding stays in place.
    if (!counter) return;
    binding = TriggerSystem::BindCounter(this, {counter}, [](CounterControl* self, auto&, int count) {
        // Stored first, as CountChanged may ask IsSatisfied, which reads it.
        self->_lastCount = count;
        self->CountChanged();
    });
}

bool CounterControl::IsSatisfied() const {
    switch (comparingSymbols) {
    case ComparingSymbols::Equal: return _lastCount == targetValue;
    case ComparingSymbols::NotEqual: return _lastCount != targetValue;
    case ComparingSymbols::Greater: return _lastCount > targetValue;
    case ComparingSymbols::Less: return _lastCount < targetValue;
    case ComparingSymbols::GreaterOrEqual: return _lastCount >= targetValue;
    case ComparingSymbols::LessOrEqual: return _lastCount <= targetValue;
    }
    // Reached only by a value outside the enum.
    throw std::invalid_argument("Invalid comparing symbol");
}

}
