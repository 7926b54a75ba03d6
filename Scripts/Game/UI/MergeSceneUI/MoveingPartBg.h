#pragma once

#include "Engine/Scene/Component.h"

#include <string>
#include <vector>

namespace Engine {
class CanvasGroup;
class Image;
}

namespace Game {

// The picture behind the home scene: the town of the player's chapter, and the wall. A battle shows the same two,
// further apart. So the way there is one picture: the town rises, the wall sinks, and between them the street opens.
class MoveingPartBg : public Engine::Component {
public:
    // The town of the player's own chapter. Both tell whether it is another one: only then its pictures are loaded.
    bool ChangeBgImage();
    bool ShowTown(int ofChapter);

    bool HangsOnWall(const Engine::SceneObject& part) const;
    // Soon the street before this town will be seen; its pictures take longer to draw than a frame may.
    void PrepareStreet() const;
    // Home's town fades into that of the street, which is seen at the same place.
    void ShowStreetsTown();
    // Returns by how much the wall sinks, with what hangs on it.
    float OpenStreet(float seconds);
    // When the wall stands, home's own town comes back.
    void CloseStreet(float seconds);

    void OnCreated() override;

private:
    Engine::Ref<Engine::Image> bgImage;
    std::vector<Engine::Ref<Engine::Image>> sideImage;  // where the town goes on, on wide screens
    Engine::Ref<Engine::CanvasGroup> town, townWall;
    Engine::Ref<Engine::SceneObject> sky;  // above the town
    BOOST_DESCRIBE_CLASS(MoveingPartBg, (Engine::Component), (), (), (bgImage, sideImage, town, townWall, sky))

    int chapter = 0;       // whose town it is
    float wallHeight = 0;  // at home
};

}
