/*
 * Runs particle systems made from JSON for known times and counts their living particles. Most
 * tests go through Make, which puts the given fields into a template and returns the system in the
 * scene; the counts then follow from rate, bursts and lifetime. Other tests cover the range of
 * values a field can give, the curve behind them, and the effects that come with the content,
 * which must be short and small.
 */
#include "Engine/Animation/ParticleSystem.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Support/EngineTest.h"

using namespace Engine;

class ParticleTest : public EngineTest {
public:
    ParticleSystem* Make(const std::string& fields, const std::string& children = "[]") {
        auto content = Template::Parse(
            R"({"name": "effect", "ParticleSystem": )" + fields + R"(, "children": )" + children + "}", "effect");
        return Scene::Instantiate(content->Root())->Get<ParticleSystem>();
    }
};

TEST_F(ParticleTest, EmitsForItsDurationAndEndsWithTheLastParticle) {
    // A sixteenth is exact in binary, so the times add up without rounding and no particle falls
    // into a neighbouring frame.
    constexpr float frame = 1 / 16.f;
    auto* effect = Make(R"({"duration": 1, "startDelay": 0.5, "lifetime": 0.25, "rate": 16,
                            "bursts": [{"time": 0, "count": 5}]})");
    Run(.5, frame);
    EXPECT_EQ(effect->ParticleCount(), 0);
    Run(.125, frame);
    // Two frames after the delay: the burst of 5, and one particle a frame from 16 a second.
    EXPECT_EQ(effect->ParticleCount(), 7);
    Run(.875, frame);
    // One second after the delay, only the particles of the last 0.25 s live: 16 * 0.25 = 4.
    // Nothing new comes, but the effect hasn't stopped while these are left.
    EXPECT_EQ(effect->ParticleCount(), 4) << "the burst is gone";
    EXPECT_FALSE(effect->HasStopped());
    Run(.25, frame);
    EXPECT_TRUE(effect->HasStopped());

    effect->Play();
    // Playing again repeats the delay too: 0.5 + 0.125 s leads to the same 7.
    Run(.625, frame);
    EXPECT_EQ(effect->ParticleCount(), 7) << "from the start again";
}

TEST_F(ParticleTest, NoFileFillsTheScreen) {
    for (const char* fields :
         {R"({"lifetime": 9, "rate": 1e30})", R"({"lifetime": 9, "bursts": [{"count": 2000000000}]})"}) {
        // With a lifetime of 9 no particle dies within the second, so only the limit can hold the
        // count at 1000. The rate is far beyond what an integer can hold, so it must be limited
        // before any conversion.
        auto* effect = Make(fields);
        Run(1);
        EXPECT_EQ(effect->ParticleCount(), 1000);
    }
}

TEST_F(ParticleTest, LoopsUntilItIsStopped) {
    // The lifetime is a little shorter than the round, so the burst of one round is gone before
    // the next. The count stays at 3 and doesn't pile up to 6.
    auto* effect = Make(R"({"duration": 0.5, "loop": true, "lifetime": 0.45, "bursts": [{"time": 0, "count": 3}]})");
    for (int i = 0; i < 4; i++) {
        Run(.3, .1f);
        EXPECT_EQ(effect->ParticleCount(), 3);
        Run(.2, .1f);
    }
    effect->Stop();
    // Stopping ends the emission only; the last particles may live for another 0.45 s.
    Run(.5, .1f);
    EXPECT_TRUE(effect->HasStopped());
}

TEST_F(ParticleTest, SystemsBelowBelongToIt) {
    auto* effect =
        Make(R"({"playOnEnable": false, "lifetime": 0.1, "duration": 0.1})",
             R"([{"name": "late", "ParticleSystem": {"playOnEnable": false, "lifetime": [2, 3], "duration": 0.1,
                                                                 "bursts": [{"count": 1}]}},
                            {"name": "off", "active": false, "ParticleSystem": {}}])");
    EXPECT_TRUE(effect->HasStopped());
    effect->Play();
    Run(1, .1f);
    // The upper system is long done after a second, but the particle of "late" lives for at least
    // two and keeps the whole effect going. The inactive "off" isn't waited for.
    EXPECT_FALSE(effect->HasStopped());
    effect->Owner().SetActive(false);
    EXPECT_TRUE(effect->HasStopped()) << "switched off";
}

