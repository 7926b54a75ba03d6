#pragma once

#include <cstdint>

namespace Engine {

class Body;
class Collider;

// Who touches whom in the world. There are no forces: triggers tell what they meet, that is all.
class Contacts {
public:
    // After each fixed step: moves the bodies, then raises the triggers' events, first all exits, then all entries.
    static void Run();

private:
    friend class Body;
    friend class Collider;
    struct State;
    static State& Get();
    static void Add(Collider& collider);
    static void Remove(Collider& collider);
};

}
