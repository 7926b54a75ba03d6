#pragma once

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

// Both lists from the content's Project.json; before any template is read.
void LoadLayers();

}
