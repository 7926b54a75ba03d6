#pragma once

#include "Scripts/CommonComponent/CounterControl.h"

namespace Game {

// Its object's image shows while the count is as wanted, or that of another such control on the same object.
class CounterDisplayControl : public CounterControl {
protected:
    void CountChanged() override;
    BOOST_DESCRIBE_CLASS(CounterDisplayControl, (CounterControl), (), (), ())
};

}
