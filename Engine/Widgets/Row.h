#pragma once

#include "Engine/Widgets/Line.h"

namespace Engine {

// Places its children one after another, from left to right.
class Row : public Line {
public:
    Row() : Line(0, TextAlignment::Left) {}
    BOOST_DESCRIBE_CLASS(Row, (Line), (), (), ())
};

}
