#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Core/Redraw.h"

namespace Engine {

// The device's screen, as the host last told it. All in pixels, from the lower left corner.
class Screen {
public:
    static Vector2 Size() { return size; }
    // What notches and rounded corners leave free.
    static Rect SafeArea() { return safeArea; }
    static float Dpi() { return dpi; }

    static void Set(Vector2 newSize, float newDpi = 320) { Set(newSize, newDpi, {0, 0, newSize.x, newSize.y}); }
    static void Set(Vector2 newSize, float newDpi, Rect newSafeArea) {
        size = newSize, dpi = newDpi, safeArea = newSafeArea;
        Redraw::Request();
    }

private:
    static inline Vector2 size{750, 1624};
    static inline Rect safeArea{0, 0, 750, 1624};
    static inline float dpi = 320;
};

}
