#pragma once

#include "Scripts/Game/NewBattle/Bullet/NewBulletBase.h"

namespace Game {

// Follows its target wherever it goes; without one it comes back to its shooter. Where its target fell it ends.
class Bullet_Tracking : public NewBulletBase {
public:
    using NewBulletBase::NewBulletBase;

protected:
    void MoveMethod() override;
};

}
