#pragma once

#include <string>

namespace Game {

class Window;

// Says in the game's window why it can't begin, in its place, until the player closes it or tries again.
void ShowStartProblem(Window& window, const std::string& problem, bool canTryAgain);

}
