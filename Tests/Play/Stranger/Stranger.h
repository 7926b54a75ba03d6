#pragma once

#include "Play/Stranger/Diary.h"
#include "Play/Stranger/Habit.h"
#include "Play/Stranger/Sight.h"
#include "Play/Stranger/Thrift.h"

#include <map>
#include <string>

namespace Game {

class ScriptPlayer;

// Plays as somebody who has never seen the game: taps what a hand or a red dot asks for, does on each screen what there
// is to do, and goes on with what gains something. Pays nothing.
class Stranger {
public:
    struct Character {
        bool hasComeBack;  // knows the game: leaves alone what nothing speaks for and what it can't pay
        bool isLed;        // does what the task slip says before all else
    };
    Stranger(ScriptPlayer& hand, Diary& diary, Character character)
        : hand(hand), diary(diary), hasComeBack(character.hasComeBack), isLed(character.isLed) {}

    // Up to this moment, in milliseconds since 1970.
    void PlayUntil(int64_t moment);

private:
    struct Trial {
        std::string key, view, words;  // of the screen, before
        const Habit* habit;
        bool wasAskedFor;  // by a hand, a dot or its colour
    };

    void Act();
    // What it is most eager to do; false when there is nothing.
    bool TapBest(const Sight& sight);
    int Eagerness(const Sight& sight, const Spot& spot) const;
    static std::string MemoryOf(const Sight& sight, const Spot& spot);
    bool IsRightFight(const Spot& spot) const;
    const Habit* HabitFor(const Spot& spot) const;
    // False when something lies over it.
    bool Tap(const Sight& sight, const Spot& spot);
    // Watches the hand for as long as it shows the way once, then does the same.
    void Imitate();
    void Learn(const Trial& trial);
    void Scroll(const Engine::Rect& list, Sight::Way way);
    void LookAround(const Sight& sight);
    void Leave(const Sight& sight);
    void Do(const std::string& name, const std::vector<std::string>& words);

    ScriptPlayer& hand;
    Diary& diary;
    bool hasComeBack, isLed;
    std::map<std::string, int64_t> restUntil;            // by memory of a spot: no taps before this moment
    std::map<std::string, int> inVain;                   // taps that brought nothing, which makes them ever rarer
    int tapsOnScreen = 0, curiousTaps = 0, scrolls = 0;  // since it has come
    std::string lastView, lastTapped;
    int64_t nextErrand = 0, nextLook = 0;  // not before these moments
    Thrift thrift;
    Standing lastFight;
};

}
