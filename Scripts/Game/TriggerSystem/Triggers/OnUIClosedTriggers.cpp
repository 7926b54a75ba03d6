/*
 * Fires triggers when a certain view is closed. Each trigger names its view type and a test, and
 * the shared base hooks both onto the one hide event of UIMgr.
 */
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/TriggerSystem/Triggers/IntParamsTrigger.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/UpGradeLevelUI/UpGradeLevelUICtrl.h"

namespace Game {

namespace {

// Base of those that fire when a view is closed.
class OnUIClosedTrigger : public IntParamsTrigger {
protected:
    // The test is given the closed view.
    template <class View, class Test>
    static void FireOnClose(IBeTriggered& beTriggered, Test test) {
        // The event passes views of every kind, so the cast filters by type, and the test runs
        // only on a view that fits. The test is copied into the handler, while beTriggered is held
        // by reference and must outlive the subscription.
        OrbFramework::UIMgr::Event_UIHide.Add(&beTriggered, [&beTriggered, test](OrbFramework::UIBase& view) {
            const auto* closed = dynamic_cast<const View*>(&view);
            if (closed && test(*closed)) beTriggered.Trigger();
        });
    }
};

class OnLevelUpUIClosedTrigger : public OnUIClosedTrigger {
public:
    void BindTrigger(IBeTriggered& beTriggered) override {
        FireOnClose<UpGradeLevelUICtrl>(beTriggered, [](const auto&) { return true; });
    }
};
REGISTER_CLASS(Triggers, OnLevelUpUIClosedTrigger)

// Parameter: the item whose sources were shown.
class OnResourceSourceUIClosedTrigger : public OnUIClosedTrigger {
public:
    void BindTrigger(IBeTriggered& beTriggered) override {
        // This compares directly and not through Matches, so a parameter of 0 does not stand for
        // any item.
        FireOnClose<CommonHintUICtrl>(beTriggered, [itemId = Param(0)](const CommonHintUICtrl& hint) {
            return hint.ItemWithSources() == itemId;
        });
    }
};
REGISTER_CLASS(Triggers, OnResourceSourceUIClosedTrigger)

}

}
