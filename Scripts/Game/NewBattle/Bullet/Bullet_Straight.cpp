/*
 * Moves a bullet by its row's speed along its direction; all else comes from the base.
 */
#include "Engine/Run/Time.h"
#include "Scripts/Game/NewBattle/Bullet/NewBulletBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"

using namespace Engine;

namespace Game {

// Flies on and on along its direction.
class Bullet_Straight : public NewBulletBase {
public:
    using NewBulletBase::NewBulletBase;

protected:
    void MoveMethod() override {
        Transform& place = Obj->transform;
        // A zero direction leaves it where it is.
        place.SetPosition(place.Position() + Vector3(Direction() * (DATA().speed * Time::Delta())));
    }
};
REGISTER_POOLED(NewBulletBase, Bullet_Straight)

}
