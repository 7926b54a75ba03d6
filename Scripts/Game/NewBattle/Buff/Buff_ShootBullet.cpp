/*
 * Fetches a bullet from BulletMgr at each firing, places it on the host and sets it going along
 * the host's right axis. The bullet goes out in the name of the buff's caster, with the attributes
 * and source skill kept in the buff, not those of the host.
 */
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/Bullet/BulletMgr.h"
#include "Scripts/Game/NewBattle/Bullet/NewBulletBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// Lets a bullet start where its host is. Parameter: the bullet.
class Buff_ShootBullet : public BuffBase {
public:
    // Throws when the row names no bullet; only the first number counts.
    explicit Buff_ShootBullet(const BuffArguments& arguments)
        : BuffBase(arguments), bulletId(ParseNumbers<int>().at(0)) {}

protected:
    std::optional<float> OnTriggerSuccess(const TriggerArgument&) override {
        const Engine::Transform& place = Parent->GetTransform();
        NewBulletBase& bullet =
            battleSystem->BulletMgr->GetBulletInstance(bulletId, Caster, CASTER_ATTRIBUTE, sourceSkillId);
        bullet.SetDirection(place.Right());
        bullet.Obj->transform.SetPosition(place.Position());
        bullet.Obj->transform.SetRight(place.Right());
        // Comes last, when direction, position and orientation are set.
        bullet.Init();
        return {};
    }

private:
    const int bulletId;
};
REGISTER_POOLED(BuffBase, Buff_ShootBullet)

}
