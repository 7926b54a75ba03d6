#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "Scripts/Game/UI/RecommendGiftUI/GiftCategory.h"

#include <vector>

namespace OrbFramework {
struct Article;
}

namespace Game {

class RecommendGiftView;

// The list of offers: pushed gifts by kind, and gifts for what was topped up.
class RecommendGiftUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void SetUpLists();
    static std::vector<GiftCategory> Categories();
    void SelectCategory(const GiftCategory& category);
    // A kind that has run out gives way to the first that has something.
    void UpdateUI();
    void UpdateScrollView();
    // The hero among the last offer's goods stands below a short list.
    void ShowHero(size_t offers, const std::vector<OrbFramework::Article>& goods);
    int CountOfRechargeGifts() const;

    Engine::Ref<RecommendGiftView> view;
    BOOST_DESCRIBE_CLASS(RecommendGiftUICtrl, (OrbFramework::UIBase), (), (), (view))
    GiftCategory selected;
};

}
