#pragma once

namespace Engine {

// Whoever changes what can be seen asks for a new picture; the window draws only then.
class Redraw {
public:
    static void Request() { isNeeded = true; }
    // Whether a picture is due; asking settles it.
    static bool Take() {
        bool wasNeeded = isNeeded;
        isNeeded = false;
        return wasNeeded;
    }

private:
    static inline bool isNeeded = true;
};

}
