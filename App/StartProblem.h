#pragma once

#include <string>

namespace Game {

class Window;

// Says in the game's window, and on the terminal, why it can't begin, until the player closes it or tries again.
void ShowStartProblem(Window& window, const std::string& problem, bool canTryAgain);

}
