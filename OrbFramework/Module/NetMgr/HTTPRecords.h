/*
 * Plain records for the login, version and order calls, with descriptions from which the JSON is
 * written and read. A field missing from its BOOST_DESCRIBE_STRUCT list is invisible there, and a
 * renamed one changes what the server sees. Replies derive from HTTPReponseData and may add an
 * optional Data, so a refusal can come without it.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <optional>
#include <string>

// What the web API is sent and answers, as JSON: members go by these names and in this order.
namespace OrbFramework::WebApi {

struct LoginRequestData {
    int64_t UserId = 0;
    // The login call of HTTPSystem sets neither this nor PlantFormType, so their defaults go out.
    std::string PlantFormId = {};
    int32_t PlantFormType = 1;
    std::string DeviceCode = {};
};
BOOST_DESCRIBE_STRUCT(LoginRequestData, (), (UserId, PlantFormId, PlantFormType, DeviceCode))

struct ReqeustVersionVerify {
    std::string VersionCode = {};
    std::string PackageName = {};
};
BOOST_DESCRIBE_STRUCT(ReqeustVersionVerify, (), (VersionCode, PackageName))

struct RequestCreateOrder {
    // RequestCreateOrder of HTTPSystem leaves this, ServerId and PayType at their defaults.
    std::string AccId = {};
    std::string ServerId = {};
    int64_t RId = 0;  // the user
    double Amount = 0;
    int32_t TransactionId = 0;  // the goods
    int32_t PayType = 2;
};
BOOST_DESCRIBE_STRUCT(RequestCreateOrder, (), (AccId, ServerId, RId, Amount, TransactionId, PayType))

struct RequestPayVerify {
    int64_t OrderId = 0;
    std::string PurchaseReceipt = {};
};
BOOST_DESCRIBE_STRUCT(RequestPayVerify, (), (OrderId, PurchaseReceipt))

struct RequestCheckOrder {
    int64_t OrderId = 0;
};
BOOST_DESCRIBE_STRUCT(RequestCheckOrder, (), (OrderId))

struct RequestCancelOrder {
    int64_t OrderId = 0;
};
BOOST_DESCRIBE_STRUCT(RequestCancelOrder, (), (OrderId))

struct HTTPReponseData {
    // Starts as 0, which doesn't count as a success.
    int32_t Code = 0;
    std::string Message = {};
    bool IsSuccess() const { return Code == 200; }
};
BOOST_DESCRIBE_STRUCT(HTTPReponseData, (), (Code, Message))

struct LoginResponseInfo {
    int64_t UserId = 0;
};
BOOST_DESCRIBE_STRUCT(LoginResponseInfo, (), (UserId))

struct LoginResponseData : HTTPReponseData {
    // Must be tested before use: a code of 200 doesn't promise it.
    std::optional<LoginResponseInfo> Data;
};
// Naming the base here brings Code and Message into the description along with Data.
BOOST_DESCRIBE_STRUCT(LoginResponseData, (HTTPReponseData), (Data))

struct CreateOrderInfo {
    int64_t OrderId = 0;
};
BOOST_DESCRIBE_STRUCT(CreateOrderInfo, (), (OrderId))

struct CreateOrderResponseData : HTTPReponseData {
    std::optional<CreateOrderInfo> Data;
};
BOOST_DESCRIBE_STRUCT(CreateOrderResponseData, (HTTPReponseData), (Data))

struct CheckOrderInfo {
    int32_t Status = 0;
};
BOOST_DESCRIBE_STRUCT(CheckOrderInfo, (), (Status))

struct CheckOrderResponseData : HTTPReponseData {
    std::optional<CheckOrderInfo> Data;
};
BOOST_DESCRIBE_STRUCT(CheckOrderResponseData, (HTTPReponseData), (Data))

}
