#pragma once

#include <cstdint>
#include <functional>
#include <string>

namespace OrbFramework {

// The web API: login, version check and orders. Each call calls back once, on the main thread, and covers the screen
// while the player waits for it. Development builds ask no server: everything succeeds inside the call.
class HTTPSystem {
public:
    using Answer = std::function<void(bool isSuccess)>;

    // Keeps the id that the server gives the account.
    static void RoleUserLogin(int64_t userId, Answer callback);
    // Whether this version of the app may run. After a false TransferFailed tells whether anybody has answered at all.
    static void RequestVersionVerify(Answer callback);
    static void RequestCreateOrder(double price, int goodsId,
                                   std::function<void(bool isSuccess, int64_t orderId)> callback);
    static void RequestPayVerify(const std::string& orderId, const std::string& receipt, Answer callback);
    // These two tidy up old orders: nobody waits for them.
    static void RequestCheckOrder(int64_t orderId, std::function<void(bool isSuccess, int status)> callback);
    // True once the server has answered, whatever it says.
    static void RequestCancelOrder(int64_t orderId, Answer callback);

    // Whether the call that ended last got no answer, or one that can't be read.
    static bool TransferFailed() { return transferFailed; }

private:
    enum class Screen { Covered, Free };
    template <class Request, class Handler>
    static void Post(const char* path, const Request& request, Handler onEnd, Screen screen = Screen::Covered);
    template <class Reply, class Request, class Handler>
    static void Ask(const char* path, const Request& request, Handler onReply, Screen screen = Screen::Covered);
    static inline bool transferFailed = false;
};

}
