/*
 * Makes short display texts and colours and checks typed text, with static functions that keep
 * nothing between calls. Lengths come in different units, and swapping them changes the limits:
 * Utf16Prefix counts UTF-16 units, maxCount and maxLimit count UTF-8 bytes, and the ellipsis
 * functions also measure the label itself. Colour texts become colours through
 * ColorUtil::ParseHexString.
 */
#include "OrbFramework/Util/ComText.h"

#include "Engine/Core/Log.h"
#include "Engine/Scene/Transform.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Util/ColorUtil.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/Text.h"

#include <fmt/format.h>
#include <random>
#include <regex>
#include <span>
#include <stdexcept>
#include <unicode/uchar.h>
#include <unicode/utf8.h>

namespace OrbFramework {

std::string ComText::ConvertIntToString_K(float count) {
    if (count >= 1e12f) return "999B+";
    for (auto [unit, letter] : {std::pair(1'000'000'000, "B"), {1'000'000, "M"}}) {
        if (count < static_cast<float>(unit)) continue;
        // Whole multiples lose the decimal: 2000000 gives "2M", 2500000 gives "2.5M".
        int whole = Engine::Saturate<int>(static_cast<double>(count));
        if (whole % unit == 0) return std::to_string(whole / unit) + letter;
        return Format("{0:0.0}", count / static_cast<float>(unit)) + letter;
    }
    // Thousands begin at 100000 and keep their decimal: 99999 stays as it is, 100000 becomes
    // "100.0K".
    return count >= 100000 ? Format("{0:0.0}K", count / 1000) : ToText(count);
}

std::string ComText::ConvertIntToString_K2(int64_t count) {
    constexpr struct {
        int64_t from, unit;
        const char* name;
    } steps[] = {{100'000'000, 100'000'000, "亿"},
                 {10'000'000, 10'000'000, "千万"},
                 {1'000'000, 1'000'000, "百万"},
                 {10'000, 10'000, "万"},
                 {1000, 1000, "千"}};
    // Largest unit first, since the first that fits is taken. 19960 leaves a rest of 9960 in 万, so
    // tenths is (99600 + 5000) / 10000 = 10 and carries over to "2.0万". Negative numbers fit no
    // unit and stay plain.
    for (const auto& step : steps) {
        if (count < step.from) continue;
        int64_t tenths = (count % step.unit * 10 + step.unit / 2) / step.unit;  // 10 when the rest rounds up to a whole
        return fmt::format("{}.{}{}", count / step.unit + tenths / 10, tenths % 10, step.name);
    }
    return std::to_string(count);
}

std::string ComText::ConvertIntToString_Space(int count) {
    std::string text = std::to_string(count);
    size_t first = count < 0 ? 1 : 0;
    // Works from the right, so an insertion doesn't move the places still to come. The sign isn't
    // counted as a digit: -1234 becomes "-1 234", and -123 stays whole.
    for (size_t i = text.size(); i > first + 3;) text.insert(i -= 3, 1, ' ');
    return text;
}

std::string ComText::ConvertBytesToKB(int64_t size) {
    auto x = static_cast<float>(size);
    for (auto [shift, unit] : {std::pair(30, "GB"), {20, "MB"}, {10, "KB"}})
        if (size >= int64_t{1} << shift) return Format("{0:0.00}", x / static_cast<float>(1 << shift)) + unit;
    return std::to_string(size) + "B";
}

void ComText::SetTextWithEllipsis(Engine::Label& label, std::string_view value) {
    // The whole text goes in first, because the preferred width is that of the text the label
    // holds.
    label.SetText(value);
    float width = label.GetTransform().Size().x, preferred = label.PreferredWidth();
    if (preferred <= width) return;
    float share = width / preferred;
    // An estimate that takes all characters as equally wide: 30 units measuring 150 in a label of
    // 100 keep 20, and the ellipsis comes on top.
    auto count = static_cast<size_t>(std::ceil(static_cast<float>(Utf16Length(value)) * share));
    label.SetText(std::string(Utf16Prefix(value, count)) + "…");
}

// The longest start with at most this many bytes; a character is never cut.
static std::string_view BytePrefix(std::string_view text, int bytes) {
    auto end = static_cast<size_t>(std::max(bytes, 0));
    // Also keeps text[end], the first byte dropped, in range below. While that is a continuation
    // byte, the cut lies inside a character and moves back: "ab亿" cut at 4 bytes gives "ab".
    if (end >= text.size()) return text;
    while (end > 0 && (static_cast<unsigned char>(text[end]) & 0xC0) == 0x80) end--;
    return text.substr(0, end);
}

void ComText::SetTextWithEllipsis(Engine::Label& label, std::string_view value, int maxCount) {
    label.SetText(value);
    if (std::cmp_less_equal(value.size(), maxCount)) return;
    constexpr float highest = 30;
    // Cuts harder until the height fits: a maxCount of 30 tries 30, 24 and 21 bytes. The last try
    // stays even when it is still too high.
    for (int less : {0, 6, 9}) {
        label.SetText(std::string(BytePrefix(value, maxCount - less)) + "…");
        if (label.PreferredHeight() <= highest) return;
    }
}

std::string ComText::CheckInputStringLenght(std::string_view text) { return std::string(Utf16Prefix(text, 100)); }

bool ComText::IsValidChar(char32_t character) {
    // The first test also guards the cast: U+4E26 narrowed to a char would be '&' and be refused.
    return character > 127 || InvalidCustomChars.find(static_cast<char>(character)) == InvalidCustomChars.npos;
}

char32_t ComText::OnValidateInput(std::string_view text, int, char32_t addedChar, int maxLimit, bool limitS) {
    // Counts the text as it would be after the insertion: 10 bytes and a three-byte character make
    // 13, which a limit of 12 refuses.
    size_t length = text.size() + static_cast<size_t>(U8_LENGTH(static_cast<UChar32>(addedChar)));
    bool isRefused = std::cmp_greater(length, maxLimit) || (limitS && !IsValidChar(addedChar));
    return isRefused ? 0 : addedChar;
}

char32_t ComText::OnChatValidateInput(std::string_view, int, char32_t addedChar) {
    return IsValidChar(addedChar) ? addedChar : 0;
}

bool ComText::IsNumber(std::string_view text) {
    auto length = static_cast<int32_t>(text.size());
    for (int32_t i = 0; i < length;) {
        UChar32 character = 0;
        U8_NEXT(text.data(), i, length, character);
        // U8_NEXT gives a negative value for ill-formed bytes, which are passed over. One numeral
        // is enough, so "a3" counts.
        if (character >= 0 && U_GET_GC_MASK(character) & U_GC_N_MASK) return true;
    }
    return false;
}

static bool IsAsciiLetter(char32_t c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); }

bool ComText::isLetter(std::string_view text) {
    return std::any_of(text.begin(), text.end(), [](char c) { return IsAsciiLetter(static_cast<unsigned char>(c)); });
}

bool ComText::IsNumberOrLetter(char32_t c) { return (c >= '0' && c <= '9') || IsAsciiLetter(c); }

std::string ComText::GetRandomString(int length, bool useNum, bool useLow, bool useUpp, bool useSpe,
                                     std::string_view custom) {
    std::string pool(custom);
    if (useNum) pool += "0123456789";
    if (useLow) pool += "abcdefghijklmnopqrstuvwxyz";
    if (useUpp) pool += "ABCDEFGHIJKLMNOPQRSTUVWXYZ";
    if (useSpe) pool += "!\"#$%&'()*+,-./:;<=>?@[\\]^_`{|}~";
    if (length <= 0) return "";
    // Must come before the draw, whose upper bound of size - 1 would wrap around for an empty
    // pool. A length of 0 or less has already returned, even with an empty pool.
    if (pool.empty()) throw std::invalid_argument("no characters for a random string");
    std::random_device source;
    std::uniform_int_distribution<size_t> draw(0, pool.size() - 1);
    std::string text;
    for (int i = 0; i < length; i++) text += pool[draw(source)];
    return text;
}

int ComText::CompareVersion(const std::string& first, const std::string& second) {
    static const std::regex pattern("(\\d+)\\.(\\d+)\\.(\\d+)");
    std::smatch parts[2];
    bool isComplete = true;
    for (int i : {0, 1}) {
        // A reference and not a copy, since the matches point into the string and are read after
        // the loop. The loop goes on after a failure so that both bad versions are logged.
        const std::string& version = i == 0 ? first : second;
        if (std::regex_search(version, parts[i], pattern)) continue;
        Debug::LogE("版本不符合格式：" + version);
        isComplete = false;
    }
    if (!isComplete) return -1;
    // Group 0 is the whole match, so the parts start at 1. They compare as numbers: 1.10.0 is
    // above 1.9.0.
    for (size_t i = 1; i <= 3; i++)
        if (int a = std::stoi(parts[0][i]), b = std::stoi(parts[1][i]); a != b) return a > b ? 1 : -1;
    return 0;
}

std::string ComText::GetMixTextString(std::string_view name) { return fmt::format("<sprite name=\"{}\">", name); }

std::string ComText::GetMixTextString_Supplies(int type) { return GetMixTextString(fmt::format("supplies_{}", type)); }

std::string ComText::GetMixTextString_OnCost(int type, int64_t count) {
    return fmt::format("<sprite name=supplies_{}> {}", type, count);
}

std::string ComText::GetMixTextString_OnCost(const Article& cost) {
    return GetMixTextString_OnCost(cost.id, cost.count);
}

// Entries are numbered from 1.
static Engine::Color Entry(std::span<const std::string_view> colors, int number) {
    bool isThere = number >= 1 && std::cmp_less_equal(number, colors.size());
    return isThere ? ColorUtil::ParseHexString(colors[static_cast<size_t>(number) - 1]) : Engine::Color();
}

Engine::Color ComText::GetRarityColor(int rarity) {
    constexpr std::string_view colors[] = {"FDFAEC", "67D112", "1EC7FF", "F861FE", "FEEE61"};
    // A rarity outside 2 to 5 takes the first colour, so Entry's fallback isn't reached.
    return Entry(colors, rarity >= 2 && rarity <= 5 ? rarity : 1);
}

Engine::Color ComText::GetEntryColor(int quality) {
    constexpr std::string_view colors[] = {"#44550f", "#1d4a5e", "#4c1d56", "#722602"};
    return Entry(colors, quality);
}

Engine::Color ComText::GetLuckyDrawProbabilityColor(int index) {
    constexpr std::string_view colors[] = {"#b0c372", "#72aac3", "#b473c3", "#e39333"};
    return Entry(colors, index);
}

Engine::Color ComText::GetQuotaColor(bool isReached) {
    return ColorUtil::ParseHexString(isReached ? "#aa4141" : "#5a8142");
}

Engine::Color ComText::HexToRgb(std::string_view hex) {
    std::string digits(hex);
    std::erase(digits, '#');
    if (digits.size() != 6) Engine::Log::Error("16进制颜色格式不正确");
    // Longer input is logged but still used: "#11223344" becomes "112233". The minimum keeps short
    // input short, so that the next test throws instead of seeing padding.
    digits.resize(std::min<size_t>(digits.size(), 6));
    if (digits.size() < 6 || digits.find_first_not_of("0123456789abcdefABCDEF") != digits.npos)
        throw std::invalid_argument("not a colour: " + std::string(hex));
    return ColorUtil::ParseHexString(digits);
}

}
