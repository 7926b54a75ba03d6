#pragma once

#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Layers.h"

namespace Engine {

// A plane of widgets. One without a canvas above it fills the view of its camera: its units are pixels of the
// reference screen (750 x 1624), scaled so that at least that much is visible. One inside another is only a sorting
// unit of its own.
class Canvas : public Component {
public:
    void SetCamera(Ref<Camera> value);
    // The camera it was given, or else the one that shows its layer. It shows all below the canvas, whatever its layer.
    const Camera* ShownBy() const;
    const std::string& SortingLayer() const { return sortingLayer.Name(); }
    const Engine::SortingLayer& OwnLayer() const { return sortingLayer; }
    int SortingOrder() const { return sortingOrder; }
    void SetSorting(std::string_view layer, int order);
    bool IsRoot() const;
    // Screen pixels per unit.
    float ScaleFactor() const;
    // Fits the root canvas to the screen; the layout phase does it for all.
    void FitToScreen();
    static void FitAll();

    void OnEnabled() override;
    void OnDisabled() override;

    static constexpr Vector2 referenceSize{750, 1624};

private:
    Maybe<Camera> camera;  // none: the one that shows the object's layer
    Engine::SortingLayer sortingLayer;
    int sortingOrder = 0;
    BOOST_DESCRIBE_CLASS(Canvas, (Component), (), (), (camera, sortingLayer, sortingOrder))
};

// Fades, and lets touches through or stops them, for all below it.
class CanvasGroup : public Component {
public:
    float Alpha() const { return alpha; }
    void SetAlpha(float value);
    bool IsInteractable() const { return interactable; }
    void SetInteractable(bool value) { interactable = value; }
    bool BlocksTouches() const { return blocksTouches; }
    void SetBlocksTouches(bool value) { blocksTouches = value; }

private:
    float alpha = 1;
    bool interactable = true;
    bool blocksTouches = true;
    BOOST_DESCRIBE_CLASS(CanvasGroup, (Component), (), (), (alpha, interactable, blocksTouches))
};

}
