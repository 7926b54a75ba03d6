/*
 * Decides whether a text is an advertisement. FindAdvertisement writes the text out in pinyin once
 * and hands both forms to the rules, where SingleRule::Match picks one and searches it for plain
 * words or ICU patterns. One hit of a single rule is enough, while combined rules are tried
 * afterwards and need a number of hits. Compiled patterns stay in a cache that all rules share.
 */
#include "OrbFramework/Module/UIComponent/FilterRule.h"

#include "Engine/Core/Log.h"

#include <map>
#include <memory>
#include <unicode/regex.h>
#include <unicode/translit.h>

namespace OrbFramework {

static icu::UnicodeString ToUnicode(std::string_view text) {
    return icu::UnicodeString::fromUTF8(icu::StringPiece(text.data(), static_cast<int32_t>(text.size())));
}

// "灯笼" becomes "deng long".
static std::string ToPinYin(std::string_view text) {
    // Created at the first call and then reused. If ICU can't build it, the pointer is null and
    // the text comes back unconverted.
    static const icu::Transliterator* converter = [] {
        UErrorCode error = U_ZERO_ERROR;
        return icu::Transliterator::createInstance("Han-Latin; Latin-ASCII; Lower", UTRANS_FORWARD, error);
    }();
    icu::UnicodeString spoken = ToUnicode(text);
    if (converter) converter->transliterate(spoken);
    std::string result;
    return spoken.toUTF8String(result);
}

static std::unique_ptr<icu::RegexPattern> Compile(const std::string& pattern) {
    UErrorCode error = U_ZERO_ERROR;
    std::unique_ptr<icu::RegexPattern> compiled(icu::RegexPattern::compile(ToUnicode(pattern), 0, error));
    if (U_SUCCESS(error)) return compiled;
    Engine::Log::Error("the filter rule \"" + pattern + "\" is broken: " + u_errorName(error));
    return nullptr;
}

// A broken pattern matches nothing.
static bool Matches(const std::string& pattern, std::string_view text) {
    static auto& compiled = *new std::map<std::string, std::unique_ptr<icu::RegexPattern>>;  // kept for good
    auto known = compiled.find(pattern);
    // A pattern that fails to compile is stored as null, so its error is logged once and not again
    // for each text.
    if (known == compiled.end()) known = compiled.emplace(pattern, Compile(pattern)).first;
    if (!known->second) return false;
    UErrorCode error = U_ZERO_ERROR;
    const icu::UnicodeString subject = ToUnicode(text);
    std::unique_ptr<icu::RegexMatcher> matcher(known->second->matcher(subject, error));
    return matcher && matcher->find();
}

// The result is the word as it stands in wordList, not the piece of text that it hit. It points
// into that list, so it must not outlive the rule.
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
        // Each rule adds at most one to the count. With three rules and a minMatchCount of 2, hits
        // in the first and third are enough, and both words are returned, each followed by a
        // comma. Without the check for count > 0, a minimum of 0 would return an empty result here
        // and skip the later combinations.
        if (count > 0 && count >= combination.minMatchCount) return words;
    }
    return {};
}

}
