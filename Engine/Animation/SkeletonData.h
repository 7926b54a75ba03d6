#pragma once

#include "Engine/Animation/Curve.h"
#include "Engine/Assets/Assets.h"
#include "Engine/Drawing/Sprite.h"

#include <memory>

namespace Engine {

// A figure of several parts and its animations: Content/Skeletons/<name>.json. Lengths are pixels, y points up; a part
// turns around its joint and hangs at its parent's.
class SkeletonData : public Asset {
public:
    struct Part {
        std::string name;
        int parent = -1;  // comes before its children; -1: the figure itself
        Ref<Sprite> sprite;
        Vector2 position;  // of the joint, from the parent's
        Vector2 pivot;     // where in the sprite the joint lies, 0 to 1
    };

    // How far a part is from where it rests.
    struct Pose {
        float x = 0, y = 0, angle = 0, scaleX = 1, scaleY = 1, alpha = 1;
    };

    struct Channel {
        size_t part = 0;
        float Pose::*property = nullptr;
        Curve curve;
    };

    struct NamedEvent {
        float time = 0;
        std::string name;
    };

    struct Animation {
        std::string name;
        float duration = 0;
        bool loop = false;  // how it is meant to be played
        std::vector<NamedEvent> events;
        std::vector<Channel> channels;
    };

    const std::vector<Part>& Parts() const { return parts; }
    // Parts by number, back to front.
    const std::vector<size_t>& DrawOrder() const { return drawOrder; }
    // In the order of the file.
    const std::vector<Animation>& Animations() const { return animations; }
    // None when there is no such.
    const Animation* Find(std::string_view animation) const;
    // In seconds; 0 when there is no such animation.
    float Duration(std::string_view animation) const;

    // From a text, for tests and tools; none after a content error.
    static std::unique_ptr<SkeletonData> Parse(std::string_view json, std::string_view file);

private:
    friend class SkeletonReader;
    std::vector<Part> parts;
    std::vector<size_t> drawOrder;
    std::vector<Animation> animations;
};

}
