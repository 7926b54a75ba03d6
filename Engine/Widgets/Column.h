#pragma once

#include "Engine/Widgets/Line.h"

namespace Engine {

// Places its children one after another, from top to bottom.
class Column : public Line {
public:
    Column() : Line(1, TextAlignment::Top) {}
    BOOST_DESCRIBE_CLASS(Column, (Line), (), (), ())
};

}
