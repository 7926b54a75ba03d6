#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGift.h"

namespace Game {

class RecommendGiftInfoView;

// Presents pushed gifts, one after another: a given one, and all that wait.
class RecommendGiftInfoUICtrl : public OrbFramework::UIBase {
public:
    static void Show(const RecommendedGiftRef& gift);

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    // The next one, or the end.
    void Present();
    void HideThisUI() override;

    Engine::Ref<RecommendGiftInfoView> view;
    BOOST_DESCRIBE_CLASS(RecommendGiftInfoUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
