#pragma once

#include <map>
#include <string>

namespace Engine {
class SkeletonData;
}

namespace OrbFramework {

// How long a figure's animations last, and when each of their events comes first. In seconds.
struct SkeletalAnimationTime {
    struct AnimationTime {
        float time = 0;
        std::map<std::string, float, std::less<>> eventTimeDic;
    };
    std::string skeletonName;
    std::map<std::string, AnimationTime, std::less<>> timeDic;

    // Made once and kept. Figures whose names begin with the same number share it: "1001_hero" and "1001_hero_b". None,
    // with an error line, without a figure.
    static const SkeletalAnimationTime* Of(const Engine::SkeletonData* figure);
};

}
