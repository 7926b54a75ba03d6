// A fixed step of a full battlefield: 100 bullets and a large range among 110 units, all of them moved.
#include "Engine/Contacts/Body.h"
#include "Engine/Contacts/BoxCollider.h"
#include "Engine/Contacts/CircleCollider.h"
#include "Engine/Contacts/Contacts.h"
#include "Engine/Run/Random.h"
#include "Engine/Scene/Scene.h"

#include <benchmark/benchmark.h>

using namespace Engine;

namespace {

// Plain pointers to components that the scene owns; they hold until StepContacts destroys the
// root. `way` is the distance covered in one step.
struct Mover {
    Collider* collider;
    Body* body;
    Vector2 way;
};

Mover AddMover(SceneObject& root, bool isTrigger, float radius, Vector2 way) {
    SceneObject* object = Scene::Create("mover", &root);
    // Scattered over the same field that `wrap` keeps them in: 11 wide and 20 high.
    object->transform.SetPosition({Random::Range(-5.5f, 5.5f), Random::Range(5.f, 25.f)});
    // Four empty children each, so that moving an object also concerns the transforms below it.
    for (int i = 0; i < 4; i++) Scene::Create("part", object);
    auto* collider = object->Add<CircleCollider>();
    collider->SetRadius(radius);
    collider->SetTrigger(isTrigger);
    return {collider, object->Add<Body>(), way};
}

void StepContacts(benchmark::State& state) {
    Random::Seed(1);
    SceneObject* root = Scene::Create("root");
    auto* range = Scene::Create("range", root)->Add<BoxCollider>();
    range->SetTrigger(true);
    range->SetOffset({0, 10});
    range->SetSize({20, 20});
    std::vector<Mover> units, bullets;
    // The first ten have a zero way and stand still; the other hundred walk down by .036 a step.
    for (int i = 0; i < 110; i++) units.push_back(AddMover(*root, false, .5f, {0, i < 10 ? 0 : -.036f}));
    int64_t entries = 0;
    for (int i = 0; i < 100; i++) {
        // Normalized and then scaled, so each bullet covers .28 a step whatever its direction.
        bullets.push_back(AddMover(*root, true, .3f, Random::InsideUnitCircle().Normalized() * .28f));
        bullets.back().collider->Event_Enter.Add([&](Collider&) { entries++; });
    }
    // Whoever leaves on one side comes back on the other, which keeps the density constant however
    // many iterations run. For example, y = 4.98 becomes 24.98, and x = 5.6 becomes -5.4.
    auto wrap = [](Vector2 p) {
        return Vector2{p.x < -5.5f  ? p.x + 11
                       : p.x > 5.5f ? p.x - 11
                                    : p.x,
                       p.y < 5    ? p.y + 20
                       : p.y > 25 ? p.y - 20
                                  : p.y};
    };
    for (auto _ : state) {
        // Units are moved through their body, bullets by setting the transform directly, so both
        // ways of moving are part of the step.
        for (Mover& unit : units)
            if (unit.way != Vector2{})
                unit.body->MoveTo(wrap(Vector2(unit.collider->GetTransform().Position()) + unit.way));
        for (Mover& bullet : bullets) {
            Transform& transform = bullet.collider->GetTransform();
            transform.SetPosition(wrap(Vector2(transform.Position()) + bullet.way));
        }
        // With argument 0 only the moving is measured; the difference to argument 1 is what the
        // contacts cost.
        if (state.range(0)) Contacts::Run();
    }
    // Shown as an average per iteration. With argument 1, a value of zero would mean that the
    // bullets meet nobody and the measurement says little.
    state.counters["entries"] = benchmark::Counter(static_cast<double>(entries), benchmark::Counter::kAvgIterations);
    Scene::DestroyNow(root);
}

}

BENCHMARK(StepContacts)->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);
