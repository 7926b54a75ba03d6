/*
 * Shows a dot while the registered calculators add up to more than zero; RefreshContent asks them
 * all again.
 */
#include "Scripts/CommonComponent/Toolbox/RedDot.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"

#include <algorithm>

namespace Game {

REGISTER_COMPONENT(RedDot)

void RedDot::RegisterCalculator(std::initializer_list<Calculator> calculators) {
    // Duplicates are kept, and each entry counts in the sum.
    calculateFunc.insert(calculateFunc.end(), calculators);
    RefreshContent();
}

void RedDot::CancellationCalculater(std::initializer_list<Calculator> calculators) {
    for (Calculator calculator : calculators) {
        auto found = std::ranges::find(calculateFunc, calculator);
        // Takes out one entry for each one given and passes over unknown ones; the sum on show
        // changes at the next RefreshContent.
        if (found != calculateFunc.end()) calculateFunc.erase(found);
    }
}

void RedDot::RegisterShowText(bool enabled) { content->Owner().SetActive(enabled); }

void RedDot::RefreshContent() {
    int sum = 0;
    for (Calculator calculator : calculateFunc) sum += calculator();
    content->SetText(std::to_string(sum));
    Owner().SetActive(sum > 0);
}

}
