#pragma once

namespace OrbFramework {

// Puts the managers that step each frame into the scene: timers, main-thread queue, registries. Before the first frame
// and before any other thread starts.
void CreateManagers();

}
