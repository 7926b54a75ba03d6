#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class DailyCountOfForgingGetView;

// The day's parcels, with a button for the free ones and adverts, and one for those that cost something.
class DailyCountOfForgingGetUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void UpdateShow();
    static void OnAdBtnClick();

    Engine::Ref<DailyCountOfForgingGetView> view;
    BOOST_DESCRIBE_CLASS(DailyCountOfForgingGetUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
