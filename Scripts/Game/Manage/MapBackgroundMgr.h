#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Core/Ref.h"
#include "Engine/Scene/Component.h"

#include <string_view>

namespace Engine {
class Camera;
class SceneObject;
class SpriteRenderer;
}

namespace Game {

// The picture behind the battle, and the ground before it. In the main scene; home covers all, so there is none.
class MapBackgroundMgr : public Engine::Component {
public:
    static inline Engine::Ref<MapBackgroundMgr> Instance;
    static constexpr std::string_view Model_Main = "Main", Model_Chapter = "Chapter", Model_Tower = "Tower";

    // That of the chapter being fought depends on its row; without one the picture stays.
    void ChangeBackgroundSprite(std::string_view model);
    // In the place of that of the chapter being fought.
    void ShowStreet(int chapter);
    // The chapter's pictures, for when this camera shows them.
    void DrawAhead(const Engine::Camera& camera) const;

    // Where the far town, and the upper edge of the wall, are in the world.
    Engine::Rect Town() const;
    float WallTop() const;

    void OnCreated() override { Instance = this; }

private:
    void UpdateBackground(std::string_view spriteName);

    Engine::Ref<Engine::SpriteRenderer> backgroundSprite, chapterField;
    Engine::Ref<Engine::SceneObject> towerField, wallTop;
    BOOST_DESCRIBE_CLASS(MapBackgroundMgr, (Engine::Component), (), (),
                         (backgroundSprite, chapterField, towerField, wallTop))
};

}
