/*
 * Reads animation lengths and event times from a skeleton once per key and keeps them in a static
 * map. Nothing is erased from it, so the pointers that Of returns stay valid as more entries come.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/SkeletalAnimationTime.h"

#include "Engine/Animation/SkeletonData.h"
#include "OrbFramework/Util/Debug.h"

namespace OrbFramework {

static std::string KeyOf(const std::string& name) {
    size_t end = name.find('_');
    // "1001_hero" gives "1001", while "hero_1" and "_hero" keep the whole name.
    bool isNumber = end != name.npos && end > 0 && name.find_first_not_of("0123456789") == end;
    return isNumber ? name.substr(0, end) : name;
}

static SkeletalAnimationTime Measure(const std::string& key, const Engine::SkeletonData& figure) {
    SkeletalAnimationTime times{key, {}};
    for (const auto& animation : figure.Animations()) {
        auto& time = times.timeDic[animation.name];
        time.time = animation.duration;
        // emplace doesn't overwrite, so a repeated event name keeps the time listed first.
        for (const auto& event : animation.events) time.eventTimeDic.emplace(event.name, event.time);
    }
    return times;
}

const SkeletalAnimationTime* SkeletalAnimationTime::Of(const Engine::SkeletonData* figure) {
    static std::map<std::string, SkeletalAnimationTime> known;
    if (!figure) {
        Debug::LogError("传入skeletonDataAsset为Null");
        return nullptr;
    }
    std::string key = KeyOf(figure->Name());
    auto found = known.find(key);
    return found != known.end() ? &found->second : &known.emplace(key, Measure(key, *figure)).first->second;
}

}
