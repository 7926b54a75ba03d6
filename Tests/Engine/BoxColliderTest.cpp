/*
 * Checks that boxes answer a point or a ray with the collider that is hit, or with null. Two 4 x 2
 * boxes stand on the x axis, and the near one keeps its quarter turn for the rays.
 */
#include "Engine/Contacts/BoxCollider.h"

#include "Engine/Scene/Scene.h"
#include "Support/EngineTest.h"

using namespace Engine;

using BoxColliderTest = EngineTest;

TEST_F(BoxColliderTest, AnswerPointsAndRays) {
    auto add = [](const char* name, Vector2 place, int layer) {
        SceneObject* object = Scene::Create(name);
        object->transform.SetPosition(place);
        object->SetLayer(layer);
        object->Add<BoxCollider>()->SetSize({4, 2});
        return object->Get<BoxCollider>();
    };
    BoxCollider *near = add("near", {10, 0}, 0), *far = add("far", {20, 0}, 2);
    EXPECT_EQ(BoxCollider::At({11.9f, .9f}), near);
    EXPECT_EQ(BoxCollider::At({11, 1.5f}), nullptr);
    // Upright it spans y -1 to 1, turned -2 to 2, so y 1.5 now hits.
    near->GetTransform().SetAngle(90);
    EXPECT_EQ(BoxCollider::At({10.5f, 1.5f}), near);
    near->SetOffset({5, 0});
    EXPECT_EQ(BoxCollider::At({10, 6}), near) << "the offset turns with the object";
    near->SetOffset({});

    EXPECT_EQ(BoxCollider::Along({0, 0}, {3, 0}, 1000), near);
    EXPECT_EQ(BoxCollider::Along({0, 0}, {3, 0}, 1000, 1 << 2), far);
    // The turned box begins at x 9, past 8; a length counted in steps of 3 would reach it.
    EXPECT_EQ(BoxCollider::Along({0, 0}, {3, 0}, 8), nullptr);
    EXPECT_EQ(BoxCollider::Along({10, 0}, {}, 1000), near) << "without a direction it asks for the point";
    near->Owner().SetActive(false);
    EXPECT_EQ(BoxCollider::Along({0, 0}, {1, 0}, 1000), far);
}
