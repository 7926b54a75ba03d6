#pragma once

#include "Engine/Core/Ref.h"
#include "OrbFramework/Module/SoundMgr/PlayingSound.h"

#include <string>
#include <vector>

namespace Engine {
class Image;
class Label;
class SceneObject;
class SkeletonView;
class Sprite;
}
namespace gameNetworkData {
class HeroData;
}
namespace OrbFramework {
struct HeroTableData;
}

namespace Game {

// What all hero screens show alike.
class HeroLooks {
public:
    using HeroRow = OrbFramework::HeroTableData;

    static Engine::Sprite* SectIcon(int sect);
    static Engine::Sprite* Picture(const HeroRow& hero);
    static Engine::Sprite* Background(const HeroRow& hero);  // in the colour of its class
    static void ShowQuality(const HeroRow& hero, Engine::Image& frame, Engine::Ref<Engine::Label> name);
    // The hero large and at rest; one without a figure as a picture.
    static void ShowFigure(const HeroRow& hero, Engine::SkeletonView& figure, Engine::Image& picture);
    // The hero says something, instead of what `voice` still says.
    static void Speak(const HeroRow& hero, OrbFramework::PlayingSound& voice);

    // "12/30": red as long as it isn't enough.
    static std::string AmountOf(int64_t held, int64_t needed);
    // How far a hero's pieces reach towards its next level.
    struct Pieces {
        std::string text;
        float share;
        bool isEnough;    // also on the highest level
        bool isMaxLevel;  // pieces can't raise it any more
    };
    static Pieces PiecesOf(const gameNetworkData::HeroData& hero);

    // "Team: 3/4"
    static std::string SeatCount();
    // A lock as long as the skill has no star.
    static Engine::Sprite* SkillIcon(int skill, int stars);
    static void ShowStars(const std::vector<Engine::Ref<Engine::Image>>& stars, int count);
    // Shows an effect for that long.
    static void Flash(Engine::SceneObject& effect, float seconds);
};

}
