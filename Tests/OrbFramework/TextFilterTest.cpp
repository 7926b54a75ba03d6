/*
 * Checks the filter that covers blocked words, refuses repeated chat messages and judges names by
 * configurable rules. Init takes the word list and reads the chat history back from its file, so
 * calling it again stands for a restart of the game. The fixture first sets TimerMgr to the
 * engine's clock, which the tests step to let messages grow old.
 */
#include "OrbFramework/Module/UIComponent/TextFilter.h"

#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Support/EngineTest.h"

using namespace OrbFramework;

class TextFilterTest : public EngineTest {
protected:
    TextFilterTest() { TimerMgr::ResetSeverTimestamp(Engine::Clock::UtcMilliseconds()); }
};

TEST_F(TextFilterTest, CoversTheShortestBlockedWords) {
    EXPECT_EQ(TextFilter::FilterBlockWords("shit", true).text, "shit");
    // The shortest word wins, so 坏 is covered and 蛋 stays. Latin words match only where no other
    // Latin letter adjoins them: "shits" is left alone, but Chinese neighbours don't protect
    // "shit".
    TextFilter::Init({"Shit", "FUCK", "fuck you", "傻b", "坏", "坏蛋", ""});
    for (auto [text, filtered] : {std::pair{"shit", "***"},
                                  {"FuCk Ashita", "*** Ashita"},
                                  {"shits", "shits"},
                                  {"fuckyou fuck you", "fuckyou *** you"},
                                  {"大shit！", "大***！"},
                                  {"你傻B", "你***"},
                                  {"傻Boy", "傻Boy"},
                                  {"傻", "傻"},
                                  {"大坏蛋🏮", "大***蛋🏮"},
                                  {"", ""}})
        EXPECT_EQ(TextFilter::FilterBlockWords(text).text, filtered);
    EXPECT_FALSE(TextFilter::FilterBlockWords("s hit").haveBlockWords);
}

TEST_F(TextFilterTest, RefusesWhatWasSaidInTheLastHalfHour) {
    auto history = Engine::App::DataFolder() / "chatHistory.dat";
    // None of these lines survives: one has no time, one has a time that isn't a number, and one
    // is far too old.
    Engine::Files::Replace(history, "没有时间\n灯,昨天\n旧,1\n");
    TextFilter::Init({});
    EXPECT_EQ(Engine::Files::Read(history), "");

    TextFilter::RecordChatMessage("一起守夜吧！");
    clock->Step(60);
    TextFilter::Init({});  // the game was started again
    // Punctuation and spaces don't make a message new, but a line break is refused even in a new
    // one.
    EXPECT_FALSE(TextFilter::IsValidChatMessage("一起, 守夜吧"));
    EXPECT_TRUE(TextFilter::IsValidChatMessage("一起吃面吧"));
    EXPECT_FALSE(TextFilter::IsValidChatMessage("一起\n吃面吧"));
    // With the minute above, this makes exactly 30 minutes, and the message may be repeated.
    clock->Step(29 * 60);
    EXPECT_TRUE(TextFilter::IsValidChatMessage("一起守夜吧"));
}

TEST_F(TextFilterTest, RecognisesAdvertisementsByTheirSound) {
    TextFilter::Init({});
    TextFilter::RecordChatMessage("今晚谁来守城门");
    EXPECT_TRUE(TextFilter::IsValidName("登龙便宜卖"));
    TextFilter::SetFilterRule({.similarityThreshold = .8,
                               .singleRule = {{.matchPinYin = true, .wordList = {"deng long"}},
                                              {.useRegex = true, .wordList = {"[", "\\d{6}", "^加.群"}}},
                               .combineRule = {{2, {{.wordList = {"便宜"}}, {.wordList = {"卖"}}}}}});
    EXPECT_FALSE(TextFilter::IsValidName("登龙"));
    EXPECT_FALSE(TextFilter::IsValidName("找我 123456"));
    EXPECT_FALSE(TextFilter::IsValidName("加我群")) << "a pattern's dot is a whole character";
    EXPECT_TRUE(TextFilter::IsValidName("便宜"));
    EXPECT_FALSE(TextFilter::IsValidName("便宜了卖"));
    EXPECT_TRUE(TextFilter::SimilarityCheck("今晚谁来守城"));
    EXPECT_FALSE(TextFilter::SimilarityCheck("明天谁来"));
}

TEST_F(TextFilterTest, KnowsWhatWouldBeSeenAsNothing) {
    for (const char* blank : {"", "   ", "\u3000\u3000", " \u200b\u3164 "})
        EXPECT_EQ(TextFilter::TrimBlanks(blank), "");
    EXPECT_EQ(TextFilter::TrimBlanks("\u3000守 夜 "), "守 夜");
}
