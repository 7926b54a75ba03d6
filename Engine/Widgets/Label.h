#pragma once

#include "Engine/Drawing/TextBlock.h"
#include "Engine/Widgets/Graphic.h"

#include <boost/describe/enum.hpp>
#include <memory>

namespace Engine {

enum class TextAlignment { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };
BOOST_DESCRIBE_ENUM(TextAlignment, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight)

// How much of the free room lies before it: 0 for what stands at the left or top, 1 for the right or bottom.
inline Vector2 ShareOf(TextAlignment alignment) {
    int place = static_cast<int>(alignment);
    return {static_cast<float>(place % 3) / 2, static_cast<float>(place / 3) / 2};
}

// Text in a rectangle. It wraps, and shrinks to fit (down to half its size) unless told otherwise. Marks:
// <color=#rrggbb>, <size=30>, <b>, <i>, <sprite name=X>. Outside a canvas it is a text in the world: 100 of its pixels
// are one unit, and without a size it spreads around its object.
class Label : public Graphic {
public:
    const std::string& Text() const { return text; }
    void SetText(std::string_view value);
    // Without its marks, as a reader sees it.
    std::string PlainText() const;
    float FontSize() const { return fontSize; }
    void SetFontSize(float value);
    void SetOutline(Color color, float width);  // width 0: none
    void SetShade(std::optional<TextShade> value) { Change(shade, value); }
    // What the whole text needs on one line, and wrapped at the rectangle's width.
    float PreferredWidth() const;
    float PreferredHeight() const;
    void Draw(Painter& painter) override;

protected:
    std::string text;
    float fontSize = 26;
    Typeface face = Typeface::text;
    TextAlignment alignment = TextAlignment::Center;
    bool wrap = true;
    bool shrink = true;
    bool isBold = true;
    float lineSpacing = 1;
    Color outlineColor{0, 0, 0, 1};
    float outlineWidth = 0;

private:
    struct Fitted {
        Vector2 box;
        bool wraps = false, shrinks = false, isDone = false;
        bool operator==(const Fitted&) const = default;
    };
    TextBlock& Block() const;

    std::optional<TextShade> shade;
    mutable std::shared_ptr<TextBlock> block;
    mutable std::string blockText;
    mutable TextStyle blockStyle;
    mutable Fitted fitted;
    BOOST_DESCRIBE_CLASS(Label, (Graphic), (),
                         (text, fontSize, face, alignment, wrap, shrink, isBold, lineSpacing, outlineColor,
                          outlineWidth),
                         ())
};

}
