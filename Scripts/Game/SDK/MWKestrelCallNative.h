#pragma once

#include "Engine/Device/NativeHost.h"

#include <cstdint>
#include <filesystem>
#include <string>
#include <string_view>

namespace Game {

// What the game asks of the phone around it. Its answers to longer questions come as messages to MWNativeCallKestrel.
class MWKestrelCallNative {
public:
    using Text = const std::string&;

    // ---- the device and the application ----

    // What servers know this device by: "|||advertising id|device id|".
    static std::string GetEquipmentTag();
    static std::string GetAppVersion() { return Engine::NativeHost::CallText("getAppVersion"); }
    static std::string GetDeviceCountry() { return Engine::NativeHost::CallText("getDeviceCountry"); }
    static std::string GetDeviceLanguage() { return Engine::NativeHost::CallText("getDeviceLanguage"); }
    // Left, top, right and bottom inset in pixels, with commas between; empty without any.
    static std::string GetAndroidScreenSafeArea() { return Engine::NativeHost::CallText("getAndroidScreenSafeArea"); }
    static std::string GetDeviceInfo();  // "model-system"
    // Empty for a missing file.
    static std::string GetFileMD5(const std::filesystem::path& file);
    static std::string GetIPV6Address(std::string_view host) { return std::string(host); }
    // Ends the game and starts it anew.
    static void RestartApplication() { Call("restart"); }
    // False when the phone has no such dialog.
    static bool ShowNativeQuitDialog() { return Engine::NativeHost::CallBool("showNativeQuitDialog"); }
    static void VibratorEffect(int64_t milliseconds) { Call("vibrate", milliseconds); }
    static void GotoRate() { Call("gotoRate"); }

    // ---- accounts of other platforms; a platform is a PlatformType ----

    static bool SupportedThePlatform(int platform) {
        return Engine::NativeHost::CallBool("supportedThePlatform", platform);
    }
    static void LoginSilently(int platform) { Call("loginSilently", platform); }
    static void LoginIntent(int platform) { Call("loginIntent", platform); }
    static void Logout(int platform) { Call("logout", platform); }

    // ---- the store: a ticket is what it keeps of a paid order until the game has granted the goods ----

    // Who plays, and all products that are sold, with "|" between them.
    static void EnterGame(int uid, int level, Text playerName, Text serverHost, Text allProductIdentifier,
                          bool isSandbox) {
        Call("enterGame", uid, level, playerName, serverHost, allProductIdentifier, isSandbox);
    }
    static void Purchase(Text userId, Text orderId, Text purchaseCodeId) {
        Call("purchase", userId, orderId, purchaseCodeId);
    }
    static void FinishTicket(Text ticketId) { Call("deleteTicket", ticketId); }
    static void DeleteOrder(Text orderId) { Call("deleteTicket", orderId); }
    static void FinishOrder(Text orderId) { Call("deleteTicket", orderId); }
    static void ClearTickets() { Call("clearTickets"); }
    // Has the order's receipt sent again.
    static void ContinueOrder(Text orderId) { Call("continueTicket", orderId); }
    // Has all unfinished orders reported.
    static void RestorePurchase() { Call("resumePurchase"); }

    // ---- rewarded advertisements ----

    static bool ReadyAds() { return Engine::NativeHost::CallBool("readyAds"); }
    static void PlayAds() { Call("playAds"); }
    static void LoadAds() { Call("loadAds"); }

    // ---- notifications ----

    static void RegisterNotificationChannel(Text id, Text name, Text description, int importance) {
        Call("registerNotificationChannel", id, name, description, importance);
    }
    // At a Unix time in milliseconds. Gives the phone's number for it.
    static int32_t SendNotification(Text channelId, Text title, Text text, int64_t fireTime) {
        auto id = Engine::NativeHost::Call("sendNotification", channelId, title, text, fireTime);
        return std::holds_alternative<int32_t>(id) ? std::get<int32_t>(id) : 0;
    }
    static void CancelNotification(int32_t id) { Call("cancelNotification", id); }
    static void CancelAllNotifications() { Call("cancelAllNotifications"); }

    // ---- events for the advertising platform ----

    static void OceanEvent(Text eventId, Text eventLabel) { Call("onceanEvent", eventId, eventLabel); }
    static void PurchaseStart(Text purchaseStart, Text type, Text name, Text id, int count, Text pid, Text currencyType,
                              float price) {
        Call("purchaseStart", purchaseStart, type, name, id, count, pid, currencyType, price);
    }
    static void PurchaseSucceed(Text type, Text name, Text id, int count, Text pid, Text currencyType, bool succeed,
                                float price) {
        Call("purchaseSucceed", type, name, id, count, pid, currencyType, succeed, price);
    }
    static void RegisterAccount(Text pid) { Call("registerAccount", pid); }
    static void LevelUp(int level) { Call("levelUp", level); }

private:
    template <class... Arguments>
    static void Call(std::string_view method, const Arguments&... arguments) {
        Engine::NativeHost::Call(method, arguments...);
    }
};

}
