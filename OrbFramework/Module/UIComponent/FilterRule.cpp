#include "OrbFramework/Module/UIComponent/FilterRule.h"

#include "Engine/Core/Log.h"

#include <memory>
#include <regex>
#include <unicode/translit.h>

namespace OrbFramework {

// "灯笼" becomes "deng long".
static std::string ToPinYin(std::string_view text) {
    static const std::unique_ptr<icu::Transliterator> converter = [] {
        UErrorCode error = U_ZERO_ERROR;
        return std::unique_ptr<icu::Transliterator>(
            icu::Transliterator::createInstance("Han-Latin; Latin-ASCII; Lower", UTRANS_FORWARD, error));
    }();
    auto spoken = icu::UnicodeString::fromUTF8(icu::StringPiece(text.data(), static_cast<int32_t>(text.size())));
    if (converter) converter->transliterate(spoken);
    std::string result;
    return spoken.toUTF8String(result);
}

// A broken pattern matches nothing.
static bool Matches(const std::string& pattern, std::string_view text) try {
    return std::regex_search(text.begin(), text.end(), std::regex(pattern));
} catch (const std::regex_error& error) {
    Engine::Log::Error("the filter rule \"" + pattern + "\" is broken: " + error.what());
    return false;
}

std::string_view SingleRule::Match(std::string_view text, std::string_view pinYin) const {
    std::string_view subject = matchPinYin ? pinYin : text;
    for (const std::string& word : wordList)
        if (useRegex ? Matches(word, subject) : subject.find(word) != subject.npos) return word;
    return {};
}

std::string FilterRule::FindAdvertisement(std::string_view text) const {
    std::string pinYin = ToPinYin(text);
    for (const SingleRule& rule : singleRule)
        if (auto word = rule.Match(text, pinYin); !word.empty()) return std::string(word);
    for (const CombineRule& combination : combineRule) {
        int count = 0;
        std::string words;
        for (const SingleRule& rule : combination.rules) {
            std::string_view word = rule.Match(text, pinYin);
            if (word.empty()) continue;
            count++;
            words.append(word).append("，");
        }
        if (count > 0 && count >= combination.minMatchCount) return words;
    }
    return {};
}

}
