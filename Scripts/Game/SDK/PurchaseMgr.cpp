#include "Scripts/Game/SDK/PurchaseMgr.h"

#include "Engine/Core/Log.h"
#include "Engine/Device/Preferences.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/HTTPSystem.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/ThreadMgr/ThreadUtil.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameConfig.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/ParseText.h"
#include "Protocol/LogText.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/SDK/DeliveredOrders.h"
#include "Scripts/Game/SDK/MWKestrelCallNative.h"
#include "Scripts/Game/SDK/NativeMessage.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/RowOf.h"

#include <algorithm>
#include <recharge.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(PurchaseMgr)

// While nobody plays, or a launch loads the records anew, what is granted would be lost. The order and its ticket stay:
// the phone reports them when the player is back.
bool PurchaseMgr::CanGrant() { return HasRecords(); }

// What was under way has ended with the records that it was for, also where no answer will come.
void PurchaseMgr::InitializeGameData() {
    logins++;
    Purchasing = isPayBegin = isRestoring = false;
    waitingCheckOrderIdList.clear();
    grantedOrders.clear();
    unsavedOrders.clear();
}

void PurchaseMgr::InitPurchaseModel() {
    std::string products;
    for (const auto* row : TableDataMgr::GetAll<ProductIdTableData>())
        products += (products.empty() ? "" : "|") + row->googlePlayProductId;
    const auto& account = PlayerModel::AccountData();
    MWKestrelCallNative::EnterGame(account.userid(), PlayerModel::Level(), account.nickname(), "http:", products,
                                   false);
    // The phone reports those that it took a payment for.
    if (GameConfig::IsDev()) ThreadUtil::QueueActionToMainThread([] { CheckTickets(OrderedItems::Ids()); });
}

// ---- a purchase ----

// A second payment would bring nothing.
static bool IsSoldOnce(int type) {
    return type == recharge::Pass || type == recharge::LevelPass || type == recharge::PurchaseGift ||
           type == recharge::FirstGift;
}

void PurchaseMgr::Purchase(recharge::RechargeItemType purchaseType, int purchaseItemId, int productId) {
    if (Purchasing) {
        purchaseDebug.W("PurchaseMgr 无法开始内购：上一次内购进行中");
        return GameLink::ShowToast(Texts::purchaseBusy);
    }
    if (isRestoring) {
        purchaseDebug.W("PurchaseMgr 无法开始内购：正在恢复购买");
        return GameLink::ShowToast(Texts::restoringOrders);
    }
    if (!TableDataMgr::GetSingle<PurchaseTableData>(purchaseItemId) ||
        !TableDataMgr::GetSingle<ProductIdTableData>(productId))
        return purchaseDebug.E(Format("product {0} of purchase {1} is in no table", productId, purchaseItemId));
    if (HasPaid(purchaseType, purchaseItemId)) return;
    purchaseDebug.I("开始内购：创建订单");
    Purchasing = true;
    currentItem = {.type = purchaseType, .value = purchaseItemId, .product = productId};
    IsSoldOnce(purchaseType) ? AskForReceipts() : PurchaseCreateOrder();
}

// For what is sold once. The delivery that it may still wait for is tried anew.
bool PurchaseMgr::HasPaid(int purchaseType, int purchaseItemId) {
    if (!IsSoldOnce(purchaseType)) return false;
    if (auto paid = OrderedItems::FindPaid(purchaseItemId)) {
        GameLink::ShowToast(Texts::alreadyPaid);
        CheckTickets({paid->orderId});
        return true;
    }
    return std::ranges::any_of(grantedOrders, [&](const auto& granted) { return granted.second == purchaseItemId; });
}

// Who was paying when the game was killed may have paid. The phone still has the receipt then, and sending it ends this
// purchase.
void PurchaseMgr::AskForReceipts() {
    constexpr float longestAnswer = 3;
    const std::vector<int64_t> orders = OrderedItems::FindUnanswered(currentItem.value);
    if (orders.empty()) return PurchaseCreateOrder();
    ComUtil::ShowLinkShopUI();
    for (int64_t orderId : orders) MWKestrelCallNative::ContinueOrder(std::to_string(orderId));
    receiptTimer = TimerMgr::StartTimerWithTimeInterval(longestAnswer, [](const std::any&) { PurchaseCreateOrder(); });
}

