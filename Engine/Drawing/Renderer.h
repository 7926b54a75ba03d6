#pragma once

#include "Engine/Drawing/DrawList.h"
#include "Engine/Drawing/Picture.h"

#include <filesystem>
#include <memory>

struct SDL_Window;

namespace Engine {

// Draws the scene into a window, or off screen for pictures. The host keeps one; without any, nothing is drawn and no
// picture is ever decoded.
class Renderer {
public:
    explicit Renderer(SDL_Window& window);
    // Off screen, by software: the same pixels on every machine.
    Renderer(int width, int height);
    ~Renderer();

    // Draws everything anew and shows it.
    void Draw();
    // What was drawn last.
    Picture ReadPicture() const;
    void SavePicture(const std::filesystem::path& file) const { ReadPicture().Save(file); }

    // A picture of the scene as it is now, whether there is a window or not.
    static Picture Capture();

private:
    struct Target;
    void DrawVisuals();
    void SetClip(const DrawList::Item& item);
    std::unique_ptr<Target> target;
};

}
