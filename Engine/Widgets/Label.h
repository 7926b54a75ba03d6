#pragma once

#include "Engine/Widgets/Graphic.h"

#include <boost/describe/enum.hpp>

namespace Engine {

enum class TextAlignment { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };
BOOST_DESCRIBE_ENUM(TextAlignment, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight)

// Text in a rectangle. It wraps, and shrinks to fit (down to half its size) unless told otherwise. Marks:
// <color=#rrggbb>, <size=30>, <b>, <i>, <sprite name=X>.
class Label : public Graphic {
public:
    const std::string& Text() const { return text; }
    void SetText(std::string_view value);
    // Without its marks, as a reader sees it.
    std::string PlainText() const;
    float FontSize() const { return fontSize; }
    void SetFontSize(float value);
    TextAlignment Alignment() const { return alignment; }
    void SetAlignment(TextAlignment value) { Change(alignment, value); }
    void SetOutline(Color color, float width);  // width 0: none
    // What the whole text needs on one line, and wrapped at the rectangle's width.
    float PreferredWidth() const;
    float PreferredHeight() const;
    void Draw(Painter& painter) override;

protected:
    std::string text;
    float fontSize = 26;
    TextAlignment alignment = TextAlignment::Center;
    bool wrap = true;
    bool shrink = true;
    bool isBold = true;
    float lineSpacing = 1;
    Color outlineColor{0, 0, 0, 1};
    float outlineWidth = 0;
    BOOST_DESCRIBE_CLASS(Label, (Graphic), (),
                         (text, fontSize, alignment, wrap, shrink, isBold, lineSpacing, outlineColor, outlineWidth), ())
};

}
