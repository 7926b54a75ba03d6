#pragma once

#include "OrbFramework/Module/UIComponent/FilterRule.h"
#include "OrbFramework/Util/OrderedMap.h"
#include "OrbFramework/Util/Text.h"

#include <cstdint>
#include <future>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace OrbFramework {

// Decides what players may say and be called: covers blocked words, and refuses messages that were sent a moment ago or
// advertise something.
class TextFilter {
public:
    struct Filtered {
        std::string text;
        bool haveBlockWords = false;
    };

    // With the blocked words. Remembers the messages of the last half hour, also across starts of the game.
    static void Init(const std::vector<std::string_view>& blockedWords);
    // Each blocked word becomes "***". What is asked for again and again may be kept.
    static Filtered FilterBlockWords(std::string_view text, bool cache = false);

    static bool IsValidChatMessage(std::string_view message);
    static bool IsValidName(std::string_view name);
    static bool IsNewLineMessage(std::string_view message);
    static bool IsRepeatMessage(std::string_view message);
    static bool IsAdMessage(std::string_view message);
    // Nearly the same as one of the remembered messages.
    static bool SimilarityCheck(std::string_view text);
    static void RecordChatMessage(std::string_view message);
    // In UTF-16 units.
    static std::string_view ClampLength(std::string_view text, size_t maximum) { return Utf16Prefix(text, maximum); }

    // Without rules nothing is an advertisement, and nothing too similar.
    static void SetFilterRule(FilterRule rule);

    // Without what is seen as nothing at its ends, blanks of all kinds.
    static std::string_view TrimBlanks(std::string_view text);

private:
    static void LoadHistory();

    static inline std::optional<FilterRule> filterRule;
    static inline std::future<void> ruleIsReady;

    static inline std::unordered_map<std::string, Filtered> TextFileterdCache;
    static inline OrderedMap<std::string, int64_t> chatLimitInfoDict;  // when it was said; milliseconds
};

}
