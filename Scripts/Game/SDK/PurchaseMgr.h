#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/SDK/OrderedItems.h"
#include "Scripts/Game/SDK/PurchaseEvent.h"

#include <deque>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

namespace OrbFramework {
struct InteractiveData;
struct PurchaseTableData;
}
namespace recharge {
class OrderItemInfo;
class PurchaseItem;
class VerificationResponse;
enum RechargeItemType : int;
}

namespace Game {

// Runs every purchase for real money: the web service creates an order, the phone takes the payment, the web service
// checks the receipt, and the features that sell something hear of it. Development builds deliver at once.
//     PurchaseMgr::Purchase(recharge::MonthCard, row.id);
//     PurchaseMgr::Event_PurchaseCompleted.AddFor(recharge::MonthCard, &GrantCard);      on the road to the save
// PurchaseMgr.Server.cpp holds the same steps with a game server in place of the web service; no launch connects to one
// yet.
class PurchaseMgr : public OrbFramework::IModel {
public:
    void InitializeGameData() override;

    // The row of the Purchase table and its product. Refused, with a toast, while another purchase or an advertisement
    // runs and while unfinished orders are looked up. What is sold once and already paid isn't sold again: its delivery
    // is tried anew.
    static void Purchase(recharge::RechargeItemType purchaseType, int purchaseItemId, int productId);
    // With the product that the row names.
    static void Purchase(recharge::RechargeItemType purchaseType, int purchaseItemId);
    // The item is the same object each time: keep no reference to it.
    static inline PurchaseEvent Event_PurchaseCompleted;
    static inline Engine::Event<> Event_PurchaseCancel;

    // Also set while an advertisement plays.
    static inline bool Purchasing = false;
    // An order is being created, and not yet paid.
    static bool IsPayBegin() { return isPayBegin; }
    // Unfinished orders are being looked up.
    static bool IsRestoring() { return isRestoring; }
    static bool CanStartPurchase() { return !Purchasing && !isRestoring; }
    // The purchase that runs, or the last one.
    static const OrderedItem& CurrentItem() { return currentItem; }

    // Tells the phone who plays and what is sold.
    static void InitPurchaseModel();

    // ---- what the phone reports ----
    // Orders that were paid and never finished.
    static void CheckTickets(const std::vector<int64_t>& orderList);
    static void PurchaseVerifyOrder(const std::string& orderID, const std::string& receipt);
    static void PurchaseFailed(const std::string& reason);

    // Set at start-up by the keeper of the player's records: whether a launch has loaded any, and a save at once, which
    // may fail.
    static inline OrbFramework::Link<bool()> HasRecords, SaveRecords;
    // All records are on the disk: what they hold needs no order and no ticket any more.
    static void FinishSavedOrders();

    // ---- with a game server: requests, and what is to be done with its replies ----
    // An order that costs nothing; without a table id for players, with one for the editor.
    static void FreePurchase(recharge::RechargeItemType purchaseType, int value, int tableId);
    static void PurchaseGetData();
    static void CreateOrderCallBack(OrbFramework::InteractiveData& reply);
    static void VerifyOrderCallBack(OrbFramework::InteractiveData& reply);
    static void RestoreOrderCallBack(OrbFramework::InteractiveData& reply);
    static void CancelOrderCallBack(OrbFramework::InteractiveData& reply);
    static inline Engine::Event<const recharge::VerificationResponse&> Event_PurchaseSpecialGiftComplete;
    static inline Engine::Event<const recharge::VerificationResponse&> Event_PurchaseMonthlyCardComplete;
    // The game server has delivered it; isPaid: for money.
    static inline Engine::Event<const recharge::OrderItemInfo&, bool> Event_Delivered;
    // How often each row of the Purchase table was bought.
    static inline Engine::Event<const std::vector<recharge::PurchaseItem>&> Event_GetNewPurchaseData;

    // Lets the player go on.
    static void EndPurchase(std::string_view msg = {});
    static void CancelPurchase();
    static void OnAutoReconnection() {
        if (isPayBegin) EndPurchase();
    }
    static void OnManualReconnection() { Purchasing = false; }

    static int64_t GetRewardCount(const OrbFramework::PurchaseTableData& row);
    static int64_t GetExtraRewardCount(const OrbFramework::PurchaseTableData& row);

private:
    static bool CanGrant();
    static bool HasPaid(int purchaseType, int purchaseItemId);
    static void AskForReceipts();
    static void PurchaseCreateOrder();
    static void PayOrder(OrderedItem item);
    static void OrderWithoutPayment();
    static void PurchaseCompleted(int64_t orderId, const recharge::OrderItemInfo& order);
    static void DeliverOrder(const std::string& orderID);
    static void PurchaseCancelOrder();
    static void CheckNextOrder();
    // Of the order that is looked up; none when it can't be told.
    static void TakeOrderStatus(std::optional<int> status);
    static void DeliverVerified(const recharge::VerificationResponse& verified);
    static void PurchaseRestoreOrder(int64_t orderId, int status);

    static inline const OrbFramework::Debug purchaseDebug{"Purchase"};
    static inline OrderedItem currentItem;
    static inline bool isPayBegin = false, isRestoring = false;
    static inline std::deque<int64_t> waitingCheckOrderIdList;
    static inline std::map<int64_t, int> grantedOrders;  // since the player's records were loaded, with what was bought
    static inline std::set<int64_t> unsavedOrders;       // of these: not yet on the disk
    static inline int logins = 0;
    static inline int receiptTimer = 0;  // runs while the phone looks for the receipt of an older order
};

}
