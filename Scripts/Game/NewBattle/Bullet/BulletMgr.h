#pragma once

#include "Scripts/Game/NewBattle/BlueprintPools.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/SubModuleMgr.h"

#include <map>
#include <optional>
#include <vector>

namespace Game {

class AttributeCollection;
class NewBulletBase;

// Issues bullets and lets them fly from the next frame on. The dead ones rest from the frame after.
class BulletMgr : public SubModuleMgr {
public:
    explicit BulletMgr(BattleSystemBase& battleSystem);
    ~BulletMgr() override;

    // Place it, set its direction or target, then call its Init.
    NewBulletBase& GetBulletInstance(int bulletId, std::optional<int> caster, const AttributeCollection& attribute,
                                     int skillId);
    void AddBullet2DeadList(NewBulletBase& bullet) { deadBulletList.push_back(&bullet); }
    // Takes all of them out of the air.
    void ClearBullet();

    void Update() override;
    void FixedTick() override;
    void Stop() override { ClearBullet(); }

private:
    void RecycleBullet(NewBulletBase& bullet);

    BlueprintPools bulletObjPools{"Bullet_{0}"};
    std::map<int, ReflectionPool<NewBulletBase>> bulletPoolDic;  // by id
    std::vector<NewBulletBase*> usingBulletList, deadBulletList, preUpdateBullets;
};

}
