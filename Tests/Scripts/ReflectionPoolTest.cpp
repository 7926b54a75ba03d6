/*
 * Checks that a pool builds its class from a base name and an enumerator, hands recycled objects
 * out again after initializing them, and rejects a name that has no class.
 */
#include "Scripts/Game/NewBattle/ReflectionPool.h"

#include "Scripts/Game/NewBattle/PoolItem.h"
#include "Support/EngineTest.h"

using namespace Game;

namespace {

enum class Kind { None, Burning };
// Gives the pool the enumerator's text, so that Burning leads to Effect_Burning.
BOOST_DESCRIBE_ENUM(Kind, None, Burning)

struct Effect : PoolItem<Effect> {
    explicit Effect(const PoolArguments& arguments) : PoolItem(arguments) {}
    // Runs on every hand-out, new or reused, which the counter makes visible.
    Effect* Initialize(const PoolArguments&) override {
        uses++;
        return this;
    }
    int uses = 0;
};
struct Effect_Burning : Effect {
    using Effect::Effect;
};
REGISTER_POOLED(Effect, Effect_Burning)

}

class ReflectionPoolTest : public EngineTest {};

TEST_F(ReflectionPoolTest, MakesTheNamedClassAndStartsReusedObjectsAfresh) {
    ReflectionPool<Effect> pool(Kind::Burning, "Effect");
    Effect* first = pool.GetInstance({});
    EXPECT_NE(dynamic_cast<Effect_Burning*>(first), nullptr);
    pool.RecycleInstance(first);
    // The second return is logged and dropped. If it were stored, two later callers would receive
    // the same object.
    pool.RecycleInstance(first);
    EXPECT_EQ(CountLogged("二次回收"), 1);
    EXPECT_EQ(pool.Count(), 1u);
    EXPECT_EQ(pool.GetInstance({}), first);
    EXPECT_EQ(first->uses, 2);
    EXPECT_NE(pool.GetInstance({}), first);
    EXPECT_EQ(pool.OutCount(), 2u);
}

TEST_F(ReflectionPoolTest, RefusesAnUnknownClass) {
    try {
        // The value 7 has no enumerator name, so the number ends up in the class name. The
        // constructor itself throws, before an instance is requested.
        ReflectionPool<Effect> pool(static_cast<Kind>(7), "Effect");
        FAIL();
    } catch (const std::logic_error& error) {
        EXPECT_STREQ(error.what(), "不存在 Effect_7");
    }
}
