#pragma once

namespace Game {

struct Spot;

// What somebody has learned who comes back on another day: where not to spend.
class Thrift {
public:
    bool Forbids(const Spot& spot) const;
    void NoteTap(const Spot& spot);

private:
    int recruited = 0;  // today
};

}
