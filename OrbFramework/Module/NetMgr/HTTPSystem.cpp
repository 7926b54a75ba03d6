/*
 * Turns each question to the web API into a JSON POST and its answer into a callback. The public
 * methods fill a record and hand it to Ask, which reads the reply into a typed record, or to Post
 * where the text doesn't matter. Post covers the screen if asked to, sends, and notes in
 * transferFailed whether an answer came; Ask then notes whether it could be read. Both do so
 * before the caller's callback, which may therefore ask TransferFailed. In development builds the
 * methods call back at once and leave that flag alone.
 */
#include "OrbFramework/Module/NetMgr/HTTPSystem.h"

#include "Engine/Device/Device.h"
#include "Engine/Device/NativeHost.h"
#include "OrbFramework/Module/NetMgr/HTTPRecords.h"
#include "OrbFramework/Module/NetMgr/ServerSettings.h"
#include "OrbFramework/Module/NetMgr/WebRequestUtil.h"
#include "OrbFramework/Module/TableMgr/JsonHelper.h"
#include "OrbFramework/Util/GameConfig.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/ParseText.h"

namespace OrbFramework {

constexpr const char* roleUserLogin = "/api/Member/RoleUserLogin";
constexpr const char* verifyVersion = "/api/Member/VerifyVersion";
constexpr const char* payOrder = "/api/Member/PayOrder";
constexpr const char* verifyPay = "/api/Member/VerifyPay";
constexpr const char* checkOrder = "/api/Member/QueryOrder";
constexpr const char* cancelOrder = "/api/Member/CancelOrder";

template <class Callback, class... Values>
static void Call(const Callback& callback, Values... values) {
    // Callers may pass no callback; calling an empty std::function would throw.
    if (callback) callback(values...);
}

template <class Request, class Handler>
void HTTPSystem::Post(const char* path, const Request& request, Handler onEnd, Screen screen) {
    WebRequestUtil::SetBasicHeader("Content-Type", "application/json; charset=utf-8");
    if (screen == Screen::Covered) GameLink::ShowWaiting();
    WebRequestUtil::Post(ServerSettings::Get().webApi + path, JsonHelper::Write(request),
                         [onEnd, screen](const ResponseData& response) {
                             // Uncovered before the handler runs, which may show a toast or begin
                             // another covered call.
                             if (screen == Screen::Covered) GameLink::HideWaiting();
                             transferFailed = !response.succeed;
                             onEnd(response);
                         });
}

// Without an answer that can be read, the handler gets no reply.
template <class Reply, class Request, class Handler>
void HTTPSystem::Ask(const char* path, const Request& request, Handler onReply, Screen screen) {
    auto onEnd = [onReply](const ResponseData& response) {
        // Stays empty when the transfer failed or the text can't be read, so handlers test it
        // before anything else.
        std::optional<Reply> reply;
        std::string problem;
        if (response.succeed) reply = JsonHelper::Read<Reply>(response.text, &problem);
        if (!problem.empty()) Debug::LogE("the web API's answer can't be read: " + problem);
        // Overrides what Post has just set: an answer that arrived but can't be read counts as no
        // answer.
        transferFailed = !reply;
        onReply(reply);
    };
    Post(path, request, onEnd, screen);
}

void HTTPSystem::RoleUserLogin(int64_t userId, Answer callback) {
    if (GameConfig::IsDev()) return Call(callback, true);
    WebApi::LoginRequestData request{.UserId = userId, .DeviceCode = GameLink::GetDeviceTag()};
    Ask<WebApi::LoginResponseData>(roleUserLogin, request, [callback](const auto& reply) {
        if (!reply) return Call(callback, false);
        if (!reply->IsSuccess()) {
            GameLink::ShowToast(reply->Message);
            return Call(callback, false);
        }
        // The account keeps 32 bits of it.
        if (!reply->Data || reply->Data->UserId < 1 || !std::in_range<int32_t>(reply->Data->UserId)) {
            Debug::LogE("the login's answer has no valid user id");
            return Call(callback, false);
        }
        // Set before the callback, which can already use the new id. 2147483647 is the highest
        // that gets here.
        GameLink::SetUserId(static_cast<int32_t>(reply->Data->UserId));
        Call(callback, true);
    });
}

void HTTPSystem::RequestVersionVerify(Answer callback) {
    if (GameConfig::IsDev()) return Call(callback, true);
    WebApi::ReqeustVersionVerify request{Engine::NativeHost::CallText("getAppVersion"), Engine::Device::PackageId()};
    Ask<WebApi::HTTPReponseData>(verifyVersion, request, [callback](const auto& reply) {
        // False both for a refusal and for no answer; only the refusal has a message to show.
        Call(callback, reply && reply->IsSuccess());
        if (reply && !reply->IsSuccess()) GameLink::ShowToast(reply->Message);
    });
}

void HTTPSystem::RequestCreateOrder(double price, int goodsId, std::function<void(bool, int64_t)> callback) {
    if (GameConfig::IsDev()) return Call(callback, true, 111);
    WebApi::RequestCreateOrder request{.RId = GameLink::GetUserId(), .Amount = price, .TransactionId = goodsId};
    Ask<WebApi::CreateOrderResponseData>(payOrder, request, [callback](const auto& reply) {
        // A code of 200 without Data is a failure too: it names no order, so false and 0 go back.
        bool isCreated = reply && reply->IsSuccess() && reply->Data;
        Call(callback, isCreated, isCreated ? reply->Data->OrderId : 0);
    });
}

void HTTPSystem::RequestPayVerify(const std::string& orderId, const std::string& receipt, Answer callback) {
    if (GameConfig::IsDev()) return Call(callback, true);
    auto id = ParseNumber<int64_t>(orderId);
    // Nothing is sent for such text, so TransferFailed still tells of an earlier call.
    if (!id) {
        Debug::LogE("no order id: " + orderId);
        return Call(callback, false);
    }
    WebApi::RequestPayVerify request{.OrderId = *id, .PurchaseReceipt = receipt};
    Ask<WebApi::HTTPReponseData>(verifyPay, request, [callback](const auto& reply) {
        if (reply && !reply->IsSuccess()) GameLink::ShowToast(reply->Message);
        Call(callback, reply && reply->IsSuccess());
    });
}

void HTTPSystem::RequestCheckOrder(int64_t orderId, std::function<void(bool, int)> callback) {
    if (GameConfig::IsDev()) return Call(callback, true, 9);
    auto onReply = [callback](const auto& reply) {
        // An answer without data says nothing of the order: read as status 0 it would end the order.
        const bool hasStatus = reply && reply->Data;
        // A reply with data but a code other than 200 gives false along with its real status;
        // without data it gives false and 0.
        Call(callback, hasStatus && reply->IsSuccess(), hasStatus ? reply->Data->Status : 0);
    };
    Ask<WebApi::CheckOrderResponseData>(checkOrder, WebApi::RequestCheckOrder{orderId}, onReply, Screen::Free);
}

void HTTPSystem::RequestCancelOrder(int64_t orderId, Answer callback) {
    if (GameConfig::IsDev()) return Call(callback, true);
    // Looks at the transfer alone: a body with code 500 still gives true, since it isn't read.
    auto onEnd = [callback](const ResponseData& response) { Call(callback, response.succeed); };
    Post(cancelOrder, WebApi::RequestCancelOrder{orderId}, onEnd, Screen::Free);
}

}
