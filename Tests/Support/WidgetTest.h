#pragma once

#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Input/Input.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Support/EngineTest.h"

// A screen of 750 x 1624 with an empty canvas, and a finger that touches what the test shows on it.
class WidgetTest : public EngineTest {
public:
    WidgetTest() {
        Engine::Scene::Create("camera")->Add<Engine::Camera>();
        canvas = Engine::Scene::Create("canvas");
        canvas->Add<Engine::Canvas>();
    }

    // An object of the canvas, from the text of a template.
    Engine::SceneObject* Show(std::string_view json) {
        auto content = Engine::Template::Parse(json, "test");
        Engine::SceneObject* shown = Engine::Scene::Instantiate(content->Root(), canvas);
        RunFrame();
        return shown;
    }

    static Engine::Vector2 PlaceOf(const Engine::SceneObject* object) {
        return Engine::Camera::For(*object)->WorldToScreen(object->transform.WorldRect().Center());
    }
    void Touch(Engine::TouchPhase phase, Engine::Vector2 place, int finger = 0) {
        Engine::Input::Touch(finger, phase, place);
        RunFrame();
    }
    void Press(Engine::Vector2 place) { Touch(Engine::TouchPhase::Began, place); }
    void Move(Engine::Vector2 place) { Touch(Engine::TouchPhase::Moved, place); }
    void Release(Engine::Vector2 place) { Touch(Engine::TouchPhase::Ended, place); }
    void Tap(Engine::Vector2 place) { Press(place), Release(place); }
    void Tap(const Engine::SceneObject* object) { Tap(PlaceOf(object)); }
    // A frame for each step; the finger stays down.
    void Drag(Engine::Vector2 from, Engine::Vector2 by, int steps = 10) {
        Press(from);
        for (int i = 1; i <= steps; i++) Move(from + by * (static_cast<float>(i) / static_cast<float>(steps)));
    }

    Engine::SceneObject* canvas;
};
