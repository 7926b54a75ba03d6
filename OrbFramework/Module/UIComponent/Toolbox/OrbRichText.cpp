/*
 * Replaces the last timestamp mark in a label's text with local date and time.
 * TextContentChangedHandler passes the label's text through WithLocalTime and sets the result on
 * the same label.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/OrbRichText.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TimerMgr/TimeUtil.h"
#include "OrbFramework/Util/ParseText.h"

#include <stdexcept>

namespace OrbFramework {

REGISTER_COMPONENT(OrbRichText)

std::string OrbRichText::WithLocalTime(std::string_view text) {
    constexpr std::string_view open = "<timestamp>", close = "</timestamp>";
    size_t start = text.rfind(open), end = text.find(close, start);
    // Only the last opening mark counts: if no closing mark follows it, the text stays unchanged,
    // even when an earlier pair is complete.
    if (start == text.npos || end == text.npos) return std::string(text);
    // In "a<timestamp>5</timestamp>b" start is 1 and the mark has 11 characters, so the number is
    // cut from 12 up to end at 13.
    auto seconds = ParseNumber<uint32_t>(text.substr(start + open.size(), end - start - open.size()));
    if (!seconds) throw std::invalid_argument("not a timestamp: " + std::string(text));
    DateTime time = TimeUtil::ConvertTimestampToDateTime(*seconds, TimeZone::Local());
    return fmt::format("{}{:04}-{:02}-{:02} {:02}:{:02}{}", text.substr(0, start), time.year, time.month, time.day,
                       time.hour, time.minute, text.substr(end + close.size()));
}

void OrbRichText::TextContentChangedHandler(Engine::Label& changed) const {
    if (&changed == Owner().Get<Engine::Label>()) changed.SetText(WithLocalTime(changed.Text()));
}

}
