#pragma once

#include "App/Options.h"

namespace Game {

// Plays the script that the options name from a fixed moment, with fixed chance and without a network, so that every
// run is the same. Gives the exit status; a restart of the game goes on with the script.
int PlaySession(const Options& options);

}
