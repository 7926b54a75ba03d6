// How pictures are stretched, sliced, tinted and laid over each other.
#include "Engine/Drawing/Picture.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

// From which pixels of the old row (or column) one of the new comes: a weighted span of them.
struct Span {
    int first = 0;
    std::vector<float> weights;
};

// Covers the source evenly: averages when it shrinks, blends neighbours when it grows.
Span SpanOf(int index, int from, int to, int sourceStart, int sourceEnd) {
    auto length = static_cast<float>(sourceEnd - sourceStart);
    // Old pixels for each new one: above 1 when the picture shrinks, below 1 when it grows.
    float scale = length / static_cast<float>(to - from);
    float center = (static_cast<float>(index - from) + .5f) * scale + static_cast<float>(sourceStart);
    // Weights fall off in a tent this wide to either side. It never gets narrower than one old
    // pixel, or a growing picture would have places between two pixel centres that no pixel
    // reaches.
    float reach = std::max(1.f, scale);
    // Kept within the source range, so that a stretched middle takes nothing from the edges beside
    // it.
    int first = std::max(sourceStart, static_cast<int>(std::floor(center - reach)));
    int last = std::min(sourceEnd - 1, static_cast<int>(std::ceil(center + reach)));
    Span span;
    float sum = 0;
    for (int i = first; i <= last; i++) {
        // Four pixels shrunk to two: the first new one has its centre at 1 and a reach of 2, so
        // the old ones weigh .75, .75, .25 and 0.
        float weight = std::max(0.f, 1 - std::abs(static_cast<float>(i) + .5f - center) / reach);
        // Ends without weight are dropped on both sides. At scale 1 this leaves a single pixel,
        // which Resample copies as it is.
        if (weight < 1e-4f && span.weights.empty()) continue;
        if (span.weights.empty()) span.first = i;
        span.weights.push_back(weight);
        sum += weight;
    }
    while (span.weights.size() > 1 && span.weights.back() < 1e-4f) span.weights.pop_back();
    // At the rim a part of the tent is cut off, so the sum varies (1.75 in the example of four
    // pixels, where the whole tent has 2). Undivided, the rim would fade.
    for (float& weight : span.weights) weight /= sum;
    return span;
}

std::vector<Span> Spans(int oldSize, int newSize, int start, int end) {
    // Edges that don't fit together share what there is.
    if (start + end > newSize) {
        // Edges of 30 and 10 in a new size of 20 become 15 and 5. The outermost pixels of both
        // stay, and no middle is left.
        start = newSize * start / (start + end);
        end = newSize - start;
    }
    std::vector<Span> spans;
    for (int i = 0; i < newSize; i++) {
        // The first edge copies from the old start, the last one from the old end: from 10 to 20
        // pixels, new pixel 19 is old pixel 9. The middle has at least one old pixel to stretch,
        // even when the edges use them all: with edges of 5 and 5 out of 10 it comes from pixel 5
        // alone.
        if (i < start)
            spans.push_back({i, {1}});
        else if (i >= newSize - end)
            spans.push_back({i - newSize + oldSize, {1}});
        else
            spans.push_back(SpanOf(i, start, newSize - end, std::min(start, oldSize - 1),
                                   std::max(oldSize - end, std::min(start, oldSize - 1) + 1)));
    }
    return spans;
}

struct Sum {
    // Colours are summed already multiplied by alpha, and divided by it again in Total. Half
    // opaque white and half clear black thus gives white with alpha 128, not grey.
    float r = 0, g = 0, b = 0, a = 0;

    // Colours count as much as they can be seen.
    void Add(Pixel pixel, float weight) {
        float share = weight * static_cast<float>(pixel.a);
        r += share * pixel.r, g += share * pixel.g, b += share * pixel.b, a += share;
    }
    Pixel Total() const {
        // Such an alpha rounds to 0 anyway, and leaving here keeps the divisions below away from
        // zero.
        if (a < .5f) return {};
        auto byte = [](float value) { return static_cast<uint8_t>(std::clamp(value + .5f, 0.f, 255.f)); };
        return {byte(r / a), byte(g / a), byte(b / a), byte(a)};
    }
};

// Makes one pixel for each pair of a column span and a row span; the weight of an old pixel is the
// product of its two weights.
Picture Resample(const Picture& old, const std::vector<Span>& columns, const std::vector<Span>& rows) {
    Picture result(static_cast<int>(columns.size()), static_cast<int>(rows.size()));
    // The loops go in the order in which a picture stores its pixels, so one pointer is enough, as
    // long as each round moves it on exactly once.
    Pixel* out = result.Pixels().data();
    for (const Span& row : rows)
        for (const Span& column : columns) {
            // An exact copy, quicker than a sum. It also keeps the colour of clear pixels, which
            // Total would turn to zero.
            if (row.weights.size() == 1 && column.weights.size() == 1) {
                *out++ = old.At(column.first, row.first);
                continue;
            }
            Sum sum;
            for (size_t y = 0; y < row.weights.size(); y++)
                for (size_t x = 0; x < column.weights.size(); x++)
                    sum.Add(old.At(column.first + static_cast<int>(x), row.first + static_cast<int>(y)),
                            row.weights[y] * column.weights[x]);
            *out++ = sum.Total();
        }
    return result;
}

}

Picture Picture::Stretched(int newWidth, int newHeight) const { return Sliced(newWidth, newHeight, 0, 0, 0, 0); }

