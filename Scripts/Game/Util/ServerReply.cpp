/*
 * Decides what a server's answer means for the connection and what the player hears of it.
 * HasAgreed settles both whether a reply may be read and whether its refusal still counts as a
 * failure. OnReply calls it first and hands a refused status to its second handler, a role that
 * TellRefusal fits. CanAskServer belongs before a request, since it looks only at the connection.
 */
#include "Scripts/Game/Util/ServerReply.h"

#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/GameLink.h"

#include <algorithm>
#include <error.pb.h>

namespace Game {

bool HasAgreed(OrbFramework::InteractiveData& data) {
    static constexpr int aboutLogin[] = {error::StatusNotLogin,     error::StatusLogged,
                                         error::StatusRepeatLogin,  error::StatusErrorUserId,
                                         error::StatusErrorToken,   error::StatusCheatBan,
                                         error::StatusSpamBan,      error::StatusVoidedBan,
                                         error::StatusDataLock,     error::StatusEquipmentIdentityNotEqual,
                                         error::StatusUserIdNotFind};
    // Kept before the next line overwrites the flag. A refusal for a reason not listed above
    // returns false here but leaves data.successful true.
    const bool hasAgreed = data.successful;
    data.successful = hasAgreed || std::ranges::count(aboutLogin, data.responseCode) == 0;
    return hasAgreed;
}

bool CanAskServer() {
    const bool canAsk = OrbFramework::GameNetMgr::IsConnected();
    if (!canAsk) OrbFramework::GameLink::ShowToast(OrbFramework::Texts::connectionFailed);
    return canAsk;
}

void TellRefusal(int status) {
    using Reason = std::pair<int, int>;
    static constexpr Reason reasons[] = {{error::StatusActivityEnd, error::ActivityNotOpen},
                                         {error::StatusActivityNotUnderway, error::ActivityNotOpen},
                                         {error::StatusActivityNotOpen, error::ActivityNotOpen},
                                         {error::StatusRedemptionCodeLenErr, error::GiftIsError},
                                         {error::StatusRedemptionCodeNotExist, error::GiftIsNotHas},
                                         {error::StatusRedemptionCodeReceived, error::GiftTypeIsUsed},
                                         {error::StatusRedemptionCodeUsed, error::GiftIsUsed}};
    // A status without a pair gets the general text. Several may share one, as the three about
    // activities do.
    const auto* reason = std::ranges::find(reasons, status, &Reason::first);
    OrbFramework::GameLink::ShowToast(reason == std::end(reasons) ? OrbFramework::Texts::requestRefused
                                                                  : reason->second);
}

}
