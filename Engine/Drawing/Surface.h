#pragma once

#include "Engine/Drawing/Picture.h"

#include <SDL.h>
#include <memory>

namespace Engine {

// For sources that hand pictures to the drawing library.
struct SurfaceDeleter {
    void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, SurfaceDeleter>;

// None when there is no surface.
std::optional<Picture> ToPicture(Surface surface);
// Throws when there is no memory for it.
Surface ToSurface(const Picture& picture);

}
