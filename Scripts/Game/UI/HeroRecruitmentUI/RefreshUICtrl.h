#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "OrbFramework/Util/GameLink.h"

#include <functional>

namespace Game {

class RefreshView;

// Offers another recruitment board: for a price, or for watching an advert.
class RefreshUICtrl : public OrbFramework::UIBase {
public:
    // Set by the adverts; the callback hears whether the reward is due.
    static inline OrbFramework::Link<void(std::function<void(bool)>)> UserChoseToWatchAd;

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void OnRefreshBtnClick();
    void OnAdBtnClick();

    Engine::Ref<RefreshView> view;
    BOOST_DESCRIBE_CLASS(RefreshUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
