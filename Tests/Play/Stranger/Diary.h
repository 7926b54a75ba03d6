#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Log.h"

#include <array>
#include <cstdio>
#include <filesystem>
#include <map>
#include <mutex>
#include <string>
#include <string_view>

namespace Game {

class Sight;

// How far the player has come.
struct Standing {
    int64_t level = 0, chapter = 0, power = 0, energy = 0;
    static Standing Now();
};

// What a player has and what went wrong, minute by minute or day by day; and all that was done, as a play script.
class Diary {
public:
    // With a day, one row at its end, named so; "-" for none.
    Diary(const std::filesystem::path& script, std::string_view day);
    ~Diary();
    Diary(const Diary&) = delete;
    Diary& operator=(const Diary&) = delete;

    // A line of the script.
    void NoteCommand(std::string_view text);
    // A row of the table whenever a minute has passed.
    void NoteMinute();
    void NoteStand(std::string_view moment);
    void NoteProblem(std::string_view text);
    // The dots and hands at home: those that are gone have been answered.
    void NoteCalls(const Sight& sight);
    void NoteAnswer(const std::string& place) { answers[place]++; }
    int AnswersTo(const std::string& place) { return answers[place]; }  // since the dot or hand has come
    // An exception, a content error, or a place that the player couldn't leave.
    bool HasFailed() const { return hasFailed; }
    // Dots and hands that stay, and the errors that the game has logged.
    void Conclude();

    static constexpr std::string_view head =
        "| time | task | level | chapter | floor | power | chest | worn | heroes | boxes "
        "| copper | gems | buns | stone | slips | tokens | energy |";

private:
    struct Error {
        std::string text;  // of the first
        int count = 0;
    };

    // Complains about a player who does things and gets nowhere.
    void NoteStandstill();
    // Tells which tasks have taken long; 0 when there are no more.
    void NoteTask(int now);

    std::FILE* script;
    std::string day;
    bool hasFailed = false;
    int64_t start, minutes = 0, lastChange = 0, taskSince = 0;
    int task = 0;
    std::array<int64_t, 3> belongings{};  // at the last change
    std::map<std::string, int> answers;   // by place, to dots and hands that are still there
    std::mutex lock;                      // any thread may log
    std::map<std::string, Error> errors;  // by kind
    Engine::EventToken logToken;
};

}
