#pragma once

#include <cstdint>

namespace OrbFramework {

// A sequence of numbers that a seed repeats.
class SimpleRandom {
public:
    explicit SimpleRandom(uint32_t seed) : Previous(seed) {}
    virtual ~SimpleRandom() = default;

    void SetPrevious(uint32_t value) { Previous = value; }
    uint32_t Next() { return Previous = 1664525 * Previous + 1013904223; }
    // Both ends included; the same ends draw nothing.
    virtual int Next(int minValue, int maxValue);

    uint32_t Previous;  // the seed, then the last output
};

// Takes the remainder where its base scales.
class OrbRandom : public SimpleRandom {
public:
    using SimpleRandom::Next;
    using SimpleRandom::SimpleRandom;
    int Next(int minValue, int maxValue) override;
};

}
