#include "Engine/Widgets/Layout.h"

namespace Engine {

void Layout::Run() {}

}
