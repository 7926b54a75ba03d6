#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Drawing/Fonts.h"
#include "Engine/Drawing/TextMarks.h"

#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// Letters' colours at the upper and the lower edge of the text.
struct TextShade {
    Color top, bottom;
    bool operator==(const TextShade&) const = default;
};

struct TextStyle {
    float size = 26;
    Typeface face = Typeface::text;
    bool isBold = false;
    Color color{};
    float lineSpacing = 1;
    Color outlineColor{};
    float outlineWidth = 0;
    float alignment = .5f;             // 0: lines start at the left, 1: they end at the right
    std::optional<TextShade> shade{};  // in place of all colours but the outline's
    bool operator==(const TextStyle&) const = default;
};

// A text laid out in lines, marks included. It is the same on every screen: measures are those of the font at any size.
class TextBlock {
public:
    TextBlock(std::string_view text, const TextStyle& style);

    // What the longest line needs when none is broken.
    float NaturalWidth() const;
    float HeightAt(float width) const;
    // Lays the lines out: between the sides of the box; broken where they are too long; made smaller, down to half,
    // until all fits.
    void Fit(Vector2 box, bool wraps, bool shrinks);

    // Of the laid out lines.
    float Height() const;
    std::vector<std::string> Lines() const;
    // All that is drawn, outlines included, seen from the upper left corner of the box.
    Rect Bounds() const { return bounds; }
    // Changes with the layout.
    uint64_t Version() const { return version; }
    // The bounds in this many pixels.
    Picture Draw(float scale, int width, int height) const;

private:
    // A word, or the part of one that lies in one piece.
    struct Fragment {
        size_t piece = 0;
        std::string text;
        float width = 0;  // with the spaces behind it
        float space = 0;
        bool endsWord = false;
        bool endsLine = false;
    };
    struct Line {
        std::vector<Fragment> fragments;
        float width = 0;
        float height = 0;
    };

    void AddFragment(size_t piece, std::string text, bool endsWord);
    float HeightOf(size_t piece) const;
    float WidthOf(const std::string& text, size_t piece) const;
    std::vector<Line> Wrap(float width, bool breaksWords) const;
    void AddWord(std::vector<Line>& lines, std::span<const Fragment> word, float width, bool breaksWords) const;
    void AddBroken(std::vector<Line>& lines, const Fragment& fragment, float width) const;
    void Append(Line& line, const Fragment& fragment) const;
    static Vector2 SizeOf(const std::vector<Line>& lines);
    template <class Visitor>
    void ForEachRun(Visitor visit) const;

    TextStyle style;
    std::vector<TextPiece> pieces;
    std::vector<Fragment> fragments;
    std::vector<Line> lines;
    float shrinkage = 1;
    float boxWidth = 0;
    Rect bounds;
    uint64_t version = 0;
};

}
