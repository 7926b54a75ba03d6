/*
 * Keeps the record of a played game: rows and complaints go to the standard output, commands and
 * remarks to a script file. Without a day, NoteMinute drives the table, the times of tasks and the
 * watch for a standstill; with one, Conclude prints a single row. Errors arrive through the log
 * event, perhaps from other threads, and are gathered by kind under a lock until Conclude prints
 * them.
 */
#include "Play/Stranger/Diary.h"

#include "Engine/Run/Clock.h"
#include "Play/Stranger/Sight.h"
#include "Scripts/Game/NewBattle/TowerModel.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Task/TaskModel.h"

#include <fmt/format.h>
#include <gameNetworkData.pb.h>
#include <regex>

using namespace Engine;

namespace Game {

namespace {

// Errors that differ only in their moment and their numbers are one.
std::string Kind(const std::string& text) {
    // Markup goes first, as tags may hold figures themselves. "<b>12:30:05</b> lost 3 items"
    // becomes "# lost # items".
    static const std::regex markup("<[^>]*>"), figures("[0-9][0-9.,:-]*");
    return std::regex_replace(std::regex_replace(text, markup, ""), figures, "#");
}

}

Standing Standing::Now() {
    if (!PlayerModel::IsLoggedIn()) return {};
    return {PlayerModel::Level(), ChapterModel::CurrentChapterId(),
            PlayerModel::GetPlayerAttribute(gameNetworkData::playerBattleScore),
            PlayerModel::GetPlayerAttribute(gameNetworkData::FatigueValue)};
}

Diary::Diary(const std::filesystem::path& script, std::string_view day)
    : script(std::fopen(script.c_str(), "w")), day(day), start(Clock::UtcMilliseconds()) {
    logToken = Log::Event_Received.Add([this](const std::string& text, const std::string&, LogKind kind) {
        if (kind == LogKind::Log || kind == LogKind::Warning) return;
        std::scoped_lock guard(lock);
        // try_emplace keeps the text of the first error of a kind, and the old count is 0 only for
        // that one. So the script gets one remark, while repeats are just counted.
        if (errors.try_emplace(Kind(text), text).first->second.count++ == 0) NoteCommand("# " + text);
    });
}

Diary::~Diary() {
    // Goes before the file is closed, or a late error would be written to a closed file.
    Log::Event_Received.Remove(logToken);
    if (script) std::fclose(script);
}

void Diary::NoteCommand(std::string_view text) {
    // If the script couldn't be opened, the diary goes on without it.
    if (!script) return;
    fmt::print(script, "{}\n", text);
    std::fflush(script);  // after a crash, the last line tells where
}

static int CurrentTask() { return TaskModel::ActiveTask ? TaskModel::ActiveTask->Row().id : 0; }

void Diary::NoteTask(int now) {
    constexpr double patience = 4;  // minutes
    if (now == task || !day.empty()) return;
    const int64_t moment = Clock::UtcMilliseconds();
    // The exchange also starts the clock of the next task. Task 7, held from minute 10 to 16.5,
    // gives "task 7 stood for 6.5 minutes". At first taskSince is 0 and the time huge, but task is
    // 0 then, too, and nothing is printed.
    const double stood = static_cast<double>(moment - std::exchange(taskSince, moment)) / 60'000;
    if (task != 0 && stood > patience) fmt::print("task {} stood for {:.1f} minutes\n", task, stood);
    task = now;
}

void Diary::NoteMinute() {
    // Before the check of the minute, so that a change of task is timed at the call that sees it.
    NoteTask(CurrentTask());
    // Whole minutes: 119,999 ms are still 1. If several pass between two calls, there is one row
    // for them.
    int64_t passed = (Clock::UtcMilliseconds() - start) / 60'000;
    if (passed == minutes || !day.empty()) return;
    minutes = passed;
    NoteStand(std::to_string(minutes));
    NoteStandstill();
}

void Diary::NoteStandstill() {
    if (!PlayerModel::IsLoggedIn()) return;
    constexpr int patience = 5;  // minutes; longer than any battle
    using namespace gameNetworkData;
    std::array now{PlayerModel::GetPlayerAttribute(playerBattleScore), PlayerModel::GetPlayerAttribute(Box),
                   PlayerModel::GetPlayerAttribute(Copper)};
    if (now != std::exchange(belongings, now)) lastChange = minutes;
    // Equal, not more, so that one standstill is told once: after a change in minute 12 it is told
    // in 17 and no more in 18.
    if (minutes - lastChange == patience) NoteProblem(fmt::format("nothing has changed for {} minutes", patience));
}

void Diary::NoteStand(std::string_view moment) {
    if (!PlayerModel::IsLoggedIn()) return;
    using namespace gameNetworkData;
    int quality = 0, heroLevels = 0;
    for (const auto& [slot, piece] : EquipModel::EquipData().equips()) quality += piece.quality();
    for (const auto& [id, hero] : HeroModel::HeroTeamDatas) heroLevels += HeroModel::GetHeroDataById(id).lv();
    // The columns here and in the loop below must keep the order of head. The divisors are at
    // least 1, so with nothing worn it shows 0x0.0. The heroes' count is of all owned, their
    // average level of the team.
    fmt::print("| {} | {} | {} | {} | {} | {} | {} | {}x{:.1f} | {}x{:.1f} |", moment, CurrentTask(),
               PlayerModel::Level(), ChapterModel::CurrentChapterId(), TowerModel::CurrentTower,
               PlayerModel::GetPlayerAttribute(playerBattleScore), EquipModel::EquipData().equipoutputlevel(),
               EquipModel::EquipData().equips_size(),
               quality / std::max(1., 1. * EquipModel::EquipData().equips_size()), HeroModel::GetAllOwnedHeros().size(),
               heroLevels / std::max(1., 1. * HeroModel::HeroTeamDatas.Size()));
    for (int stock : {Box, Copper, Banknote, Meat, Stone, TalentStone, RecruitTicket, FatigueValue})
        fmt::print(" {} |", PlayerModel::GetPlayerAttribute(stock));
    fmt::print("\n");
    std::fflush(stdout);
}

void Diary::NoteProblem(std::string_view text) {
    hasFailed = true;
    fmt::print("! {}\n", text);
    std::fflush(stdout);
    NoteCommand(fmt::format("# {}", text));
}

void Diary::NoteCalls(const Sight& sight) {
    // Built anew from what still calls: a new place starts at 0, one that is gone is dropped, and
    // if it comes back its count begins again.
    std::map<std::string, int> still;
    for (const Spot& spot : sight.Spots())
        if (spot.Calls()) still[spot.key] = answers[spot.key];
    answers = std::move(still);
}

void Diary::Conclude() {
    // Makes the last task end now, so that it is told if it took long.
    NoteTask(0);
    if (!day.empty() && day != "-") NoteStand(day);
    for (const auto& [place, count] : answers)
        if (count >= 3) fmt::print("! the hand or dot stays after {} taps: {}\n", count, place);
    // Other threads may still log while the errors are read.
    std::scoped_lock guard(lock);
    for (const auto& [kind, error] : errors) fmt::print("! logged {} times: {}\n", error.count, error.text);
    std::fflush(stdout);
}

}
