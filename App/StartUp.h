#pragma once

namespace Game {

// Where the game begins: called once, when the engine runs and before the first frame.
void StartUp();

}