void PurchaseMgr::Purchase(recharge::RechargeItemType purchaseType, int purchaseItemId) {
    const auto* row = TableDataMgr::GetSingle<PurchaseTableData>(purchaseItemId);
    Purchase(purchaseType, purchaseItemId, row ? row->productId : 0);
}

void PurchaseMgr::PurchaseCreateOrder() {
    if (GameConfig::IsDev()) return OrderWithoutPayment();
    isPayBegin = true;
    double price = RowOf<ProductIdTableData>(currentItem.product).priceUS;
    auto onAnswer = [item = currentItem, login = logins](bool isCreated, int64_t orderId) {
        if (login != logins) return;  // somebody else may be playing
        isPayBegin = false;
        if (isCreated) return PayOrder({orderId, item.type, item.value, item.product});
        purchaseDebug.I("创建订单失败：充值数量已达上限");
        EndPurchase();
    };
    HTTPSystem::RequestCreateOrder(price, currentItem.value, onAnswer);
}

// An order all the same: a game that ends between its two saves delivers the rest at the next start.
void PurchaseMgr::OrderWithoutPayment() {
    static int64_t lastId = 0;
    currentItem.orderId = lastId = std::max(lastId + 1, TimerMgr::TimestampMillisecond());
    OrderedItems::Remember(currentItem);
    DeliverOrder(std::to_string(currentItem.orderId));
    EndPurchase();
}

// Nothing is paid that the disk doesn't remember, nor what turned out to be paid while the order was created.
void PurchaseMgr::PayOrder(OrderedItem item) {
    if (!CanGrant()) return EndPurchase();
    currentItem = item;
    if (HasPaid(item.type, item.value) || !OrderedItems::Remember(item)) {
        OrderedItems::Forget(item.orderId);
        EndPurchase();
        return PurchaseCancelOrder();
    }
    MWKestrelCallNative::Purchase(std::to_string(PlayerModel::AccountData().userid()), std::to_string(item.orderId),
                                  RowOf<ProductIdTableData>(item.product).iOSProductId);
}

static const recharge::OrderItemInfo& Describe(const OrderedItem& item) {
    static recharge::OrderItemInfo orderItemInfo;
    orderItemInfo.set_platform(recharge::Android);
    orderItemInfo.set_type(static_cast<recharge::RechargeItemType>(item.type));
    orderItemInfo.set_value(static_cast<uint32_t>(item.value));
    orderItemInfo.set_identifier(static_cast<uint32_t>(item.product));
    orderItemInfo.set_sandbox(!GameConfig::IsRelease());
    return orderItemInfo;
}

// The account and the game are saved one after the other: each knows what it has got.
static void GrantOnce(Protocol::Record& record, int64_t orderId, const std::function<void()>& grant) {
    if (DeliveredOrders::Contains(record, orderId)) return;
    grant();
    DeliveredOrders::Add(record, orderId);
}

// The caller saves at once: this was paid for.
void PurchaseMgr::PurchaseCompleted(int64_t orderId, const recharge::OrderItemInfo& order) {
    GrantOnce(PlayerModel::AccountData(), orderId, [&order] {
        const int vipExp = RowOf<PurchaseTableData>(static_cast<int>(order.value())).vipExp;
        Engine::Guarded("purchase", [vipExp] { PayMallModel::ModifyRecharge(vipExp); });
    });
    GrantOnce(PlayerModel::GameData(), orderId, [&order] { Event_PurchaseCompleted.Raise(order); });
}

void PurchaseMgr::EndPurchase(std::string_view msg) {
    Debug::LogD([&] { return "EndPurchase:" + std::string(msg); }, "PurchaseMgr");
    Purchasing = false;
    TimerMgr::Stop(receiptTimer);
    ComUtil::HideLinkServerUI();
}

// ---- its receipt ----

