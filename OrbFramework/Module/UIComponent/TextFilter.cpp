/*
 * Checks and cleans what players write. Init fills a tree of blocked words, which FilterBlockWords
 * walks from each place in a text, and reads the history of sent messages. RecordChatMessage adds
 * to that history in memory and on disk; IsRepeatMessage looks for the same key in it,
 * SimilarityCheck for one that is close. Advertisements are found by the rule from SetFilterRule,
 * whose first check runs on another thread, so later checks wait for it.
 */
#include "OrbFramework/Module/UIComponent/TextFilter.h"

#include "Engine/Core/Utf8.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/ComText.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/Text.h"

#include <algorithm>
#include <map>
#include <unicode/uchar.h>

using Engine::Utf8;

namespace OrbFramework {

static const Debug chatLog("聊天过滤");
constexpr int64_t repeatWindow = 30 * 60'000;  // milliseconds
// Words by their letters, Latin ones in lower case; bytes will do, since no character of UTF-8 begins inside another.
struct NTree {
    std::map<char, NTree> children;
    bool isEnd = false;
};
static NTree wordBlockTree;

// Changes ASCII letters only; the bytes of longer UTF-8 characters pass as they are.
static char LowerCase(char letter) { return letter >= 'A' && letter <= 'Z' ? static_cast<char>(letter + 32) : letter; }

static std::filesystem::path HistoryFile() { return Engine::App::DataFolder() / "chatHistory.dat"; }

void TextFilter::Init(const std::vector<std::string_view>& blockedWords) {
    LoadHistory();
    // Kept results were made with the former words.
    TextFileterdCache.clear();
    wordBlockTree = NTree();
    for (std::string_view word : blockedWords) {
        if (word.empty()) continue;
        NTree* node = &wordBlockTree;
        for (char letter : word) node = &node->children[LowerCase(letter)];
        node->isEnd = true;
    }
}

// ---- blocked words ----

static bool IsInsideLatinWord(std::string_view text, size_t place) {
    // The place may be the end of the text: substr then gives an empty view and doesn't throw.
    return place > 0 && ComText::isLetter(text.substr(place - 1, 1)) && ComText::isLetter(text.substr(place, 1));
}

// Of the shortest blocked word that begins here; 0 without one. Latin words count whole: "Ashita" holds none.
static size_t BlockedLength(std::string_view text, size_t start) {
    if (IsInsideLatinWord(text, start)) return 0;
    const NTree* node = &wordBlockTree;
    for (size_t i = start; i < text.size(); i++) {
        auto next = node->children.find(LowerCase(text[i]));
        if (next == node->children.end()) return 0;
        node = &next->second;
        // An end inside a Latin word doesn't count, but the walk goes on: with "cat" and "cats"
        // blocked, "cats" gives 4, while "catsup" gives 0.
        if (node->isEnd && !IsInsideLatinWord(text, i + 1)) return i + 1 - start;
    }
    return 0;
}

TextFilter::Filtered TextFilter::FilterBlockWords(std::string_view text, bool cache) {
    // Kept results are used whatever the cache argument says; it only decides whether a new one is
    // stored.
    if (auto kept = TextFileterdCache.find(std::string(text)); kept != TextFileterdCache.end()) return kept->second;
    Filtered result;
    for (size_t place = 0; place < text.size();) {
        size_t length = BlockedLength(text, place);
        // Unblocked text is copied byte by byte, which leaves its characters whole. With "cat"
        // blocked, "a cat!" becomes "a ***!".
        result.text += length ? "***" : text.substr(place, 1);
        result.haveBlockWords |= length > 0;
        place += std::max<size_t>(length, 1);
    }
    // Entries stay until the next Init, so storing every chat message would let the cache grow
    // without end.
    if (cache) TextFileterdCache.emplace(text, result);
    return result;
}

// ---- messages and names ----

bool TextFilter::IsValidChatMessage(std::string_view message) {
    // The check for advertisements comes last, as it may have to wait for the rule. Nothing is
    // recorded here, and similarity is not looked at: both are up to the caller.
    return !IsNewLineMessage(message) && !IsRepeatMessage(message) && !IsAdMessage(message);
}

bool TextFilter::IsValidName(std::string_view name) { return !IsNewLineMessage(name) && !IsAdMessage(name); }

bool TextFilter::IsNewLineMessage(std::string_view message) {
    // Two bytes in UTF-8, so it is searched as a whole; find_first_of would take either byte alone
    // for a match.
    constexpr std::string_view nextLine = "\u0085";
    return message.find_first_of("\f\n\r\t\v") != message.npos || message.find(nextLine) != message.npos;
}

// The first check loads how characters are spoken, which takes a moment: it is made in the background.
void TextFilter::SetFilterRule(FilterRule rule) {
    if (ruleIsReady.valid()) ruleIsReady.wait();
    filterRule = std::move(rule);
    // The task gets its own copy of the rule, so it doesn't touch filterRule from its thread.
    ruleIsReady = std::async(std::launch::async, [rule = *filterRule] { rule.FindAdvertisement(""); });
}

bool TextFilter::IsAdMessage(std::string_view message) {
    // May block the caller until the background check is done; the two must not load at the same
    // time.
    if (ruleIsReady.valid()) ruleIsReady.wait();
    std::string words = filterRule ? filterRule->FindAdvertisement(message) : "";
    if (words.empty()) return false;
    chatLog.I("\"" + std::string(message) + "\", 发送失败：包含广告词：" + words);
    return true;
}

static bool IsBlank(char32_t character) {
    const auto point = static_cast<UChar32>(character);
    // The second test is needed for signs such as the Hangul filler U+3164, which counts as a
    // letter but shows nothing.
    return !u_isgraph(point) || u_hasBinaryProperty(point, UCHAR_DEFAULT_IGNORABLE_CODE_POINT);
}

// The result points into the given text and must not outlive it. A text of blanks alone gives an
// empty one.
std::string_view TextFilter::TrimBlanks(std::string_view text) {
    while (!text.empty() && IsBlank(Utf8::At(text, 0))) text.remove_prefix(Utf8::Next(text, 0));
    while (!text.empty()) {
        // Where the last character begins, so that the cut never splits one.
        const size_t last = Utf8::Previous(text, text.size());
        if (!IsBlank(Utf8::At(text, last))) break;
        text = text.substr(0, last);
    }
    return text;
}

// ---- what was said before ----

// By its Chinese characters: other signs and blanks make no new message.
static std::string KeyOf(std::string_view message) {
    std::string key;
    for (size_t place = 0; place < message.size(); place = Utf8::Next(message, place)) {
        char32_t character = Utf8::At(message, place);
        // "你好！" and "你 好" both give "你好", and so count as the same message.
        if (character >= U'一' && character <= U'龥') Utf8::Append(key, character);
    }
    return key;
}

// The distance counts both ways: after the clock was set back, a time more than half an hour ahead
// is not recent either.
static bool IsRecent(int64_t time) { return std::abs(TimerMgr::TimestampMillisecond() - time) < repeatWindow; }

// Of the file, only what is still of use stays.
void TextFilter::LoadHistory() {
    chatLimitInfoDict.Clear();
    auto text = Engine::Files::Read(HistoryFile());
    if (!text) return;
    std::string kept;
    for (std::string_view line : SplitLines(*text)) {
        auto parts = Split(line, ',');
        auto time = parts.size() < 2 ? std::nullopt : ParseNumber<int64_t>(parts[1]);
        // Lines without a readable time are dropped along with the old ones.
        if (!time || !IsRecent(*time)) continue;
        // A key may occur on several lines, since messages are appended; the last one wins.
        chatLimitInfoDict[std::string(parts[0])] = *time;
        kept.append(line) += '\n';
    }
    // Writing back only the kept lines stops the file from growing from start to start.
    Engine::Files::Replace(HistoryFile(), kept);
}

void TextFilter::RecordChatMessage(std::string_view message) {
    std::string key = KeyOf(message);
    int64_t now = TimerMgr::TimestampMillisecond();
    chatLimitInfoDict[key] = now;
    // A key holds only Chinese characters, so no comma or line break in it can upset the reading
    // in LoadHistory.
    Engine::Files::Append(HistoryFile(), Format("{0},{1}\n", key, now));
}

bool TextFilter::IsRepeatMessage(std::string_view message) {
    const int64_t* time = chatLimitInfoDict.Find(KeyOf(message));
    // Entries aren't removed as they age, so the time must be checked here.
    if (!time || !IsRecent(*time)) return false;
    chatLog.I("发送失败（重复）：" + std::string(message));
    return true;
}

static std::u32string Characters(std::string_view text) {
    std::u32string characters;
    for (size_t place = 0; place < text.size(); place = Utf8::Next(text, place)) characters += Utf8::At(text, place);
    return characters;
}

// The length of their longest common subsequence, as a share of the longer one.
static double Similarity(const std::u32string& a, const std::u32string& b) {
    // Without this, two empty texts would divide 0 by 0.
    if (a.empty() && b.empty()) return 1;
    // Entry i + 1 is the longest common length for the characters of a read so far and the first i
    // + 1 of b. Entry 0 stays 0, as the edge of the table.
    std::vector<size_t> row(b.size() + 1);
    for (char32_t character : a) {
        size_t diagonal = 0;
        for (size_t i = 0; i < b.size(); i++) {
            // Saved before it is overwritten: it is the diagonal of the next column.
            size_t above = row[i + 1];
            row[i + 1] = character == b[i] ? diagonal + 1 : std::max(above, row[i]);
            diagonal = above;
        }
    }
    // "你好吗" and "你好" share 2 characters of at most 3, which gives about 0.67.
    return static_cast<double>(row.back()) / static_cast<double>(std::max(a.size(), b.size()));
}

bool TextFilter::SimilarityCheck(std::string_view text) {
    if (!filterRule) return false;
    std::u32string characters = Characters(text);
    for (const auto& [key, time] : chatLimitInfoDict) {
        // A share equal to the threshold already counts as too similar.
        if (Similarity(characters, Characters(key)) < filterRule->similarityThreshold) continue;
        chatLog.I("发送失败(与历史记录过于相似(" + key + ")):" + std::string(text));
        return true;
    }
    return false;
}

}
