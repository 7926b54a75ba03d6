#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/SceneObject.h"

#include <deque>
#include <string>
#include <string_view>
#include <vector>

namespace Game {

// What the player sees at this moment, as play scripts name it. Valid until the next frame.
//     Shop/List/Item[2]/Buy      names from the top, with a number where several neighbours share one
//     Item[2]/Buy                an end of that which only one has
class ScreenContent {
public:
    struct Entry {
        Engine::SceneObject* object;
        const Entry* parent;
        int depth;
        int index;                 // among the active neighbours of the same name, from 0
        bool isAlone;              // there are no such
        Engine::Rect visiblePart;  // in screen pixels from the lower left; a point for what has no extent of its own
    };

    ScreenContent();

    // Parents come before their children.
    const std::deque<Entry>& Entries() const { return entries; }
    // All that this path may mean: the one that has it as its whole path, else those whose path ends so.
    std::vector<const Entry*> Find(std::string_view path) const;
    // Sets `found`, or gives the reason why there is no single one.
    std::string FindOne(std::string_view path, const Entry*& found) const;
    // The shortest path that means this object alone.
    std::string PathOf(const Engine::SceneObject& object) const;
    std::string PathOf(const Entry& entry) const;
    static std::string WholePathOf(const Entry& entry) { return PathOf(entry, entry.depth); }
    // A line for each object, indented as they lie inside each other: its path and its text.
    std::string Describe() const;

    // What takes a touch at this point in the object's stead; none when the touch is the object's.
    static Engine::SceneObject* CoverOf(const Engine::SceneObject& object, Engine::Vector2 point);
    // All visible texts on the object and below it, without their marks.
    static std::vector<std::string> TextsOf(const Engine::SceneObject& object);

private:
    void AddAll(const std::vector<Engine::SceneObject*>& neighbours, const Entry* parent);
    static std::string PathOf(const Entry& entry, int parents);  // with so many names before its own

    std::vector<const Engine::SceneObject*> shown;  // sorted: what has something visible on it or below it
    std::deque<Entry> entries;
};

}
