#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace OrbFramework {
struct PurchaseTableData;
}

namespace Game {

class PurchaseGiftView;

// The first top-ups: a tab for each price, and what it brings day by day.
class PurchaseGiftUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    const OrbFramework::PurchaseTableData& Selected() const;
    void Refresh();
    void ShowGifts();

    Engine::Ref<PurchaseGiftView> view;
    BOOST_DESCRIBE_CLASS(PurchaseGiftUICtrl, (OrbFramework::UIBase), (), (), (view))
    size_t selected = 0;
};

}
