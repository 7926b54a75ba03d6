#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <string>

namespace Engine {
class Button;
class InputField;
}

namespace Game {

// How many of something: to type, or one more and one less, on the template of its name.
//     amount->SetRange(1, remaining);
//     amount->Event_Changed.Add(this, &Offer::ShowCost);
class AmountField : public Engine::Component {
public:
    // Set, typed or stepped; also when it stays the same.
    Engine::Event<int> Event_Changed;
    // The player asked for less than the smallest, and for more than the largest.
    Engine::Event<> Event_LowerEnd, Event_UpperEnd;

    int Amount() const { return amount; }
    void SetAmount(int64_t value);
    void SetRange(int newSmallest, int newLargest);

    void OnCreated() override;

private:
    void Step(int change);
    void OnTyped(const std::string& text);
    void Change(int64_t value);

    Engine::Ref<Engine::Button> minus, plus;
    Engine::Ref<Engine::InputField> inputField;
    BOOST_DESCRIBE_CLASS(AmountField, (Engine::Component), (), (), (minus, plus, inputField))
    int amount = 1, smallest = 1, largest = 1;
};

}