Picture Picture::Sliced(int newWidth, int newHeight, int left, int bottom, int right, int top) const {
    // An empty picture stays empty whatever size is asked for; Spans needs at least one old pixel
    // to take from.
    if (IsEmpty() || (newWidth == width && newHeight == height)) return *this;
    return Resample(*this, Spans(width, newWidth, left, right), Spans(height, newHeight, bottom, top));
}

std::pair<int, int> Picture::TurnedSize(int width, int height, float degrees) {
    float cosine = std::abs(std::cos(degrees * degreesToRadians)),
          sine = std::abs(std::sin(degrees * degreesToRadians));
    auto w = static_cast<float>(std::abs(width)), h = static_cast<float>(std::abs(height));
    // The upright box around the turned rectangle, plus one pixel of room for soft edges: 100 by
    // 50 at 0 degrees gives 101 by 51. Negative sizes count like positive ones.
    return {static_cast<int>(std::ceil(w * cosine + h * sine)) + 1,
            static_cast<int>(std::ceil(w * sine + h * cosine)) + 1};
}

Picture Picture::Turned(int newWidth, int newHeight, float degrees) const {
    if (IsEmpty()) return *this;
    float cosine = std::cos(degrees * degreesToRadians), sine = std::sin(degrees * degreesToRadians);
    // These keep their sign, so a negative size mirrors the picture.
    auto across = static_cast<float>(newWidth), up = static_cast<float>(newHeight);
    auto [resultWidth, resultHeight] = TurnedSize(newWidth, newHeight, degrees);
    Picture result(resultWidth, resultHeight);
    float middleX = static_cast<float>(result.width) / 2, middleY = static_cast<float>(result.height) / 2;
    for (int y = 0; y < result.height; y++)
        for (int x = 0; x < result.width; x++) {
            // Goes backwards, from each new pixel to its place in the old picture, so that no
            // holes remain. The offset from the middle is turned back by the angle, then scaled to
            // old pixels. The last .5 is taken off because Blend has pixel centres at whole
            // numbers: the middle of a picture 4 wide is 1.5, between pixels 1 and 2.
            float dx = static_cast<float>(x) + .5f - middleX, dy = static_cast<float>(y) + .5f - middleY;
            float u = ((dx * cosine + dy * sine) / across + .5f) * static_cast<float>(width) - .5f;
            float v = ((dy * cosine - dx * sine) / up + .5f) * static_cast<float>(height) - .5f;
            result.At(x, y) = Blend(u, v);
        }
    return result;
}

// Of the four pixels around a point; what lies outside is clear.
Pixel Picture::Blend(float x, float y) const {
    // Up to one pixel outside, a point still gets a share of the rim. This check also keeps x + 1
    // and y + 1 positive, where a cast rounds down: -.5 gives -1, not 0.
    if (x <= -1 || y <= -1 || x >= static_cast<float>(width) || y >= static_cast<float>(height)) return {};
    const int left = static_cast<int>(x + 1) - 1, bottom = static_cast<int>(y + 1) - 1;  // rounded down
    if (left >= 0 && bottom >= 0 && left + 1 < width && bottom + 1 < height) {
        const Pixel pixel = At(left, bottom);  // most of a drawing is plain
        if (pixel == At(left + 1, bottom) && pixel == At(left, bottom + 1) && pixel == At(left + 1, bottom + 1))
            return pixel;
    }
    // Neighbours outside add nothing and the rest isn't scaled up to make good for it, so edges
    // turn soft: half a pixel outside an opaque side, alpha is 128.
    float right = x - static_cast<float>(left), top = y - static_cast<float>(bottom);
    Sum sum;
    for (auto [column, row, weight] :
         {std::tuple{left, bottom, (1 - right) * (1 - top)}, std::tuple{left + 1, bottom, right * (1 - top)},
          std::tuple{left, bottom + 1, (1 - right) * top}, std::tuple{left + 1, bottom + 1, right * top}})
        if (column >= 0 && row >= 0 && column < width && row < height) sum.Add(At(column, row), weight);
    return sum.Total();
}

void Picture::Tint(Color color) {
    auto times = [](uint8_t value, float factor) {
        return static_cast<uint8_t>(std::clamp(static_cast<float>(value) * factor + .5f, 0.f, 255.f));
    };
    for (Pixel& pixel : pixels)
        pixel = {times(pixel.r, color.r), times(pixel.g, color.g), times(pixel.b, color.b), times(pixel.a, color.a)};
}

void Picture::Paint(const Picture& other, int left, int bottom) {
    // x and y count in the other picture. With left at -3 its first three columns are skipped; the
    // upper bounds cut what passes the far sides.
    for (int y = std::max(0, -bottom); y < std::min(other.height, height - bottom); y++)
        for (int x = std::max(0, -left); x < std::min(other.width, width - left); x++) {
            Pixel above = other.At(x, y), &below = At(left + x, bottom + y);
            if (above.a == 0) continue;
            // Here the upper pixel replaces the lower one without rounding. Past this point both
            // alphas are above 0, so the sum below can't be 0.
            if (above.a == 255 || below.a == 0) {
                below = above;
                continue;
            }
            // Both shares are alphas times 255, which keeps the mixing in whole numbers. White
            // with alpha 128 over opaque black: 32640 and 32385 add up to 65025, giving grey 128
            // with alpha 255.
            int shareAbove = above.a * 255, shareBelow = below.a * (255 - above.a), sum = shareAbove + shareBelow;
            auto mix = [&](int a, int b) {
                return static_cast<uint8_t>((a * shareAbove + b * shareBelow + sum / 2) / sum);
            };
            below = {mix(above.r, below.r), mix(above.g, below.g), mix(above.b, below.b),
                     static_cast<uint8_t>((sum + 127) / 255)};
        }
}

}
