#pragma once

#include "Engine/Core/Math.h"

#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>

namespace Engine {
class Label;
}

namespace OrbFramework {

struct Article;
struct TimeSpan;

// Texts that many screens need: countdowns, short numbers, checks of what players type, colours. The game's ComUtil
// derives from it. Durations are in seconds; their texts come from the text table.
class ComText {
public:
    // "01:02:03:04" from one day, "02:03:04" from one hour, else "03:04".
    static std::string ConvertSecondsToCountdown_Colon(float seconds);
    // The same with the days in words.
    static std::string ConvertSecondsToCountdown_Colon2(float seconds);
    // All parts from the first that isn't 0.
    static std::string ConvertSencondsToCountdown_LongTime(float seconds);
    // At most two parts; only days from 72 hours.
    static std::string ConvertSecondsToCountdown_ShortTime(float seconds);
    // At most two parts, without those that are 0.
    static std::string ConvertSencondsToString_TimeInterval(float seconds);
    // "2 hours ago", roughly.
    static std::string ConvertSecondsToString_TimeSince(float seconds);
    static std::string ConvertPastTimeToString_TimeSince(int64_t timestamp);
    static TimeSpan GetDayEndRemianTime();
    static int64_t GetTimeStampInMilliseconds();  // of the device

    // "99999", "123.5K", "2M", "1.5B", "999B+".
    static std::string ConvertIntToString_K(float count);
    template <std::integral Count>
    static std::string ConvertIntToString_K(Count count) {
        return ConvertIntToString_K(static_cast<float>(count));
    }
    // "999", "1.0千", "1.2万", "1.2亿".
    static std::string ConvertIntToString_K2(int64_t count);
    // "1 234 567"
    static std::string ConvertIntToString_Space(int count);
    static std::string ConvertBytesToKB(int64_t size);

    // What doesn't fit the label's width is cut and ends in "…".
    static void SetTextWithEllipsis(Engine::Label& label, std::string_view value);
    // The same by a number of UTF-8 bytes, and by two lines of height.
    static void SetTextWithEllipsis(Engine::Label& label, std::string_view value, int maxCount);
    static std::string CheckInputStringLenght(std::string_view text);
    static std::string CheckChatMsg(std::string_view text) { return std::string(text); }

    // Refused in names and chat.
    static constexpr std::string_view InvalidCustomChars = "'\"~`@$%^&*()+=><|{}/\\:;\r\n";
    static bool IsValidChar(char32_t character);
    // The character to insert, or 0 to refuse it. The limit counts UTF-8 bytes.
    static char32_t OnValidateInput(std::string_view text, int charIndex, char32_t addedChar, int maxLimit,
                                    bool limitS);
    static char32_t OnChatValidateInput(std::string_view text, int charIndex, char32_t addedChar);
    static bool IsNumber(std::string_view text);  // holds a digit or numeral of any script
    static bool isLetter(std::string_view text);  // holds an ASCII letter
    static bool IsNumberOrLetter(char32_t character);

    static std::string GetRandomString(int) { return ""; }
    // Can't be foreseen. Throws when there is nothing to draw from.
    static std::string GetRandomString(int length, bool useNum, bool useLow, bool useUpp, bool useSpe,
                                       std::string_view custom);
    // -1, 0 or 1 by the first "1.2.3" in each; -1, with an error line, when one has none.
    static int CompareVersion(const std::string& first, const std::string& second);

    // Marks that show a sprite inside a label's text.
    static std::string GetMixTextString(std::string_view name);
    static std::string GetMixTextString_Supplies(int type);
    static std::string GetMixTextString_OnCost(int type, int64_t count);
    static std::string GetMixTextString_OnCost(const Article& cost);

    static Engine::Color GetRarityColor(int rarity);
    // White where there is no such entry.
    static Engine::Color GetEntryColor(int quality);
    static Engine::Color GetLuckyDrawProbabilityColor(int index);
    static Engine::Color GetQuotaColor(bool isReached);
    // Six digits, "#" or not. Throws when it isn't a colour.
    static Engine::Color HexToRgb(std::string_view hex);
};

}
