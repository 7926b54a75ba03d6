#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class HuntListView;

// The hunt list: a card for each chapter, of which one at a time shows its monsters.
class HuntListUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void RefreshScrollView();
    void Expand(int index);

    static constexpr int none = -1;

    Engine::Ref<HuntListView> view;
    BOOST_DESCRIBE_CLASS(HuntListUICtrl, (OrbFramework::UIBase), (), (), (view))
    int expanded = none;  // the open card
};

}
