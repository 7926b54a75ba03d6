#pragma once

#include "Engine/Core/Json.h"

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// An ordered list of names, each standing for its index.
class NameList {
public:
    void Set(std::vector<std::string> values) { names = std::move(values); }
    int Find(std::string_view name) const;  // -1: unknown
    const std::string& Name(int index) const;

private:
    std::vector<std::string> names{"Default"};
};

// The project's layers: which camera shows an object, which queries find it.
inline NameList layers;
// The project's sorting layers, back to front: what lies on top of what, before any order inside a layer.
inline NameList sortingLayers;

// A sorting layer as a visual keeps it: found by name once, compared by its place.
class SortingLayer {
public:
    SortingLayer() = default;  // that of what lies above
    explicit SortingLayer(std::string_view name);

    bool IsOwn() const { return index >= 0; }
    int Index() const { return index < 0 ? 0 : index; }
    const std::string& Name() const { return sortingLayers.Name(index); }
    bool operator==(const SortingLayer&) const = default;

private:
    int index = -1;
};
void ReadValue(const json::value& value, SortingLayer& out, ReadContext& context);

// Both lists from the content's Project.json; before any template is read.
void LoadLayers();

}
