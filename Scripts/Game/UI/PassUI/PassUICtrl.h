/*
 * Declares the growth pass's screen, which answers PassScreen's questions about steps, prices and
 * purchases from PassModel and adds no state of its own.
 */
#pragma once

#include "Scripts/Game/UI/PassUI/PassScreen.h"

namespace Game {

// The growth pass.
class PassUICtrl : public PassScreen {
public:
    void OnCreate() override;

private:
    void ShowProgress() override;
    std::vector<PassStep> Steps() const override;
    int PurchaseId(Column column) const override;
    bool IsPurchased(Column column) const override;
    void Purchase(Column column) override;
    void Claim() override;

    BOOST_DESCRIBE_CLASS(PassUICtrl, (PassScreen), (), (), ())
};

}
