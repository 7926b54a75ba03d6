/*
 * Cuts a text into pieces in one pass from left to right. A stack holds the looks of the marks
 * that are open, with the base at its bottom. Marks change the stack and ask for a new piece,
 * which begins when text arrives, so marks with nothing between them leave no empty pieces.
 */
#include "Engine/Drawing/TextMarks.h"

#include "Engine/Core/Json.h"
#include "Engine/Core/Log.h"

#include <charconv>

namespace Engine {

namespace {

// Serves for one text: Split uses up the rest and moves the pieces out. The rest and the names on
// the stack are views, so the text must outlive it.
class Splitter {
public:
    Splitter(std::string_view text, const TextPiece& base) : rest(text), looks{{"", base}} {}

    std::vector<TextPiece> Split() {
        while (!rest.empty()) {
            size_t start = rest.find('<');
            AddText(rest.substr(0, start));
            if (start == rest.npos) break;
            size_t end = rest.find('>', start);
            bool isMark = end != rest.npos && Apply(rest.substr(start + 1, end - start - 1));
            // Just the bracket becomes text, and the search goes on right behind it: in "a < <b>c"
            // the second bracket still begins a mark.
            if (!isMark) AddText("<");
            rest.remove_prefix(isMark ? end + 1 : start + 1);
        }
        return std::move(pieces);
    }

private:
    struct Look {
        std::string_view mark;  // that began it
        TextPiece piece;
    };

    void AddText(std::string_view text) {
        if (text.empty()) return;
        if (needsPiece) pieces.push_back(looks.back().piece);
        needsPiece = false;
        pieces.back().text += text;
    }

    // False when it is no mark.
    bool Apply(std::string_view mark) {
        if (mark.starts_with('/')) return End(mark.substr(1));
        size_t equals = mark.find_first_of("= ");
        std::string_view name = mark.substr(0, equals);
        std::string_view value = equals == mark.npos ? std::string_view{} : mark.substr(equals + 1);
        if (name == "sprite") return AddSprite(value);

        TextPiece piece = looks.back().piece;
        if (name == "b") {
            piece.isBold = true;
        } else if (name == "i") {
            piece.isItalic = true;
        } else if (name == "color") {
            // A colour that can't be read keeps the one around it, but is put on the stack all the
            // same, for its end mark to take off.
            piece.color = ParseColor(value).value_or(piece.color);
        } else if (name == "size") {
            // Without a number the size stays as it was; 900 becomes 512.
            std::from_chars(value.data(), value.data() + value.size(), piece.size);
            piece.size = std::clamp(piece.size, 1.f, 512.f);
        } else {
            return false;
        }
        looks.push_back({name, piece});
        needsPiece = true;
        return true;
    }

    // An end mark without a beginning is no text either.
    bool End(std::string_view name) {
        if (name != "b" && name != "i" && name != "color" && name != "size") return false;
        // An end mark closes the innermost look or none: in "<b><i>x</b>y" the y is still bold and
        // italic. The base is never taken off.
        if (looks.size() > 1 && looks.back().mark == name) looks.pop_back();
        needsPiece = true;
        return true;
    }

    bool AddSprite(std::string_view value) {
        if (!value.starts_with("name=")) return false;
        value.remove_prefix(5);
        if (value.size() >= 2 && value.front() == '"' && value.back() == '"') value = value.substr(1, value.size() - 2);
        TextPiece piece = looks.back().piece;
        piece.sprite = Assets::Load<Sprite>(value);
        if (!piece.sprite) Log::ContentError("a text", "names a missing sprite: " + std::string(value));
        piece.text = "o";  // lines break around it as around a letter
        if (piece.sprite) pieces.push_back(std::move(piece));
        // Text behind the sprite would otherwise be added to the sprite's own piece.
        needsPiece = true;
        return true;
    }

    std::string_view rest;
    std::vector<Look> looks;
    std::vector<TextPiece> pieces;
    bool needsPiece = true;
};

}

std::vector<TextPiece> SplitAtMarks(std::string_view text, const TextPiece& base) {
    return Splitter(text, base).Split();
}

}
