#pragma once

#include "Scripts/Game/NewBattle/System/MonsterWaveMgr.h"

namespace Game {

// Those who guard a floor stand there from the start: no wave is ever left.
class MonsterWaveMgr_Tower : public MonsterWaveMgr {
public:
    using MonsterWaveMgr::MonsterWaveMgr;
    void Config(int level) override;

protected:
    Corners RrefreshRange() const override { return {{0, 20}, {0, 20}}; }
    Attributes GetAttrs(int id, int level) const override;
};

}
