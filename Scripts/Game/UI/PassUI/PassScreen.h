#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "Scripts/Game/UI/PassUI/PassRewards.h"

namespace Game {

class PassView;

// Base of the passes' screens: the steps with their gifts, the prices of the paid columns, and one button that takes
// all there is to take. A derived one listens to its model.
class PassScreen : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

protected:
    using Column = PassPurchaseType;

    virtual void ShowProgress() = 0;  // how far the player has come
    virtual std::vector<PassStep> Steps() const = 0;
    virtual int PurchaseId(Column column) const = 0;
    virtual bool IsPurchased(Column column) const = 0;
    virtual void Purchase(Column column) = 0;
    virtual void Claim() = 0;
    void Refresh();
    // Scrolls to the first step with something to take, or to reach; to the last one when there is none.
    void ShowNextStep();

    Engine::Ref<PassView> view;
    BOOST_DESCRIBE_CLASS(PassScreen, (OrbFramework::UIBase), (), (view), ())

private:
    std::vector<PassStep> steps;
};

}
