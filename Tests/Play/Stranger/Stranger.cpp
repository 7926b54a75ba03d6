#include "Play/Stranger/Stranger.h"

#include "App/Play/ScriptPlayer.h"
#include "Engine/Run/Clock.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/PlayerData/EquipModel.h"

#include <algorithm>
#include <fmt/format.h>
#include <fmt/ranges.h>

using namespace Engine;

namespace Game {

namespace {

constexpr double afterTap = .7;  // seconds that it looks at what a tap has brought
constexpr std::string_view home = "MainSceneUI";
constexpr int patience = 40;  // taps on one screen
// Milliseconds between two errands: most of the time the board plays. Who has come back knows where to go.
constexpr int64_t homely = 25'000, atEase = 8'000;
constexpr int curiosity = 3;  // of these, on what nothing speaks for

constexpr std::string_view taskSlip = "taskPopBtn";
constexpr Habit followedSlip{"", 86, 5};               // before the next chest
constexpr int dotted = 80, bright = 40, unknown = 10;  // eagerness without a habit
constexpr std::string_view waysOut[] = {"close", "Close", "back", "Back", "mask", "Mask", "cancel", "Cancel"};

bool IsWayOut(const Spot& spot) {
    return std::ranges::any_of(waysOut, [&](auto word) { return spot.Name().find(word) != std::string::npos; });
}

// To another page of the screen.
bool IsTab(const Spot& spot) { return spot.key.find("/tabs/") != std::string::npos; }

bool IsAskedFor(const Spot& spot) { return spot.Calls() || spot.isBright; }

bool CostsMoney(const Spot& spot) { return spot.words.find("¥") != std::string::npos; }

// Its dot asks for a better chest, which it leads to once none waits.
bool IsChestToOpen(const Spot& spot) { return spot.Name() == "BoxTipButton" && spot.words.starts_with('x'); }

// The newest chapter, and the list of those before it.
bool IsForFights(const Spot& spot) { return spot.Name() == "adventureButton" || spot.Name() == "levelSelectButton"; }

// Where it may wait for what comes.
bool IsWhereTimePasses(std::string_view view) {
    return view == home || view == "TowerSceneUI" || view == "MapLoadingUI";
}

// The new piece of equipment, beside the one that is worn.
bool IsWorse(const Sight& sight) {
    auto found = sight.Content().Find("EquipUI/outLine/combatTxt");
    return !found.empty() &&
           fmt::format("{}", fmt::join(ScreenContent::TextsOf(*found[0]->object), "")).find('-') != std::string::npos;
}

}

void Stranger::PlayUntil(int64_t moment) {
    while (Clock::UtcMilliseconds() < moment) {
        try {
            Act();
        } catch (const PlayFailure& failure) {
            diary.NoteProblem(failure.what());
        }
        diary.NoteMinute();
    }
}

void Stranger::Act() {
    Sight sight;
    if (sight.View() != lastView) tapsOnScreen = curiousTaps = scrolls = 0;
    lastView = sight.View();
    bool mayWait = IsWhereTimePasses(sight.View());
    if (sight.Has("heroButton")) diary.NoteCalls(sight);  // not in a battle

    if (sight.DraggingHand()) return Imitate();
    if ((mayWait || tapsOnScreen < patience) && TapBest(sight)) return;
    const auto rest = sight.ListThatGoes(Sight::Way::Down);
    if (!mayWait && scrolls < 3 && rest) return Scroll(*rest, Sight::Way::Down);
    if (hasComeBack && sight.View() == home && Clock::UtcMilliseconds() > nextLook) return LookAround(sight);
    const bool isTalkedTo = sight.Has("maskButton");
    if (mayWait && !isTalkedTo) return Do("wait", {"1"});
    Leave(sight);
}

bool Stranger::TapBest(const Sight& sight) {
    std::vector<std::pair<int, const Spot*>> spots;
    for (const Spot& spot : sight.Spots()) {
        auto rest = restUntil.find(MemoryOf(sight, spot));
        const bool isShownNow = spot.hasHand && lastTapped == taskSlip;
        if (!isShownNow && rest != restUntil.end() && rest->second > Clock::UtcMilliseconds()) continue;
        if (int eagerness = Eagerness(sight, spot)) spots.emplace_back(-eagerness, &spot);
    }
    std::ranges::stable_sort(spots, {}, [](const auto& each) { return each.first; });
    return std::ranges::any_of(spots, [&](const auto& each) { return Tap(sight, *each.second); });
}

int Stranger::Eagerness(const Sight& sight, const Spot& spot) const {
    if (CostsMoney(spot)) return 0;
    if (IsForFights(spot) && !IsRightFight(spot)) return 0;
    if (spot.hasHand) return 100;
    if (hasComeBack && thrift.Forbids(spot)) return 0;
    if (IsWayOut(spot)) return 0;
    const bool isTooSoon = sight.View() == home && Clock::UtcMilliseconds() < nextErrand;
    if (spot.Name() == "breakBtn" && !IsWorse(sight)) return 0;
    if (spot.Name() == "speedUpButton" && GameModelMgr::BattleTimeScale() != 1) return 0;
    if (spot.Name() == "strengthenBtn" && EquipModel::GetAbleToBeStrengthenedEquipment() == 0) return 0;
    const Habit* habit = HabitFor(spot);
    if (habit && habit->eagerness == Habit::never) return 0;
    if (isTooSoon && (!habit || habit->eagerness <= dotted)) return 0;
    const int called = IsTab(spot) ? dotted - 1 : dotted;  // first what this page has
    if (spot.hasDot) return std::max(called, habit ? habit->eagerness : 0);
    if (habit) return habit->eagerness;
    if (spot.isBright) return bright;
    return !hasComeBack && curiousTaps < curiosity ? unknown : 0;
}

// The button of another page is another button, and so is one that says something else.
std::string Stranger::MemoryOf(const Sight& sight, const Spot& spot) {
    const Habit* habit = Habit::For(spot);
    if (habit && !habit->words.empty()) return fmt::format("{} {}", spot.key, habit->words);
    bool isOfPage = sight.View() != home && IsAskedFor(spot) && !Habit::For(spot);
    return isOfPage ? fmt::format("{} {}", spot.key, std::hash<std::string>()(sight.Words())) : spot.key;
}

// After a defeat something has to grow first. Until then it fights earlier chapters, for their rewards.
bool Stranger::IsRightFight(const Spot& spot) const {
    constexpr int price = 6;  // in energy
    const Standing now = Standing::Now();
    const bool isReady = now.chapter != lastFight.chapter || now.power > lastFight.power * 1.06;
    return spot.Name() == "adventureButton" ? isReady : !isReady && now.chapter > 1 && now.energy >= price;
}

// The slip when it has a reward, or for who is led.
const Habit* Stranger::HabitFor(const Spot& spot) const {
    return spot.Name() == taskSlip && (spot.hasDot || isLed) ? &followedSlip : Habit::For(spot);
}

bool Stranger::Tap(const Sight& sight, const Spot& spot) {
    const std::string place = sight.PlaceOf(spot);
    if (place.empty()) return false;
    const Trial trial{MemoryOf(sight, spot), sight.View(), sight.Words(), HabitFor(spot), IsAskedFor(spot)};
    if (trial.view == home && Eagerness(sight, spot) <= dotted)
        nextErrand = Clock::UtcMilliseconds() + (hasComeBack ? atEase : homely);
    if (spot.Calls() && trial.view == home && !IsChestToOpen(spot)) diary.NoteAnswer(spot.key);
    if (spot.Name() == "adventureButton") lastFight = Standing::Now();
    lastTapped = spot.Name();
    thrift.NoteTap(spot);
    tapsOnScreen++;
    if (!trial.habit && !trial.wasAskedFor) curiousTaps++;
    Do("tap", {place});
    Do("wait", {fmt::format("{}", afterTap)});
    Learn(trial);
    return true;
}

// What brought nothing is tried ever more rarely.
void Stranger::Learn(const Trial& trial) {
    const Sight sight;
    const bool hasChanged = sight.View() == trial.view && sight.Words() != trial.words;
    const bool hasEnded = !OrbFramework::UIMgr::IsOpen(trial.view);
    int& vain = inVain[trial.key];
    vain = trial.view == home ? diary.AnswersTo(trial.key) : hasChanged || hasEnded ? 0 : vain + 1;
    const double pause = trial.habit ? trial.habit->pause : trial.wasAskedFor ? vain * 100 : 1200;
    restUntil[trial.key] = Clock::UtcMilliseconds() + static_cast<int64_t>(pause * 1000);
}

// To see what else there is.
void Stranger::Scroll(const Rect& list, Sight::Way way) {
    scrolls++;
    int x = static_cast<int>(list.Center().x);
    auto at = [&](float share) { return fmt::format("{},{}", x, static_cast<int>(list.y + list.height * share)); };
    const bool isDown = way == Sight::Way::Down;
    Do("drag", {at(isDown ? .2f : .9f), at(isDown ? .9f : .2f), "0.4"});
    Do("wait", {fmt::format("{}", afterTap)});
}

// The buttons beside the wall are too many to be seen at once.
void Stranger::LookAround(const Sight& sight) {
    constexpr int64_t pause = 30'000;
    nextLook = Clock::UtcMilliseconds() + pause;
    for (Sight::Way way : {Sight::Way::Down, Sight::Way::Up})
        if (auto list = sight.ListThatGoes(way)) return Scroll(*list, way);
}

void Stranger::Imitate() {
    constexpr int looks = 12;
    std::vector<Vector2> way;
    for (int i = 0; i < looks; i++) {
        if (auto place = Sight().DraggingHand()) way.push_back(*place);
        Do("wait", {"0.1"});
    }
    if (way.size() < 2) return;
    // It jumps back once it has arrived.
    size_t arrival = 0;
    auto step = [&](size_t i) { return (way[i + 1] - way[i]).Length(); };
    for (size_t i = 0; i + 1 < way.size(); i++)
        if (step(i) > step(arrival)) arrival = i;
    Vector2 from = way[arrival + 1], to = way[arrival];
    Do("drag", {fmt::format("{:.0f},{:.0f}", from.x, from.y), fmt::format("{:.0f},{:.0f}", to.x, to.y), "0.2"});
    Do("wait", {"2"});
}

// By the way that it hasn't tried for longest.
void Stranger::Leave(const Sight& sight) {
    std::vector<std::pair<int64_t, const Spot*>> ways;
    for (const Spot& spot : sight.Spots())
        if (IsWayOut(spot)) ways.emplace_back(restUntil[spot.key], &spot);
    std::ranges::stable_sort(ways, {}, [](const auto& each) { return each.first; });
    std::string place = "375,60";
    for (const auto& [rest, spot] : ways) {
        const std::string reach = sight.PlaceOf(*spot);
        if (reach.empty()) continue;
        place = reach;
        restUntil[spot->key] = Clock::UtcMilliseconds();
        break;
    }
    if (++tapsOnScreen > patience + 20) {
        diary.NoteProblem("no way out of " + sight.View());
        tapsOnScreen = 0;
    }
    Do("tap", {place});
    Do("wait", {fmt::format("{}", afterTap)});
}

void Stranger::Do(const std::string& name, const std::vector<std::string>& words) {
    PlayCommand command{0, fmt::format("{} {}", name, fmt::join(words, " ")), name, words};
    diary.NoteCommand(command.text);
    hand.Run(command);
}

}