TEST_F(ParticleTest, ValuesAreConstantsRangesOrCurves) {
    struct Case {
        const char* lifetime;
        float low, high, largest;
    };
    // The bounds hold for a pick at the start, the largest value for the whole course: a curve
    // from 0.5 to 2 gives 0.5 at first but 2 at most. Without "low" there is no spread. For a
    // curve the largest value doesn't go below 0, while a constant of -1 stays -1.
    for (auto [lifetime, low, high, largest] :
         {Case{"3", 3, 3, 3}, Case{"-1", -1, -1, -1}, Case{"[1, 2]", 1, 2, 2},
          Case{R"({"high": [[0, 0.5], [1, 2]]})", .5f, .5f, 2}, Case{R"({"high": [[0, -3], [1, -1]]})", -3, -3, 0},
          Case{R"({"low": [[0, 1]], "high": [[0, 2], [1, 5]]})", 1, 2, 5}}) {
        const Spread& spread = Make(R"({"lifetime": )" + std::string(lifetime) + "}")->Lifetime();
        EXPECT_EQ(spread.Largest(), largest) << lifetime;
        // Picks are random within the range, hence several tries.
        for (int i = 0; i < 20; i++) {
            float picked = spread.Pick(0);
            EXPECT_GE(picked, low) << lifetime;
            EXPECT_LE(picked, high) << lifetime;
        }
    }
}

TEST(CurveTest, IsSmoothAndStaysBetweenItsKeys) {
    // The steep rise to 10 followed by a flat one to 11 is where a smooth curve easily swings
    // above its key and comes back; the loop would see that as a fall. Outside the keys the first
    // and last values hold.
    Curve curve{{0, 0}, {1, 10}, {2, 11}, {3, 5}};
    EXPECT_EQ(curve(-1), 0);
    EXPECT_EQ(curve(1), 10);
    EXPECT_EQ(curve(9), 5);
    float before = 0;
    for (float t = 0; t < 2; t += .01f) {
        EXPECT_GE(curve(t), before);
        EXPECT_LT(curve(t) - before, .3f) << "no jump at " << t;
        before = curve(t);
    }
}

// Every effect of the content ends by itself, or soon after a state that it shows; and it is small enough for a phone.
TEST_F(ParticleTest, EffectsOfTheContentAreShort) {
    auto names = Assets::List("Effects");
    EXPECT_FALSE(names.empty());
    for (const std::string& name : names) {
        const auto* content = Assets::Load<Template>("Effects/" + name);
        ASSERT_TRUE(content) << name;
        auto* effect = Scene::Instantiate(content->Root())->Get<ParticleSystem>();
        ASSERT_TRUE(effect) << name;
        int most = 0;
        // At least two frames are run whatever HasStopped says; after that the loop ends with the
        // effect, or after 120 frames at the latest.
        for (int frame = 0; frame < 120 && (frame < 2 || !effect->HasStopped()); frame++) {
            // A looping effect never ends by itself, so it is stopped after 30 frames, as the
            // state that shows it would do.
            if (frame == 30 && effect->IsLooping()) effect->Stop();
            RunFrame();
            int count = 0;
            // The particles of all systems below count together, since they are on the screen
            // together.
            for (auto* system : effect->Owner().GetAllInChildren<ParticleSystem>()) count += system->ParticleCount();
            most = std::max(most, count);
        }
        EXPECT_TRUE(effect->HasStopped()) << name;
        EXPECT_GT(most, 0) << name;
        EXPECT_LT(most, 40) << name;
        Scene::DestroyNow(&effect->Owner());
    }
}
