#pragma once

#include "Engine/Core/Log.h"

#include <algorithm>
#include <string_view>
#include <vector>

namespace OrbFramework {

// An ordered list of objects that are told something together. They live as long as the program.
template <class Interface>
class Registry {
public:
    void Add(Interface* target, std::string_view ifRepeated) {
        if (std::find(targets.begin(), targets.end(), target) != targets.end()) return Engine::Log::Error(ifRepeated);
        targets.push_back(target);
    }
    void Tell(void (Interface::*operation)()) const {
        for (size_t i = 0; i < targets.size(); i++) (targets[i]->*operation)();  // the list may grow meanwhile
    }

private:
    std::vector<Interface*> targets;
};

}
