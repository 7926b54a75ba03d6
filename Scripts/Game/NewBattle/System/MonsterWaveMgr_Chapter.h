#pragma once

#include "Scripts/Game/NewBattle/System/MonsterWaveMgr.h"

namespace Game {

// The waves of a chapter, which come from the top of the field.
class MonsterWaveMgr_Chapter : public MonsterWaveMgr {
public:
    using MonsterWaveMgr::MonsterWaveMgr;
    void Config(int level) override;

protected:
    Corners RrefreshRange() const override { return {{-5, 27.5f}, {5, 27.5f}}; }
    Attributes GetAttrs(int id, int level) const override;
};

}
