/*
 * All ways of changing the amount, by button, typing or code, end in Change, which clamps it and
 * tells the listeners. SetAmount then also writes the result back into the field. A step past an
 * end only raises that end's event.
 */
#include "Scripts/CommonComponent/AmountField.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/InputField.h"
#include "OrbFramework/Util/ParseText.h"

#include <algorithm>

namespace Game {

REGISTER_COMPONENT(AmountField)

void AmountField::OnCreated() {
    minus->Event_Clicked.Add(this, [this] { Step(-1); });
    plus->Event_Clicked.Add(this, [this] { Step(1); });
    inputField->Event_Changed.Add(this, &AmountField::OnTyped);
    inputField->Event_Validate.Add(this, [](const std::string&, int, char32_t& typed) {
        if (typed < '0' || typed > '9') typed = 0;
    });
}

void AmountField::SetAmount(int64_t value) {
    Change(value);
    // Without notifying, or the new text would come back through OnTyped.
    inputField->SetTextWithoutNotify(std::to_string(amount));
}

void AmountField::SetRange(int newSmallest, int newLargest) {
    smallest = newSmallest;
    // std::clamp needs its ends in order: SetRange(1, 0) gives 1 to 1.
    largest = std::max(newSmallest, newLargest);
    SetAmount(amount);
}

void AmountField::Step(int change) {
    if (amount + change < smallest) return Event_LowerEnd.Raise();
    if (amount + change > largest) return Event_UpperEnd.Raise();
    SetAmount(amount + change);
}

// An emptied field counts as the smallest amount, and stays empty for what the player types next.
void AmountField::OnTyped(const std::string& text) {
    if (text.empty()) return Change(smallest);
    // Text that yields no number counts as the largest amount.
    SetAmount(OrbFramework::ParseNumber<int64_t>(text).value_or(largest));
}

void AmountField::Change(int64_t value) {
    // Clamped before it is narrowed, so 5000000000 becomes the largest amount instead of wrapping.
    amount = static_cast<int>(std::clamp<int64_t>(value, smallest, largest));
    Event_Changed.Raise(amount);
}

}
