/*
 * Measures and draws marked-up text through a TextBlock that is kept between calls. Block builds a
 * new one when the text or style differs from the last, and both the preferred sizes and Draw go
 * through it. Draw then fits the block to the rectangle, again only when the box or the wrapping
 * and shrinking differ.
 */
#include "Engine/Widgets/Label.h"

#include "Engine/Drawing/Painter.h"
#include "Engine/Scene/Register.h"

#include <stdexcept>

namespace Engine {

REGISTER_COMPONENT(Label)

void Label::SetText(std::string_view value) {
    // Setting the same text again requests no redraw, and so no new layout pass.
    if (text == value) return;
    text = value;
    Redraw::Request();
}

void Label::SetFontSize(float value) {
    // Written this way round to refuse NaN as well.
    if (!(value > 0)) throw std::invalid_argument("a font size must be more than nothing");
    Change(fontSize, value);
}

void Label::SetOutline(Color color, float width) {
    Change(outlineColor, color);
    Change(outlineWidth, std::max(0.f, width));
}

std::string Label::PlainText() const {
    std::string plain;
    for (const TextPiece& piece : SplitAtMarks(text, {}))
        if (!piece.sprite) plain += piece.text;
    return plain;
}

// The text is measured again only when it or its looks have changed.
TextBlock& Label::Block() const {
    // Opacity is left out of the style and given to DrawText instead, so fading a label doesn't
    // measure its text again.
    TextStyle style{fontSize,    face,         isBold,       {color.r, color.g, color.b, 1},
                    lineSpacing, outlineColor, outlineWidth, ShareOf(alignment).x,
                    shade};
    if (!block || blockText != text || blockStyle != style) {
        block = std::make_shared<TextBlock>(text, style);
        blockText = text;
        blockStyle = style;
        // Its isDone is false, so it can't equal what Draw wants, and the new block is sure to be
        // fitted.
        fitted = {};
    }
    return *block;
}

float Label::PreferredWidth() const { return std::ceil(Block().NaturalWidth()); }

float Label::PreferredHeight() const {
    float width = GetTransform().Size().x;
    // Without wrapping, or before the object has a width, the height is that of unwrapped lines.
    return std::ceil(Block().HeightAt(wrap && width > 0 ? width : std::numeric_limits<float>::infinity()));
}

void Label::Draw(Painter& painter) {
    if (text.empty()) return;
    float unit = painter.PixelSize();
    auto placed = painter.Place({unit, 0, 0, unit, 0, 0});
    Rect rect = GetTransform().GetRect();
    // The painter is scaled by unit, so the rectangle is divided by it: at a unit of .01, a width
    // of 2 becomes 200.
    rect = {rect.x / unit, rect.y / unit, rect.width / unit, rect.height / unit};

    bool hasBox = rect.width > 0;
    TextBlock& shown = Block();
    Fitted wanted{rect.Size(), wrap && hasBox, shrink && hasBox, true};
    if (fitted != wanted) {
        shown.Fit(wanted.box, wanted.wraps, wanted.shrinks);
        fitted = wanted;
    }
    // A text 40 high in a height of 100 leaves 60, and centring starts it 30 below the top.
    // Without a height the free room is negative, which spreads a centred text evenly around the
    // middle.
    float free = rect.height - shown.Height();
    painter.DrawText(shown, {rect.x, rect.Max().y - free * ShareOf(alignment).y}, color.a);
}

}
