/*
 * Takes a call's text apart at its brackets and commas and turns each trimmed piece into a typed
 * value.
 */
#include "OrbFramework/Util/Toolbox/StringMethodCallUtil.h"

#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/Text.h"

#include <stdexcept>

namespace OrbFramework {

static StringMethodCall::Value ReadValue(std::string_view text) {
    // Quotes are tested first, so '1' stays a text. The length check keeps a lone quote from
    // serving as both ends.
    if (text.size() >= 2 && text.front() == '\'' && text.back() == '\'')
        return std::string(text.substr(1, text.size() - 2));
    if (auto number = ParseNumber<float>(text)) return *number;
    if (auto flag = ParseBool(text)) return *flag;
    return {};
}

StringMethodCall StringMethodCallUtil::AnalysisMethodCall(std::string_view str) {
    size_t open = str.find('('), close = str.find(')');
    // `npos` is the largest size_t, so a missing ")" passes here and gives a call without
    // parameters below.
    if (open == str.npos || close < open) throw std::invalid_argument("no method call: " + std::string(str));
    StringMethodCall call{std::string(Trim(str.substr(0, open))), {}};
    if (close == str.npos) return call;
    for (std::string_view part : Split(str.substr(open + 1, close - open - 1), ','))
        call.Param.push_back(ReadValue(Trim(part)));
    return call;
}

std::vector<StringMethodCall> StringMethodCallUtil::AnalysisMethodCalls(std::string_view str) {
    std::vector<StringMethodCall> calls;
    // One piece without "(" throws and gives up the whole list.
    for (std::string_view part : Split(str, ',')) calls.push_back(AnalysisMethodCall(part));
    return calls;
}

}
