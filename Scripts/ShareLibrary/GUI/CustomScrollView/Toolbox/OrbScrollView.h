#pragma once

#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollViewItem.h"

namespace Game {

// The framework's name for the same list.
using OrbScrollView = TwScrollView;
using OrbScrollViewItem = TwScrollViewItem;

}
