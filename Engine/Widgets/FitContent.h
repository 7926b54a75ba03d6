#pragma once

#include "Engine/Widgets/LayoutComponent.h"

namespace Engine {

// Makes its object as large as what it holds: its text, its picture, or the children of its Row, Column or Grid.
class FitContent : public LayoutComponent {
public:
    bool Fits(int axis) const { return axis == 0 ? width : height; }
    void Apply(int axis) override;

private:
    bool width = true, height = true;
    BOOST_DESCRIBE_CLASS(FitContent, (LayoutComponent), (), (), (width, height))
};

}
