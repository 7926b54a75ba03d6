/*
 * Pairs a pooled bullet with a pooled scene object, drives it each frame and each fixed tick, and
 * returns both. A new bullet waits in preUpdateBullets until the next Update moves it to
 * usingBulletList; dead ones are collected in deadBulletList and recycled there too, before the
 * living are updated.
 */
#include "Scripts/Game/NewBattle/Bullet/BulletMgr.h"

#include "Scripts/Game/NewBattle/Bullet/BulletCollisionAdapter.h"
#include "Scripts/Game/NewBattle/Bullet/BulletType.h"
#include "Scripts/Game/NewBattle/Bullet/NewBulletBase.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace OrbFramework;
using Engine::SceneObject;

namespace Game {

BulletMgr::BulletMgr(BattleSystemBase& battleSystem) : SubModuleMgr(battleSystem) {}
BulletMgr::~BulletMgr() = default;

NewBulletBase& BulletMgr::GetBulletInstance(int bulletId, std::optional<int> caster,
                                            const AttributeCollection& attribute, int skillId) {
    const auto& row = RowOf<BulletTableData>(bulletId);
    auto& pool = bulletPoolDic.try_emplace(bulletId, static_cast<BulletType>(row.bulletType), "Bullet").first->second;
    // Objects are pooled by blueprint, not by bullet id, so bullets that look alike can share
    // them.
    SceneObject& object = bulletObjPools.Take(row.blueprintId);
    NewBulletBase& bullet = *pool.GetInstance({{&BattleSystem(), &row}, caster, &attribute, &object, skillId});
    object.GetInChildren<BulletCollisionAdapter>()->Initialize(bullet);
    // Not put into usingBulletList directly: a bullet fired while that list is walked would
    // invalidate the loop.
    preUpdateBullets.push_back(&bullet);
    return bullet;
}

void BulletMgr::RecycleBullet(NewBulletBase& bullet) {
    // The adapter lets go of the bullet first, so that the returned object no longer reports to
    // it.
    bullet.Obj->GetInChildren<BulletCollisionAdapter>()->OnRecycle();
    bulletObjPools.Return(bullet.DATA().blueprintId, *bullet.Obj);
    bullet.OnRecycle();
    bulletPoolDic.at(bullet.ID).RecycleInstance(&bullet);
    std::erase(usingBulletList, &bullet);
}

void BulletMgr::Update() {
    // Before the recycling, as RecycleBullet erases from usingBulletList only; a bullet that died
    // before its first Update must be in there.
    usingBulletList.insert(usingBulletList.end(), preUpdateBullets.begin(), preUpdateBullets.end());
    preUpdateBullets.clear();
    for (NewBulletBase* bullet : std::exchange(deadBulletList, {})) RecycleBullet(*bullet);
    for (NewBulletBase* bullet : usingBulletList) bullet->Update();
}

void BulletMgr::FixedTick() {
    for (NewBulletBase* bullet : usingBulletList) bullet->FixedTick();
}

void BulletMgr::ClearBullet() {
    deadBulletList.clear();  // they are among the others
    // Bullets that were never updated have to be returned as well.
    usingBulletList.insert(usingBulletList.end(), preUpdateBullets.begin(), preUpdateBullets.end());
    preUpdateBullets.clear();
    while (!usingBulletList.empty()) RecycleBullet(*usingBulletList.back());
}

}
