#include "OrbFramework/Module/NetMgr/Toolbox/Translator.h"

#include "Engine/Device/Http.h"
#include "Engine/Device/NativeHost.h"
#include "OrbFramework/Module/NetMgr/ServerSettings.h"
#include "OrbFramework/Module/NetMgr/Toolbox/UrlText.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameConfig.h"

#include <boost/json.hpp>

namespace OrbFramework {

static const Debug logger("Translator");

// The service has a house of its own in China.
static std::string Domain() {
    std::string country = GameConfig::IsRelease() ? "" : Engine::NativeHost::CallText("getDeviceCountry");
    std::string domain = country == "CN" || country == "cn" ? "cn" : "com";
    logger.I("翻译域名后缀切换为:" + domain);
    return domain;
}

// The first element lists the segments, each of which begins with its translation. Throws for any other shape.
static std::string Join(const std::string& reply) {
    const boost::json::value document = boost::json::parse(reply);
    std::string text;
    for (const auto& segment : document.at(0).as_array()) {
        const auto& translated = segment.at(0);
        if (translated.is_string())
            text += translated.as_string();
        else if (!translated.is_null())
            text += boost::json::serialize(translated);
    }
    return text;
}

static void Finish(const Translator::Callback& callback, bool isSuccess, const std::string& source,
                   const std::string& result) {
    if (callback) callback(isSuccess, source, result);
    Translator::Event_TranslateFinish.Raise(isSuccess, source, result);
}

static void Receive(const Engine::HttpResponse& response, const std::string& source,
                    const Translator::Callback& callback) {
    std::string result;
    try {
        if (response.result != Engine::HttpResult::Success) throw std::runtime_error(response.error);
        result = Join(response.body);
    } catch (const std::exception& error) {
        logger.I("翻译URL：" + response.url);
        logger.I(std::string("自动翻译出错：") + error.what());
        return Finish(callback, false, source, error.what());
    }
    logger.I([&] { return Format("翻译完成：{0} --> {1}", source, result); });
    Finish(callback, true, source, result);
}

void Translator::Translate(const std::string& sourceText, const std::string& languageCode, Callback callback) {
    if (sourceText.empty()) return;
    static const std::string domain = Domain();
    Engine::HttpRequest request;
    request.url =
        ServerSettings::Get().translator + domain +
        Format("/translate_a/single?client=gtx&sl=auto&tl={0}&dt=t&q={1}", UrlText(languageCode), UrlText(sourceText));
    request.SetHeader("Accept",
                      "text/html,application/xhtml+xml,application/xml;q=0.9,image/webp,image/apng,*/*;q=0.8");
    request.SetHeader("Accept-Language", "en-US,en;q=0.9,zh-CN;q=0.8,zh;q=0.7,zh-TW;q=0.6,ko;q=0.5,ja;q=0.4");
    request.SetHeader("User-Agent", "Mozilla/5.0 (Windows NT 6.1; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) "
                                    "Chrome/63.0.3239.132 Safari/537.36");
    Engine::Http::Send(std::move(request), [sourceText, callback](const Engine::HttpResponse& response) {
        Receive(response, sourceText, callback);
    });
}

}
