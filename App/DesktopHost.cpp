#include "App/DesktopHost.h"

#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Device.h"

#include <boost/json.hpp>

namespace json = boost::json;

namespace Game {

using Engine::Device;
using Value = Engine::NativeHost::Value;

const std::map<std::string_view, Value (DesktopHost::*)(DesktopHost::Arguments)> DesktopHost::answers = {
    {"getAAID", &DesktopHost::EmptyText},
    {"getAppVersion", &DesktopHost::Version},
    {"getDeviceCountry", &DesktopHost::Country},
    {"getDeviceLanguage", &DesktopHost::Language},
    {"getAndroidScreenSafeArea", &DesktopHost::EmptyText},  // the window has no notch
    {"showNativeQuitDialog", &DesktopHost::No},             // the game asks in its own way
    {"restart", &DesktopHost::Restart},
    {"supportedThePlatform", &DesktopHost::Yes},
    {"loginSilently", &DesktopHost::LogInSilently},
    {"loginIntent", &DesktopHost::LogIn},
    {"logout", &DesktopHost::Nothing},
    {"purchase", &DesktopHost::Purchase},
    {"continueTicket", &DesktopHost::SendReceipt},
    {"deleteTicket", &DesktopHost::ForgetOrder},
    {"clearTickets", &DesktopHost::ForgetOrders},
    {"resumePurchase", &DesktopHost::ReportOrders},
    {"readyAds", &DesktopHost::Yes},
    {"loadAds", &DesktopHost::LoadAdvertisement},
    {"playAds", &DesktopHost::PlayAdvertisement},
    {"enterGame", &DesktopHost::ReportOrders},  // those of an earlier visit
    {"registerNotificationChannel", &DesktopHost::Nothing},
    {"sendNotification", &DesktopHost::NoteReminder},
    {"cancelNotification", &DesktopHost::Nothing},
    {"cancelAllNotifications", &DesktopHost::Nothing},
    {"onceanEvent", &DesktopHost::Nothing},
    {"purchaseStart", &DesktopHost::Nothing},
    {"purchaseSucceed", &DesktopHost::Nothing},
    {"registerAccount", &DesktopHost::Nothing},
    {"levelUp", &DesktopHost::Nothing},
    {"gotoRate", &DesktopHost::Nothing},
    {"vibrate", &DesktopHost::Nothing},
};

static void Tell(std::string_view message, std::string_view text = {}) {
    Engine::NativeHost::Send("MWNativeCallKestrel", message, text);
}

Value DesktopHost::Answer(std::string_view method, Arguments arguments) {
    auto found = answers.find(method);
    if (found != answers.end()) return (this->*found->second)(arguments);
    Engine::Log::Error("the desktop doesn't know the call " + std::string(method));
    return {};
}

Value DesktopHost::Version(Arguments) { return "1.0.0"; }
Value DesktopHost::Language(Arguments) { return Device::Language(); }
Value DesktopHost::Country(Arguments) { return Device::Country(); }

Value DesktopHost::Restart(Arguments) {
    Engine::App::Restart();
    return {};
}

// ---- accounts ----

static std::string AccountOn(const Value& platform) {
    std::string id = "desktop_" + std::to_string(std::get<int32_t>(platform)) + "_" + Device::UniqueId();
    return json::serialize(json::object{{"id", id}, {"token", "desktop"}});
}

Value DesktopHost::LogInSilently(Arguments arguments) {
    Tell("LoginSilentlyCallback_Successful", AccountOn(arguments[0]));
    return {};
}

Value DesktopHost::LogIn(Arguments arguments) {
    Tell("LoginIntentCallback_Successful", AccountOn(arguments[0]));
    return {};
}

// ---- advertisements ----

Value DesktopHost::LoadAdvertisement(Arguments) {
    Tell("OnAdsLoaded");
    return {};
}

Value DesktopHost::PlayAdvertisement(Arguments) {
    Tell("OnAdsShowed");
    Tell("AdsRewardCallback");
    Tell("OnAdsClosed");
    return {};
}

// ---- notifications ----

// A desktop shows none for a game that doesn't run.
Value DesktopHost::NoteReminder(Arguments arguments) {
    Engine::Log::Info("a phone would remind the player: " + std::get<std::string>(arguments[2]));
    return ++lastReminder;
}

// ---- the store ----

Value DesktopHost::Purchase(Arguments arguments) {
    const auto& [userId, orderId, productId] = std::tie(
        std::get<std::string>(arguments[0]), std::get<std::string>(arguments[1]), std::get<std::string>(arguments[2]));
    orders[orderId] = {userId, productId};
    return SendReceipt(arguments.subspan(1, 1));
}

Value DesktopHost::SendReceipt(Arguments arguments) {
    const auto& orderId = std::get<std::string>(arguments[0]);
    auto found = orders.find(orderId);
    if (found == orders.end()) return {};
    const Order& order = found->second;
    Tell("PurchaseVerifyOrder",
         json::serialize(
             json::object{{"orderID", orderId}, {"userId", order.userId}, {"receipt", "desktop:" + order.productId}}));
    return {};
}

Value DesktopHost::ForgetOrder(Arguments arguments) {
    orders.erase(std::get<std::string>(arguments[0]));
    return {};
}

Value DesktopHost::ForgetOrders(Arguments) {
    orders.clear();
    return {};
}

Value DesktopHost::ReportOrders(Arguments) {
    std::string ids;
    for (const auto& [id, order] : orders) ids += (ids.empty() ? "" : ",") + id;
    if (!ids.empty()) Tell("CheckUnfinishedOrders", ids);
    return {};
}

}
