#pragma once

#include "App/Play/ScreenContent.h"

#include <algorithm>
#include <optional>
#include <string>
#include <vector>

namespace Game {

// Something that a finger can use at this moment.
struct Spot {
    const ScreenContent::Entry* entry;
    std::string key;       // its whole path: the same the next time
    std::string words;     // all texts on it
    bool isBright;         // it looks like what the screen is there for
    bool isTooDear;        // its price is red
    bool hasDot = false;   // a red one, or an arrow up
    bool hasHand = false;  // one that points at it
    bool Calls() const { return hasDot || hasHand; }
    const std::string& Name() const { return entry->object->Name(); }
};

// The screen as a player sees it who doesn't know the game: what can be tapped, and what asks for it. Valid until the
// next frame.
class Sight {
public:
    Sight();

    const std::vector<Spot>& Spots() const { return spots; }
    bool Has(std::string_view name) const { return std::ranges::count(spots, name, &Spot::Name) > 0; }
    // The top screen.
    const std::string& View() const { return view; }
    // All that stands on it, but for clocks.
    const std::string& Words() const { return words; }
    // One that goes on below its lower edge, or above its upper one.
    enum class Way { Down, Up };
    std::optional<Engine::Rect> ListThatGoes(Way way) const;
    // A hand that shows a drag: where it is now.
    std::optional<Engine::Vector2> DraggingHand() const { return draggingHand; }
    // The script's word for where a tap reaches it; empty when something lies over it.
    std::string PlaceOf(const Spot& spot) const;
    const ScreenContent& Content() const { return content; }

private:
    void ReadWords();
    void FindSpots();
    void FindDots();
    void FindHands();

    ScreenContent content;
    std::vector<Spot> spots;
    std::string view, words;
    std::optional<Engine::Vector2> draggingHand;
};

}
