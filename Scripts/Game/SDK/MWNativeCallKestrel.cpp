/*
 * Receives the phone's messages, each a name and a text, and looks the name up in a table of
 * handlers. These pass logins to ThirdPartyMgr, orders to PurchaseMgr and earned advert rewards to
 * AdsModel; some only write to the log or show a toast. Texts that may hold secrets are masked
 * before they are logged, while the receiver of a login or an order gets what it needs unmasked.
 */
#include "Scripts/Game/SDK/MWNativeCallKestrel.h"

#include "Engine/Core/Log.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/Text.h"
#include "OrbFramework/Util/WithoutSecrets.h"
#include "Protocol/LogText.h"
#include "Scripts/Game/SDK/AdsModel.h"
#include "Scripts/Game/SDK/NativeMessage.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/ThirdParty/ThirdPartyMgr.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <map>

using namespace OrbFramework;
using Engine::Log;

namespace Game {

REGISTER_COMPONENT(MWNativeCallKestrel)

static void Ignore(const std::string&) {}

// As the log may show it.
static std::string Shown(const std::string& text) { return WordsWithoutSecrets(text); }

// ---- accounts ----

static void LoginSuccessful(const char* line, const std::string& result) {
    // The result goes to ThirdPartyMgr whole, but the log gets only the mask in its place.
    Debug::LogI(line + std::string(Protocol::maskedSecret));
    ThirdPartyMgr::LoginSuccessful(result);
}

static void LoginFailed(const char* line, const std::string& reason) {
    Debug::LogI(line + Shown(reason));
    ThirdPartyMgr::LoginFailed(Shown(reason));
}

// ---- advertisements ----

// One that is over without a reward must not keep the shops closed.
static void OnAdsOver(const std::string&) { PurchaseMgr::Purchasing = false; }

// ---- the store ----

// "id,id,id". A list that holds anything else is no list.
static void CheckUnfinishedOrders(const std::string& list) {
    Log::Info("原生端获取未完成订单列表：" + list);
    // Nothing is passed on until the whole list has been read: "12,x,15" ends in a warning, and
    // PurchaseMgr hears of neither 12 nor 15.
    std::vector<int64_t> orders;
    for (std::string_view part : Split(list, ',')) {
        auto id = ParseNumber<int64_t>(part);
        if (!id) return Log::Warning("the phone's list of orders can't be read");
        orders.push_back(*id);
    }
    PurchaseMgr::CheckTickets(orders);
}

static void PurchaseVerifyOrder(const std::string& message) {
    NativeMembers members = ReadNativeMessage(message);
    bool isWhole = true;
    for (const char* name : {"orderID", "userId", "receipt"}) {
        // With &= the loop goes on after a missing member, so the log still shows the others. All
        // three must be there, although userId is only checked and not passed on.
        isWhole &= members.contains(name);
        Log::Info(Protocol::IsSecret(name) ? Protocol::maskedSecret : members[name]);
    }
    if (isWhole) PurchaseMgr::PurchaseVerifyOrder(members["orderID"], members["receipt"]);
}

static void PurchaseFailed(const std::string& message) {
    Log::Info("付费失败：" + Shown(message));
    PurchaseMgr::PurchaseFailed(message);
}

static void EndPurchase(const std::string& reason) {
    // Asked before HideLinkServerUI below, since the toast is meant only for a player who is still
    // looking at that window.
    if (UIMgr::IsOpen("LinkServerUI")) GameLink::ShowToast(Texts::purchaseEnded);
    Debug::LogI("EndPurchase:" + Shown(reason));
    ComUtil::HideLinkServerUI();
}

// ---- all messages ----

void MWNativeCallKestrel::OnNativeMessage(std::string_view method, const std::string& text) {
    // Built once, at the first message. The keys are views of literals, which live as long as the
    // program, and the lambdas capture nothing, so that they fit a plain function pointer.
    // Messages that need no action are listed with Ignore, or they would be reported as unknown.
    static const std::map<std::string_view, void (*)(const std::string&)> handlers = {
        {"LoginSilentlyCallback_Successful", [](auto& result) { LoginSuccessful("第三方静默登录成功：", result); }},
        {"LoginSilentlyCallback_Failed", [](auto& reason) { LoginFailed("第三方静默登录失败：", reason); }},
        {"LoginIntentCallback_Successful", [](auto& result) { LoginSuccessful("第三方显式登录成功：", result); }},
        {"LoginIntentCallback_Failed", [](auto& reason) { LoginFailed("第三方显式登录失败：", reason); }},
        {"ShareFailed", [](auto&) { Debug::LogI("Kestrel 得到了平台的分享失败的回调"); }},
        {"ShareSuccees", [](auto&) { Debug::LogI("Kestrel 得到了平台的分享成功的回调"); }},
        {"OnAdsLoaded", &Ignore},
        {"OnAdsFailedToLoad", &Ignore},
        {"OnAdsShow", &Ignore},
        {"OnAdsShowed", &Ignore},
        {"OnAdsFailedToShow", &OnAdsOver},
        {"OnAdsClosed", &OnAdsOver},
        {"AdsRewardCallback", [](auto&) { AdsModel::AdsRewardCallback(); }},
        {"CheckUnfinishedOrders", &CheckUnfinishedOrders},
        {"PurchaseVerifyOrder", &PurchaseVerifyOrder},
        {"PurchaseFailed", &PurchaseFailed},
        {"PurchaseSuccessed", [](auto& message) { Log::Info("付费成功：" + Shown(message)); }},
        {"EndPurchase", &EndPurchase},
        {"LogMessage", [](auto& message) { Debug::LogI("android端发送日志：" + Shown(message)); }},
        {"TipMessage", [](auto& message) { GameLink::ShowToast("android端发送提示：" + message); }},
    };
    auto found = handlers.find(method);
    // Only the name is logged, not the text, as nothing is known about what an unknown message
    // carries.
    if (found == handlers.end()) return Log::Warning("unknown message of the phone: " + std::string(method));
    found->second(text);
}

}
