#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class ForgeActivityView;

// The chest festival: its packs, and the grade to claim next. It closes with the festival.
class ForgeActivityUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void Refresh();
    void SetForgeActivityGiftItemShow();
    void SetTimeShow();
    void SetBottomInfo();
    static void OnGetBtnClick();
    static bool IsReached();

    Engine::Ref<ForgeActivityView> view;
    BOOST_DESCRIBE_CLASS(ForgeActivityUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
