#pragma once

#include "OrbFramework/Module/UIMgr/UIArgs.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace OrbFramework {

// Base for the parts of a view that are shown and hidden by themselves; their view calls them.
class UIPanelBase : public Engine::Component {
public:
    UIBase* UIBaseInPanel() const { return view.Get(); }
    virtual void OnWindowCreate(UIBase& owner) { view = &owner; }
    virtual void OnWindowShow(const UIArgs&) {}
    virtual void OnWindowHide() {}

private:
    Engine::Ref<UIBase> view;
    BOOST_DESCRIBE_CLASS(UIPanelBase, (Engine::Component), (), (), ())
};

}
