#include "Engine/Input/Input.h"

namespace Engine {

void Input::Deliver() {}

}
