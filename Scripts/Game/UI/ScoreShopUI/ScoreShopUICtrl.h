#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class ScoreShopView;

// The score shop: offers that change often above, better ones below.
class ScoreShopUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void Refresh();
    static void OnCurrencyClick(int type);

    Engine::Ref<ScoreShopView> view;
    BOOST_DESCRIBE_CLASS(ScoreShopUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
