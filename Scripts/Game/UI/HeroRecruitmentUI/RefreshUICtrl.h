#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class RefreshView;

// Offers another recruitment board: for a price, or for watching an advert.
class RefreshUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void OnRefreshBtnClick();
    void OnAdBtnClick();

    Engine::Ref<RefreshView> view;
    BOOST_DESCRIBE_CLASS(RefreshUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
