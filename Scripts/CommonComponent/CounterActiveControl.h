#pragma once

#include "Scripts/CommonComponent/CounterControl.h"

namespace Game {

// Its object is there while the count is as wanted. Content/Views/Widgets/CounterDot.json is a badge with it.
class CounterActiveControl : public CounterControl {
protected:
    void CountChanged() override;
    BOOST_DESCRIBE_CLASS(CounterActiveControl, (CounterControl), (), (), ())
};

}
