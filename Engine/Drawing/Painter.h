#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Drawing/Sprite.h"
#include "Engine/Drawing/TextureCache.h"

#include <SDL_blendmode.h>
#include <span>
#include <vector>

struct SDL_Rect;
struct SDL_Vertex;

namespace Engine {

class Material;
class TextBlock;

struct Vertex {
    Vector2 position;
    Color color;
    Vector2 uv;  // 0 to 1 from the sprite's lower left
};

// What visuals draw with. Everything is given in the object's own space: y points up, the pivot is the origin.
class Painter {
public:
    // Stretched to the rectangle.
    void DrawSprite(const Sprite& sprite, const Rect& rect, Color color = {});
    // Stretched, but for the edges that the sprite's border keeps: one of their pixels measures `pixelSize`.
    void DrawSliced(const Sprite& sprite, const Rect& rect, Color color = {}, float pixelSize = 1);
    // Of a sliced picture only the part that is filled, from 0 to 1.
    void DrawFilled(const Sprite& sprite, const Rect& rect, Color color, FillDirection direction, float amount,
                    float pixelSize = 1);
    void DrawArea(const Rect& rect, Color color);
    // Three indices a triangle.
    void DrawTriangles(std::span<const Vertex> vertices, std::span<const int> indices, const Sprite* sprite = nullptr);
    // Its first line starts below this point.
    void DrawText(const TextBlock& text, Vector2 topLeft, float opacity = 1);

    // Until the scope ends, all is placed by this matrix inside the space that was current:
    //     auto placed = painter.Place(boneMatrix);
    class Placed {
    public:
        ~Placed() { painter.toScreen = before; }

    private:
        friend class Painter;
        Placed(Painter& painter, const Matrix& matrix) : painter(painter), before(painter.toScreen) {
            painter.toScreen = before * matrix;
        }
        Painter& painter;
        Matrix before;
    };
    [[nodiscard]] Placed Place(const Matrix& matrix) { return {*this, matrix}; }

    // One pixel of the reference screen in the current units: 1 below a canvas, 1/100 in the world.
    float PixelSize() const { return pixelSize; }

    // Adds light instead of covering, until it is set back; each visual starts without.
    void SetAdditive(bool value) { isAdditive = value; }
    // Each visual starts with its own.
    void SetMaterial(const Material* value) { material = value; }

    // In how many pixels a length is shown, and a unit of what is placed by this matrix.
    static int Pixels(float length);
    static Vector2 PixelScale(const Matrix& toScreen);

private:
    friend class Renderer;
    // A picture as it is to be shown: its size on screen, and the colour that it doesn't have yet.
    struct Shown {
        const TextureCache::Texture& texture;
        int width, height;
        Color color;
    };

    Painter(SDL_Renderer* renderer, TextureCache& cache);
    ~Painter();
    bool IsTurned() const;
    bool IsMirrored() const;
    Vector2 PixelScale() const { return PixelScale(toScreen); }
    bool IsVisible(const Rect& rect, Color color) const;
    bool IsInSight(const Rect& rect) const;
    SDL_BlendMode BlendMode(bool isOpaque) const;
    template <class Maker>
    Shown Prepare(Look look, const Rect& rect, Color color, Maker make);
    Shown Prepare(const Sprite& sprite, const Rect& rect, Color color, float pixelSize);
    void SetColor(SDL_Texture* texture, Color color, bool isOpaque = false);
    void Copy(const Shown& shown, const Rect& rect, const Rect& part);
    void CopyUpright(const Shown& shown, const SDL_Rect& from, const SDL_Rect& to);
    void CopyPlaced(const Shown& shown, const SDL_Rect& from, const Rect& rect, const Rect& part);
    bool KeepsTurned(const Rect& rect) const;
    void CopyTurned(const Sprite& sprite, const Rect& rect, Color color);
    void CopySector(const Shown& shown, const Rect& rect, float amount);
    void CopyTriangles(const TextureCache::Texture* texture, std::span<const Vertex> points,
                       std::span<const int> indices);

    SDL_Renderer* renderer;
    TextureCache& cache;
    bool isSoftware;
    Matrix toScreen;  // to pixels from the upper left
    Rect sight;       // what can be seen of the screen, counted alike
    float alpha = 1;  // of the groups above
    const Material* material = nullptr;
    bool isAdditive = false;
    float pixelSize = 1;
    std::vector<SDL_Vertex> vertices;  // keeps its memory
};

}
