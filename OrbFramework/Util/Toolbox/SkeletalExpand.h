/*
 * Scans a skeleton's animations or parts from first to last and gathers pointers to those whose
 * name begins with a given text.
 */
#pragma once

#include "Engine/Animation/SkeletonData.h"

#include <string_view>
#include <vector>

namespace OrbFramework {

// Parts and animations of a figure by the start of their names.
class SkeletalExpand {
public:
    static std::vector<const Engine::SkeletonData::Animation*>
    FindAnimationsStartWithName(const Engine::SkeletonData& data, std::string_view animationName) {
        // Found ones keep the order of `data`. The test minds the case, and an empty name matches
        // every animation.
        std::vector<const Engine::SkeletonData::Animation*> found;
        for (const auto& animation : data.Animations())
            if (animation.name.starts_with(animationName)) found.push_back(&animation);
        return found;
    }
    // Without the one of the excluded name.
    static std::vector<const Engine::SkeletonData::Part*>
    FindBonesStartWithName(const Engine::SkeletonData& data, std::string_view boneName, std::string_view excludeName) {
        std::vector<const Engine::SkeletonData::Part*> found;
        // The excluded name must match as a whole: with "arm" for both, "arm" is dropped and
        // "arm_l" stays.
        for (const auto& part : data.Parts())
            if (part.name.starts_with(boneName) && part.name != excludeName) found.push_back(&part);
        return found;
    }
};

}
