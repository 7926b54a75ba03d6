#pragma once

#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Canvas;
class Visual;
}

namespace Game {

// Keeps a part of a view so many steps above the canvas around it, wherever that is sorted: its own canvas, or else all
// that is drawn at and below its object when it is first sorted.
class UIRelativelySortingLayer : public Engine::Component {
public:
    void ReorderLayer();
    // With what has come since, and after those around it.
    void Preview();

    void OnCreated() override;
    void OnStart() override;

private:
    void Init();

    int relativelySortingOrder = 0;
    bool reorderLayerOnStart = true;
    BOOST_DESCRIBE_CLASS(UIRelativelySortingLayer, (Engine::Component), (), (),
                         (relativelySortingOrder, reorderLayerOnStart))

    bool initialized = false;
    Engine::Ref<Engine::Canvas> parentCanvas, canvas;
    std::vector<Engine::Ref<Engine::Visual>> renderers;
};

}
