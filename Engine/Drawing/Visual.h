#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Core/Redraw.h"
#include "Engine/Drawing/Material.h"
#include "Engine/Scene/Component.h"
#include "Engine/Scene/Layers.h"

#include <string>

namespace Engine {

class Painter;

// Base of all that can be seen. Below a Canvas it is drawn in the order of the tree, children over parents. With a
// sorting layer of its own, or without a canvas, it is sorted by that layer and its order among everything else.
class Visual : public Component {
public:
    Color GetColor() const { return color; }
    void SetColor(Color value) { Change(color, value); }
    float Alpha() const { return color.a; }
    void SetAlpha(float value) { SetColor({color.r, color.g, color.b, value}); }
    Ref<Material> GetMaterial() const { return material; }
    void SetMaterial(Ref<Material> value) { Change(material, value); }  // none: as it is

    const std::string& SortingLayer() const { return sortingLayer.Name(); }
    const Engine::SortingLayer& OwnLayer() const { return sortingLayer; }
    int SortingOrder() const { return sortingOrder; }
    void SetSorting(std::string_view layer, int order) {
        Change(sortingLayer, Engine::SortingLayer(layer));
        Change(sortingOrder, order);
    }

    // In the object's own space; the painter knows its place, clipping and inherited alpha.
    virtual void Draw(Painter& painter) = 0;

protected:
    // For setters: asks for a new picture when the value really changes.
    template <class T>
    static bool Change(T& field, const T& value) {
        if (field == value) return false;
        field = value;
        Redraw::Request();
        return true;
    }

    Color color;
    Ref<Material> material;
    Engine::SortingLayer sortingLayer;
    int sortingOrder = 0;
    BOOST_DESCRIBE_CLASS(Visual, (Component), (), (color, material, sortingLayer, sortingOrder), ())
};

}
