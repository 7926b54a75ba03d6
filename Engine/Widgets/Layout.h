#pragma once

namespace Engine {

class Layout {
public:
    static void Run();
};

}
