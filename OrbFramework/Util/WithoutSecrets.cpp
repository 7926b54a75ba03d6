/*
 * Masks the values of secret names in JSON, in words and in the query of a web address.
 * WithoutSecrets and WordsWithoutSecrets call each other by way of MaskSecrets, so JSON held as a
 * string inside JSON is masked too.
 */
#include "OrbFramework/Util/WithoutSecrets.h"

#include "Protocol/LogText.h"

#include <algorithm>
#include <boost/json.hpp>
#include <fmt/format.h>

namespace json = boost::json;

namespace OrbFramework {

// Gives whether there was anything to mask.
static bool MaskSecrets(json::value& value) {
    bool isMasked = false;
    if (auto* list = value.if_array())
        for (json::value& element : *list) isMasked |= MaskSecrets(element);
    if (auto* object = value.if_object())
        for (auto& [name, member] : *object) {
            bool isSecret = Protocol::IsSecret(name);
            if (isSecret) member = Protocol::maskedSecret;
            // A masked member isn't searched further; the others are walked at any depth.
            isMasked |= isSecret || MaskSecrets(member);
        }
    if (auto* text = value.if_string()) {
        std::string shown = WordsWithoutSecrets(*text);
        isMasked = shown != *text;
        *text = shown;
    }
    return isMasked;
}

std::string WithoutSecrets(const std::string& text) {
    // Otherwise the failed parse would turn nothing into "(0 bytes)".
    if (text.empty()) return text;
    boost::system::error_code error;
    json::value value = json::parse(text, error);
    if (error) return fmt::format("({} bytes)", text.size());
    // Without a secret the text comes back as it was, with its own spacing.
    return MaskSecrets(value) ? json::serialize(value) : text;
}

std::string WordsWithoutSecrets(std::string_view words) {
    size_t begin = words.find_first_not_of(" \t\r\n");
    // Words that begin like JSON but don't parse are shown as their length only.
    bool isJson = begin != words.npos && (words[begin] == '{' || words[begin] == '[');
    return isJson ? WithoutSecrets(std::string(words)) : std::string(words);
}

std::string AddressWithoutSecrets(std::string_view url) {
    std::string shown(url.substr(0, url.find('?')));
    // `mark` stands on the "?" and then on each "&". Without a "?" `shown` is already the whole
    // address and the loop doesn't run.
    for (size_t mark = shown.size(); mark < url.size();) {
        size_t next = std::min(url.find('&', mark + 1), url.size());
        std::string_view pair = url.substr(mark + 1, next - mark - 1), name = pair.substr(0, pair.find('='));
        shown += url[mark];
        shown += Protocol::IsSecret(name) ? fmt::format("{}={}", name, Protocol::maskedSecret) : std::string(pair);
        mark = next;
    }
    return shown;
}

}
