#include "OrbFramework/Module/NetMgr/Toolbox/VersionHttpApi.h"

#include "OrbFramework/Module/NetMgr/Toolbox/HttpUtils.h"
#include "OrbFramework/Module/NetMgr/Toolbox/UrlText.h"
#include "OrbFramework/Util/ParseText.h"

namespace OrbFramework {

static HttpUtils::Callback BodyTo(VersionHttpApi::TextCallback callback) {
    return [callback = std::move(callback)](const Engine::HttpResponse& response) { callback(response.body); };
}

void VersionHttpApi::GetOnlineVersion(TextCallback callback) const {
    HttpUtils::GetRequest(GetUrl("version/getOnlineVersion"), BodyTo(std::move(callback)));
}

void VersionHttpApi::CanPatchUpdate(const std::string& oldVersion, std::function<void(bool)> callback) const {
    HttpUtils::GetRequest(
        GetUrl("version/canPatchUpdate?oldVersion=" + UrlText(oldVersion)),
        [callback](const auto& response) { callback(ParseBool(Trim(response.body)).value_or(false)); });
}

void VersionHttpApi::GetPatch(const std::string& oldVersion, TextCallback callback) const {
    HttpUtils::GetRequest(GetUrl("version/getPatch?oldVersion=" + UrlText(oldVersion)), BodyTo(std::move(callback)));
}

void VersionHttpApi::GetOnlinePackage(TextCallback callback) const {
    HttpUtils::GetRequest(GetUrl("version/getOnlinePackage"), BodyTo(std::move(callback)));
}

void VersionHttpApi::CheckVersion(const std::string& oldVersion, CheckCallback callback,
                                  std::function<void(Engine::HttpResult)> fallback) const {
    HttpUtils::GetRequest(
        GetUrl("version/checkVersion?oldVersion=" + UrlText(oldVersion)),
        [callback](const auto& response) {
            callback(response.Header("checkVersionResult"), response.Header("onlineVersion"));
        },
        std::move(fallback));
}

}
