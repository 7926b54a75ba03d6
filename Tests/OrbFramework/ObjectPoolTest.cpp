/*
 * Checks the life of pooled objects: made when none is idle, handed out, returned and handed out
 * again. Plain records show the order and the events. Scene objects add what has to be restored
 * between two uses, such as activity and scale, and components show what happens when an idle
 * object is destroyed behind the pool's back.
 */
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/ObjectPool/SceneObjectPool.h"
#include "OrbFramework/Module/ObjectPool/ScriptletPool.h"
#include "Support/EngineTest.h"

using namespace OrbFramework;
using Engine::Scene;
using Engine::SceneObject;

class PooledEffect : public Engine::Component {
    BOOST_DESCRIBE_CLASS(PooledEffect, (Engine::Component), (), (), ())
};
REGISTER_COMPONENT(PooledEffect)

class ObjectPoolTest : public EngineTest {};

TEST_F(ObjectPoolTest, HandsOutTheLongestIdleBeforeMakingNewOnes) {
    struct Record {};
    GenericPool<Record> pool;
    std::string events;
    pool.OnCreateBlueprint.Add([&](Record*) { events += "new "; });
    pool.Event_OutPool.Add([&](Record*) { events += "out "; });
    pool.Event_ReturnPool.Add([&](Record*) { events += "back "; });
    Record* first = pool.GetInstance();
    Record* second = pool.GetInstance();
    // The second record goes back first and has thus been idle longer, so it is the first to come
    // out again. The pool works as a queue, not as a stack.
    pool.RecycleInstance(second);
    pool.RecycleInstance(first);
    EXPECT_EQ(pool.GetInstance(), second);
    EXPECT_EQ(pool.GetInstance(), first);
    // A new record raises the create event before the out event; a reused one raises the out event
    // alone.
    EXPECT_EQ(events, "new out new out back back out out ");
    pool.RecycleAllInstance();
    EXPECT_TRUE(pool.GetOutPoolList().empty());
    // The second was taken out before the first, and after the common return it is again at the
    // head of the queue.
    EXPECT_EQ(pool.GetInstance(), second);
}

TEST_F(ObjectPoolTest, ASecondReturnIsReportedAndNotQueued) {
    GenericPool<int> pool;
    int* record = pool.GetInstance();
    pool.RecycleInstance(record);
    // If this return were queued too, the two calls below would give the same record to two users.
    pool.RecycleInstance(record);
    EXPECT_EQ(CountLogged("二次回收"), 1);
    EXPECT_EQ(pool.GetInstance(), record);
    EXPECT_NE(pool.GetInstance(), record);
}

TEST_F(ObjectPoolTest, ObjectsHangUnderTheirNodeAndComeOutActive) {
    SceneObject* blueprint = Scene::Create("Coin");
    // The blueprint is switched off, yet its copies must come out active.
    blueprint->SetActive(false);
    SceneObject* root = Scene::Create("Root");
    root->transform.SetLocalScale({2, 2, 2});
    SceneObjectPool pool(blueprint, root);
    SceneObject* coin = pool.GetInstance();
    EXPECT_EQ(coin->Name(), "Coin");
    // Between the root and the coin hangs a node that bears the blueprint's name.
    EXPECT_EQ(coin->Parent()->Name(), "Coin");
    EXPECT_EQ(coin->Parent()->Parent(), root);
    EXPECT_TRUE(coin->IsActive());
    // A user may rescale an object and move it elsewhere. The scale of 5 must not show at the next
    // use, which gets 1 again.
    coin->transform.SetLocalScale({5, 5, 5});
    coin->SetParent(nullptr);
    pool.RecycleInstance(coin);
    EXPECT_FALSE(coin->IsActiveSelf());
    // With false the object stays switched off, so the caller can prepare it before it is seen.
    EXPECT_EQ(pool.GetInstance(false), coin);
    EXPECT_FALSE(coin->IsActiveSelf());
    EXPECT_EQ(coin->transform.LocalScale(), (Engine::Vector3{1, 1, 1}));
}

TEST_F(ObjectPoolTest, ForgetsObjectsThatWereDestroyed) {
    SceneObject* blueprint = Scene::Create("Effect");
    ScriptletPool<PooledEffect> pool(blueprint->Add<PooledEffect>());
    // A Ref is kept because the object is destroyed while the pool still has it in its queue.
    Engine::Ref<PooledEffect> first = pool.GetInstance();
    pool.RecycleInstance(first.Get());
    Scene::DestroyNow(&first->Owner());
    // The queue's one entry is dead by now. The pool has to pass over it and make a new object
    // from the blueprint.
    auto* second = pool.GetInstance();
    ASSERT_NE(second, nullptr);
    EXPECT_TRUE(second->IsActive());
}
