#pragma once

#include "App/Options.h"

#include <functional>

namespace Game {

class ScriptPlayer;

// Starts the game for `play` from a fixed moment, with fixed chance and without a network, so that every run is the
// same. Gives the exit status, which is that of `play`; with restartStatus it is called again, on a game started anew.
int PlaySession(const Options& options, const std::function<int(ScriptPlayer&)>& play);

// The same for the script that the options name. A restart of the game goes on with the script.
int PlaySession(const Options& options);

}
