#pragma once

#include <functional>
#include <utility>

namespace OrbFramework {

class HostExtention {
public:
    // Calls both, the first one first, and gives the second one's result. None when both are none.
    template <class Result, class... Args>
    static std::function<Result(Args...)> CombineDelegate(std::function<Result(Args...)> first,
                                                          std::function<Result(Args...)> second) {
        if (!first || !second) return first ? first : second;
        return [first = std::move(first), second = std::move(second)](Args... args) {
            first(args...);
            return second(args...);
        };
    }
};

}
