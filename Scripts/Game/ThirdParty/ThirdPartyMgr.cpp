/*
 * Starts a login on the phone and passes the answer to whoever asked for it. Begin puts the
 * platform and both callbacks into static state, then the native call goes out, and
 * LoginSuccessful or LoginFailed later works from that state. Logout touches none of it.
 */
#include "Scripts/Game/ThirdParty/ThirdPartyMgr.h"

#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "Protocol/EnumNames.h"
#include "Protocol/LogText.h"
#include "Scripts/Game/SDK/MWKestrelCallNative.h"
#include "Scripts/Game/SDK/NativeMessage.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;
using namespace gameNetworkData;

namespace Game {

// A platform must be listed here for LoginIntent and Logout to reach the phone. LoginSilently has
// its own test and asks for Google alone.
static bool IsKnownToThePhone(PlatformType type) {
    static constexpr PlatformType known[] = {Twitter, Google, GameCenter, Apple,  Wechat,      VIVO,
                                             XiaoMi,  APP360, OPPO,       Huawei, MyappWechat, MyappQQ};
    return std::find(std::begin(known), std::end(known), type) != std::end(known);
}

void ThirdPartyMgr::Begin(Platform type, Success success, Failure failed) {
    currentThirdPartInfo.platform = type;
    currentThirdPartInfo.isLogin = false;
    Callback_LoginSuccessful = std::move(success);
    Callback_LoginFailed = std::move(failed);
}

void ThirdPartyMgr::LoginIntent(Platform type, Success success, Failure failed) {
    Debug::LogI(Format("发起第三方平台{0}显式登录。", Protocol::CodeName(type)));
    // Stored before the phone is asked, so that even an answer given inside the call finds the new
    // callbacks.
    Begin(type, std::move(success), std::move(failed));
    if (IsKnownToThePhone(type)) MWKestrelCallNative::LoginIntent(type);
}

void ThirdPartyMgr::LoginSilently(Platform type, Success success, Failure failed) {
    Debug::LogI(Format("发起第三方平台{0}静默登录。", Protocol::CodeName(type)));
    Begin(type, std::move(success), std::move(failed));
    if (type == Google) MWKestrelCallNative::LoginSilently(type);
}

void ThirdPartyMgr::Logout(Platform type) {
    if (IsKnownToThePhone(type)) MWKestrelCallNative::Logout(type);
}

void ThirdPartyMgr::LoginSuccessful(const std::string& message) {
    ThirdPartyInfo& info = currentThirdPartInfo;
    // The message carries the token, so a mask is logged in its place.
    Debug::LogI(Format("第三方登录{0}成功,返回内容：{1}", Protocol::CodeName(info.platform), Protocol::maskedSecret));
    NativeMembers members = ReadNativeMessage(message);
    // An answer lacking either member is treated as a failure. The test comes before anything is
    // stored, so id and token are not half replaced.
    if (!members.contains("id") || !members.contains("token")) return LoginFailed("the answer names no account");
    info.platformId = members["id"];
    info.platformToken = members["token"];
    if (info.nickName.empty()) info.nickName = TableDataMgr::RandomNickName();
    // The callback gets a reference to the shared state, which the next login changes; whoever
    // needs the values for longer must copy them.
    if (Callback_LoginSuccessful) Callback_LoginSuccessful(info);
}

void ThirdPartyMgr::LoginFailed(const std::string& message) {
    Debug::LogI(Format("第三方登录{0}失败,返回内容：{1}", Protocol::CodeName(currentThirdPartInfo.platform), message));
    if (Callback_LoginFailed) Callback_LoginFailed(message);
}

}
