#pragma once

#include "Engine/Run/Clock.h"

// The game with a new player and without a picture, as benchmarks drive it. Time passes when they say so.
Engine::SteppedClock& StartBenchGame();
