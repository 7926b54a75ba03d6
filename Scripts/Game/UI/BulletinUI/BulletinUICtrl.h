#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "Scripts/Game/UI/BulletinUI/BulletinModel.h"

namespace Game {

class BulletinView;

// The announcement board: what LaunchMgr::Notice holds, a tab for each notice. Closing it goes on with the
// launch.
class BulletinUICtrl : public OrbFramework::UIBase {
public:
    static void Show(BulletinModel::BulletinType type);

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    void FillTabs();
    // As tall as the tabs and the longest notice, up to a limit from which on it scrolls.
    void FitBoard();
    void ShowNotice(size_t index);
    void OnCloseBtnClick();

    Engine::Ref<BulletinView> view;
    BOOST_DESCRIBE_CLASS(BulletinUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
