#pragma once

#include "Engine/Device/NativeHost.h"

#include <map>

namespace Game {

// Stands in for the phone around the game. Its store sells everything for nothing, its advertisements are over at once
// and every account may enter; what only a phone can do is left out without complaint.
class DesktopHost : public Engine::NativeHost {
public:
    Value Answer(std::string_view method, std::span<const Value> arguments) override;

private:
    using Arguments = std::span<const Value>;
    struct Order {
        std::string userId, productId;
    };
    static const std::map<std::string_view, Value (DesktopHost::*)(Arguments)> answers;

    Value Nothing(Arguments) { return {}; }
    Value EmptyText(Arguments) { return ""; }
    Value Yes(Arguments) { return true; }
    Value No(Arguments) { return false; }
    Value Version(Arguments);
    Value Language(Arguments);
    Value Country(Arguments);
    Value Restart(Arguments);
    Value LogInSilently(Arguments arguments);
    Value LogIn(Arguments arguments);
    Value LoadAdvertisement(Arguments);
    Value PlayAdvertisement(Arguments);
    Value NoteReminder(Arguments arguments);
    Value Purchase(Arguments arguments);
    Value SendReceipt(Arguments arguments);
    Value ForgetOrder(Arguments arguments);
    Value ForgetOrders(Arguments);
    Value ReportOrders(Arguments);

    int32_t lastReminder = 0;
    std::map<std::string, Order> orders;  // paid, and not yet finished by the game; by order id
};

}
