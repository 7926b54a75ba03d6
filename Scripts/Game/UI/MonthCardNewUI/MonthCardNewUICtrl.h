#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class MonthCardNewView;

// Sells the month card, and hands out the gifts of the day.
class MonthCardNewUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void SetTimeShow();
    void SetGiftData();
    static void OnRewardBtnClick();

    Engine::Ref<MonthCardNewView> view;
    BOOST_DESCRIBE_CLASS(MonthCardNewUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
