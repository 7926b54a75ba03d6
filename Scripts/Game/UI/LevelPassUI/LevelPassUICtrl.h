/*
 * Declares a pass screen that shows one of three tracks at a time. It overrides what differs from
 * other passes and leaves the common part to PassScreen.
 */
#pragma once

#include "Scripts/Game/UI/LevelPassUI/LevelPassModel.h"
#include "Scripts/Game/UI/PassUI/PassScreen.h"

namespace Game {

// The level pass, with a tab for each track.
class LevelPassUICtrl : public PassScreen {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    void ShowProgress() override;
    std::vector<PassStep> Steps() const override;
    int PurchaseId(Column column) const override;
    bool IsPurchased(Column column) const override;
    void Purchase(Column column) override;
    void Claim() override;

    // Only declared here; the source file defines it, next to the code that uses its fields.
    struct Tab;
    std::vector<Tab> Tabs() const;
    void ShowTrack(LevelPassType track);

    BOOST_DESCRIBE_CLASS(LevelPassUICtrl, (PassScreen), (), (), ())
    LevelPassType _currentType = LevelPassType::HeroPass;
};

}