void PurchaseMgr::PurchaseVerifyOrder(const std::string& orderID, const std::string& receipt) {
    purchaseDebug.I(Format("验证订单凭据 OrderID:{0} Receipt:{1}", orderID, Protocol::maskedSecret));
    EndPurchase();
    if (auto id = ParseNumber<int64_t>(orderID)) OrderedItems::MarkPaid(*id);
    HTTPSystem::RequestPayVerify(orderID, receipt, [orderID](bool isPaid) {
        if (isPaid) return DeliverOrder(orderID);
        purchaseDebug.I("验证失败");
        GameLink::ShowToast(Texts::orderNotVerified);
    });
}

// Another purchase may have begun since: the order itself tells what was bought. One that this account doesn't know
// keeps its ticket, so that its own account finds it. It is forgotten last: whatever ends the game before, it is
// granted.
void PurchaseMgr::DeliverOrder(const std::string& orderID) {
    if (!CanGrant()) return purchaseDebug.I("nobody plays; it is granted later: " + orderID);
    auto id = ParseNumber<int64_t>(orderID);
    auto item = id ? OrderedItems::Find(*id) : std::nullopt;
    if (!item || !TableDataMgr::GetSingle<PurchaseTableData>(item->value))
        return purchaseDebug.E("nobody knows what was ordered: " + orderID);
    if (grantedOrders.emplace(*id, item->value).second) PurchaseCompleted(*id, Describe(*item));
    unsavedOrders.insert(*id);
    if (!SaveRecords()) purchaseDebug.E("what was paid for isn't on the disk yet: " + orderID);
}

// The records keep their marks until the disk has forgotten the orders: else these would be delivered again.
void PurchaseMgr::FinishSavedOrders() {
    if (unsavedOrders.empty()) return;
    for (int64_t orderId : unsavedOrders) OrderedItems::Forget(orderId);
    if (!Engine::Preferences::Flush()) return;  // the next save tries again
    for (int64_t orderId : std::exchange(unsavedOrders, {})) {
        MWKestrelCallNative::FinishTicket(std::to_string(orderId));
        DeliveredOrders::Remove(PlayerModel::AccountData(), orderId);
        DeliveredOrders::Remove(PlayerModel::GameData(), orderId);
    }
}

// ---- its failure ----

static void ShowFailure(int code, const std::string& problem) {
    if (code == -3)
        GameLink::ShowToast(Format("{0}code:{1} msg:{2}", L10Mgr::GetText(Texts::paymentRefused), code, problem));
    if (code == 7 || code == 1)
        GameLink::ShowToast(Format("{0} code:{1} msg:{2}", L10Mgr::GetText(Texts::paymentError), code, problem));
}

void PurchaseMgr::PurchaseFailed(const std::string& reason) {
    NativeMembers members = ReadNativeMessage(reason);
    purchaseDebug.I("支付失败:" + members["Msg"]);
    ShowFailure(ParseNumber<int>(members["Code"]).value_or(0), members["Msg"]);
    Event_PurchaseCancel.Raise();
    // Before there is an order, the phone was asked for the receipts of all earlier ones.
    const bool isOrdered = currentItem.orderId != 0;
    for (int64_t orderId : OrderedItems::FindUnanswered(currentItem.value))
        if (!isOrdered || orderId == currentItem.orderId) OrderedItems::MarkRefused(orderId);
    EndPurchase();
    isPayBegin = isRestoring = false;
    PurchaseCancelOrder();
}

void PurchaseMgr::PurchaseCancelOrder() {
    const int64_t order = currentItem.orderId;
    if (order == 0) return;  // it failed before there was one
    HTTPSystem::RequestCancelOrder(order, [order](bool isAnswered) {
        if (!isAnswered) return GameLink::ShowToast(Texts::cancelFailed);
        if (order == currentItem.orderId) CancelPurchase();  // else the next purchase runs
    });
}

void PurchaseMgr::CancelPurchase() {
    purchaseDebug.I("取消内购与恢复购买");
    isRestoring = false;
    EndPurchase();
}

// ---- what a row brings ----

static int64_t Sum(const std::vector<Article>& articles) {
    int64_t count = 0;
    for (const Article& article : articles) count += article.count;
    return count;
}

int64_t PurchaseMgr::GetRewardCount(const PurchaseTableData& row) { return Sum(row.reward); }
int64_t PurchaseMgr::GetExtraRewardCount(const PurchaseTableData& row) { return Sum(row.extraReward); }

}
