#pragma once

namespace Engine {

class Input {
public:
    static void Deliver();
};

}
