#pragma once

#include "Engine/Scene/Component.h"

#include <string>

namespace OrbFramework {

// What a template notes about the sorting of an object.
class SortingOrderTag : public Engine::Component {
public:
    int sortingOrder = 0;
    float zOrder = 0;
    int sortingLayer = 0;
    std::string objectName;  // as it was created

    void OnCreated() override;
    BOOST_DESCRIBE_CLASS(SortingOrderTag, (Engine::Component), (sortingOrder, zOrder, sortingLayer), (), ())
};

// Marks an object that keeps its own sorting.
class SortingOrderTagImmune : public Engine::Component {
    BOOST_DESCRIBE_CLASS(SortingOrderTagImmune, (Engine::Component), (), (), ())
};

}
