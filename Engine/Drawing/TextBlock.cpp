/*
 * Lays a marked text out in lines and paints it. The constructor splits the text into pieces of
 * one look and cuts these into measured fragments, which stay the same from then on. Wrap gathers
 * fragments into words and words into lines; it changes no member, so widths and heights can be
 * asked for at any time. Fit keeps the lines it chooses, with their shrinkage, box width and
 * bounds, and must come before whatever reads or draws the layout. Lines and fragments are kept at
 * full size, and the shrinkage is multiplied in when they are read.
 */
#include "Engine/Drawing/TextBlock.h"

#include "Engine/Core/Utf8.h"
#include "Engine/Drawing/Version.h"

#include <limits>
#include <span>
#include <unicode/ubrk.h>

namespace Engine {

namespace {

// With this width no line is ever too long, so just the line ends in the text break it.
constexpr float anyWidth = std::numeric_limits<float>::infinity();
constexpr float smallest = .5f, shrinkStep = .05f;
// Lines stand further apart than letters are high: that much may stick out of a box.
constexpr float freeAbove = .2f;

// Where lines may break, as offsets behind each word: never before a comma, nor inside a number.
std::vector<size_t> FindWordEnds(const std::string& text) {
    // The iterator is opened once and kept for later calls, each of which gives it a new text.
    // Offsets count bytes, as the source is UTF-8.
    UErrorCode error = U_ZERO_ERROR;
    static UBreakIterator* iterator = ubrk_open(UBRK_LINE, "zh", nullptr, 0, &error);
    UText* source = utext_openUTF8(nullptr, text.data(), static_cast<int64_t>(text.size()), &error);
    ubrk_setUText(iterator, source, &error);
    std::vector<size_t> ends;
    if (U_SUCCESS(error)) {
        ubrk_first(iterator);
        for (int end = ubrk_next(iterator); end != UBRK_DONE; end = ubrk_next(iterator))
            ends.push_back(static_cast<size_t>(end));
    }
    utext_close(source);
    // The last end must be the end of the text, for the constructor looks up a word end for each
    // byte. If the library fails, the whole text becomes one word.
    if (ends.empty() || ends.back() < text.size()) ends.push_back(text.size());
    return ends;
}

}

// Words are sought in the joined text, because marks may stand inside them. "ab<b>cd</b> e" has
// word ends at 5 and 6, and becomes the fragments "ab", "cd", " " and "e", of which the last two
// end a word.
TextBlock::TextBlock(std::string_view text, const TextStyle& style)
    : style(style), pieces(SplitAtMarks(text, {"", style.size, style.color, style.isBold, false, nullptr})) {
    std::string whole;
    for (const TextPiece& piece : pieces) whole += piece.text;
    this->style.face = Fonts::FaceFor(whole, style.face);
    std::vector<size_t> wordEnds = FindWordEnds(whole);
    size_t pieceStart = 0, at = 0, word = 0;
    for (size_t i = 0; i < pieces.size(); i++) {
        size_t pieceEnd = pieceStart + pieces[i].text.size();
        while (at < pieceEnd) {
            // A fragment stops at the end of its piece or of the word, whichever comes first; the
            // word goes on in the next piece if it isn't over.
            size_t end = std::min(pieceEnd, wordEnds[word]);
            AddFragment(i, whole.substr(at, end - at), end == wordEnds[word]);
            if (end == wordEnds[word]) word++;
            at = end;
        }
        pieceStart = pieceEnd;
    }
}

void TextBlock::AddFragment(size_t index, std::string text, bool endsWord) {
    const TextPiece& piece = pieces[index];
    Fragment fragment{index, std::move(text), 0, 0, endsWord, false};
    if (piece.sprite) {
        // The width follows from the height and the sprite's proportions: one of 64 by 32 pixels
        // is twice as wide as the line is high.
        fragment.width = HeightOf(index) * piece.sprite->Size().x / piece.sprite->Size().y;
    } else {
        // Line ends are taken off before measuring, both characters of a pair, and leave just the
        // flag for Wrap.
        while (!fragment.text.empty() && (fragment.text.back() == '\n' || fragment.text.back() == '\r')) {
            fragment.text.pop_back();
            fragment.endsLine = true;
        }
        // In a fragment of nothing but blanks the search gives npos, and adding one wraps to 0:
        // all of it counts as space.
        size_t letters = fragment.text.find_last_not_of(' ') + 1;
        fragment.width = WidthOf(fragment.text, index);
        fragment.space = WidthOf(fragment.text.substr(letters), index);
    }
    fragments.push_back(std::move(fragment));
}

// Sprites in a text are as high as its lines.
float TextBlock::HeightOf(size_t piece) const { return pieces[piece].size * Fonts::lineHeight; }

// Measures at size one, then scales. Bold and italic don't enter, which is why Fit leaves a rim
// around the letters.
float TextBlock::WidthOf(const std::string& text, size_t piece) const {
    return Fonts::Width(text, style.face) * pieces[piece].size;
}

// The highest fragment sets the height of its line.
void TextBlock::Append(Line& line, const Fragment& fragment) const {
    line.height = std::max(line.height, HeightOf(fragment.piece) * style.lineSpacing);
    line.fragments.push_back(fragment);
    line.width += fragment.width;
}

// There is always at least one line, even for an empty text.
std::vector<TextBlock::Line> TextBlock::Wrap(float width, bool breaksWords) const {
    std::vector<Line> result(1);
    for (size_t start = 0, end = 0; start < fragments.size(); start = end) {
        do end++;
        while (end < fragments.size() && !fragments[end - 1].endsWord);
        AddWord(result, std::span(fragments).subspan(start, end - start), width, breaksWords);
        // The new line takes the height of the piece that ended the old one, so a blank line isn't
        // flat.
        if (fragments[end - 1].endsLine) result.emplace_back().height = HeightOf(fragments[end - 1].piece);
    }
    // Blanks at the end of a line would shift it when it is centred or set to the right. They
    // leave its width but stay in its text.
    for (Line& line : result)
        if (!line.fragments.empty()) line.width -= line.fragments.back().space;
    return result;
}

void TextBlock::AddWord(std::vector<Line>& result, std::span<const Fragment> word, float width,
                        bool breaksWords) const {
    // The blank behind a word may hang over the edge. In a width of 100, after 60, a word of 45
    // with a blank of 5 needs 40 and still fits.
    float needed = -word.back().space;
    for (const Fragment& fragment : word) needed += fragment.width;
    // On an empty line a word stays even if it is too long, or a blank line would come before it.
    if (!result.back().fragments.empty() && result.back().width + needed > width) result.emplace_back();
    for (const Fragment& fragment : word)
        if (breaksWords && needed > width)
            AddBroken(result, fragment, width);
        else
            Append(result.back(), fragment);
}

// A word that is longer than a line goes on in the next, after any letter.
void TextBlock::AddBroken(std::vector<Line>& result, const Fragment& fragment, float width) const {
    // Steps over whole characters, not bytes. Each line takes at least one, however narrow it is,
    // so the loop always gets on.
    for (size_t at = 0, next = 0; at < fragment.text.size(); at = next) {
        next = Utf8::Next(fragment.text, at);
        Fragment letter = fragment;
        letter.text = fragment.text.substr(at, next - at);
        if (!pieces[fragment.piece].sprite) letter.width = WidthOf(letter.text, letter.piece);
        letter.space = 0;
        if (!result.back().fragments.empty() && result.back().width + letter.width > width) result.emplace_back();
        Append(result.back(), letter);
    }
}

Vector2 TextBlock::SizeOf(const std::vector<Line>& list) {
    Vector2 size;
    for (const Line& line : list) size = {std::max(size.x, line.width), size.y + line.height};
    return size;
}

// Measures with lines of its own, so the layout made by Fit stays.
float TextBlock::NaturalWidth() const { return SizeOf(Wrap(anyWidth, false)).x; }

float TextBlock::HeightAt(float width) const { return SizeOf(Wrap(width, true)).y; }

float TextBlock::Height() const { return SizeOf(lines).y * shrinkage; }

std::vector<std::string> TextBlock::Lines() const {
    std::vector<std::string> texts;
    for (const Line& line : lines) {
        texts.emplace_back();
        for (const Fragment& fragment : line.fragments) texts.back() += fragment.text;
    }
    return texts;
}

// Whether a letter or two stand alone, because the line before had no room for them. In the middle of a box, a line
// of less than a third of the one above looks lost, too.
template <class Lines>
static bool HasLostLetters(const Lines& lines, const TextStyle& style) {
    for (size_t line = 1; line < lines.size(); line++) {
        const auto& before = lines[line - 1];
        // At size 26 a line needs 54.6; when centred below a line of 300, it needs 90.
        const float least = std::max(style.size * 2.1f, style.alignment == .5f ? before.width * .3f : 0);
        if (lines[line].width < least && !before.fragments.empty() && !before.fragments.back().endsLine) return true;
    }
    return false;
}

void TextBlock::Fit(Vector2 box, bool wraps, bool shrinks) {
    boxWidth = box.x;
    // Each try is a twentieth smaller, and the text is wrapped at full size in a box that grows
    // instead: at .5, a box of 200 holds lines of 400. Words are broken in the last try alone, so
    // a long word first makes the text smaller.
    for (shrinkage = 1;; shrinkage -= shrinkStep) {
        // Repeated subtraction may miss .5 by a rounding error; half a step of tolerance catches
        // it.
        bool isLast = !shrinks || shrinkage <= smallest + shrinkStep / 2;
        lines = Wrap(wraps ? box.x / shrinkage + .01f : anyWidth, isLast);
        Vector2 size = SizeOf(lines) * shrinkage;
        // The hundredth absorbs rounding from dividing by the shrinkage and multiplying again.
        bool fits = size.x <= box.x + .01f && size.y - style.size * freeAbove * shrinkage <= box.y;
        if (fits || isLast) break;
    }
    // The other lines become shorter then, as long as they stay as many.
    for (float width = box.x / shrinkage; wraps && HasLostLetters(lines, style);) {
        width -= style.size / 4;
        std::vector<Line> shorter = Wrap(width, false);
        // The lines before this try are kept when it needs another number of lines, or when a
        // single word is wider than the new width.
        if (shorter.size() != lines.size() || SizeOf(shorter).x > width) break;
        lines = std::move(shorter);
    }
    version = NewVersion();

    float left = anyWidth, right = -anyWidth, height = Height();
    for (const Line& line : lines) {
        // The alignment shares out the free room: a line of 120 in a box of 200 starts at 40 when
        // centred.
        float start = (box.x - line.width * shrinkage) * style.alignment;
        left = std::min(left, start);
        right = std::max(right, start + line.width * shrinkage);
    }
    float rim = style.outlineWidth + style.size * .15f;  // letters may lean out, bold ones do
    // Heights count upwards from the box's upper corner, so the text lies below zero.
    bounds = {left - rim, -height - rim, right - left + 2 * rim, height + 2 * rim};
}

// Calls visit(piece, text, x, baseline) for each stretch of a line that looks the same, seen from the box's corner.
template <class Visitor>
void TextBlock::ForEachRun(Visitor visit) const {
    float top = 0;
    std::string text;
    for (const Line& line : lines) {
        float x = (boxWidth - line.width * shrinkage) * style.alignment;
        // The baseline goes by the size of the whole text, not the piece, so that letters of
        // different sizes in a line stand on one level.
        float baseline = top + line.height * shrinkage - (Fonts::lineHeight - Fonts::baseline) * style.size * shrinkage;
        for (size_t i = 0; i < line.fragments.size();) {
            size_t piece = line.fragments[i].piece;
            float width = 0;
            text.clear();
            for (; i < line.fragments.size() && line.fragments[i].piece == piece; i++) {
                text += line.fragments[i].text;
                width += line.fragments[i].width * shrinkage;
            }
            visit(pieces[piece], text, x, baseline);
            x += width;
        }
        top += line.height * shrinkage;
    }
}

// Colours letters by their height in a text whose lowest row lies `below` rows under theirs.
static void Shade(Picture& letters, const TextShade& shade, int below, int height) {
    for (int y = 0; y < letters.Height(); y++) {
        // Rows count upwards: row 30 of letters that lie 20 above the foot of a text 101 high is
        // halfway, at .5. The lower limit of 1 avoids a division by zero.
        float share = std::clamp(static_cast<float>(y + below) / static_cast<float>(std::max(height - 1, 1)), 0.f, 1.f);
        Pixel color = ToPixel(Lerp(shade.bottom, shade.top, share));
        for (int x = 0; x < letters.Width(); x++) {
            uint8_t alpha = letters.At(x, y).a;
            letters.At(x, y) = {color.r, color.g, color.b, static_cast<uint8_t>(alpha * color.a / 255)};
        }
    }
}

Picture TextBlock::Draw(float scale, int width, int height) const {
    Picture result(width, height);
    auto pixel = [scale](float length) { return static_cast<int>(std::lround(length * scale)); };
    auto draw = [&](int outline) {
        ForEachRun([&](const TextPiece& piece, const std::string& text, float x, float baseline) {
            // The sum of the bounds is the rim above the box. With a height of 50, a rim of 6 and
            // a baseline of 20, the foot is at row 24.
            int left = pixel(x - bounds.x), foot = height - pixel(baseline + bounds.y + bounds.height);
            if (piece.sprite && outline > 0) return;
            if (piece.sprite) {
                float size = piece.size * Fonts::lineHeight * shrinkage, share = size / piece.sprite->Size().y;
                Picture sprite = piece.sprite->Draw(pixel(piece.sprite->Size().x * share), pixel(size));
                // A sprite goes below the baseline by the share that a line has there, and so
                // fills the line's height.
                return result.Paint(sprite, left, foot - pixel(size * (1 - Fonts::baseline / Fonts::lineHeight)));
            }
            Color color = outline > 0 ? style.outlineColor : piece.color;
            auto drawn = Fonts::Draw(text, {style.face, piece.isBold, piece.isItalic}, piece.size * shrinkage * scale,
                                     color, outline);
            if (style.shade && outline == 0) Shade(drawn.picture, *style.shade, foot - drawn.baseline, height);
            result.Paint(drawn.picture, left - drawn.left, foot - drawn.baseline);
        });
    };
    // All outlines are painted before any letters, or the outline of one run would cover its
    // neighbour's letters. However small the scale, they are at least one pixel wide.
    if (style.outlineWidth > 0) draw(std::max(1, pixel(style.outlineWidth)));
    draw(0);
    return result;
}

}
