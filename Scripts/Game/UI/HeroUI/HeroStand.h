#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Run/Fiber.h"
#include "Engine/Scene/Component.h"

#include <functional>
#include <string>

namespace Engine {
class Button;
class Image;
class Label;
class SkeletonView;
}
namespace gameNetworkData {
class HeroData;
}

namespace Game {

// A seat of the line-up: the hero who sits there and now and then says a line, the way to choose one, or a lock.
class HeroStand : public Engine::Component {
public:
    using HeroData = gameNetworkData::HeroData;

    int seat = 0;                                             // from 1
    Engine::Ref<Engine::SkeletonView> heroSkeletonAnimation;  // the hero's figure
    Engine::Ref<Engine::SkeletonView> DeliverAnimation;       // the teleport's light around it

    // With a hero who isn't shown yet the figure drops in, then the callback runs; without a hero it runs at once.
    void SetHeroStandDataForMain(const HeroData* hero, int battleType, std::function<void()> callback = {});
    // Whoever is still dropping in stands on the seat.
    void Settle() { dropping.Complete(); }
    // Binds the hero, but lets the next SetHeroStandDataForMain show the figure.
    void SetHeroStandData(const HeroData* hero, int battleType);
    // Opens or locks the seat.
    void SetInteractable(bool isOpen);
    bool IsBattle() const { return templateId != 0; }

    void OnCreated() override;
    void OnStep() override;
    void OnDisabled() override;

private:
    void Bind(const HeroData* hero, int battleType);
    void ShowWayIn();
    void DropIn(const std::string& figure, std::function<void()> callback);
    void OnSelfBtnClick();
    void SayWhatOpensIt() const;
    bool IsSeated() const;
    void ResetShowTalkText();
    Engine::Fiber ShowText(std::string talk);

    Engine::Ref<Engine::Button> selfBtn, popBtn;
    Engine::Ref<Engine::Image> lockImg;
    Engine::Maybe<Engine::SceneObject> selectHeroPopGo;
    Engine::Maybe<Engine::SceneObject> talkText;  // the speech bubble
    Engine::Maybe<Engine::Label> words;
    float delay = .1f;  // seconds for each letter of a line
    BOOST_DESCRIBE_CLASS(HeroStand, (Engine::Component), (seat, heroSkeletonAnimation, DeliverAnimation), (),
                         (selfBtn, popBtn, lockImg, selectHeroPopGo, talkText, words, delay))

    int templateId = 0;  // of the hero; 0: none
    int curBattleType = 1;
    Engine::Tween dropping;
    bool isOpen = true;
    static inline Engine::Ref<HeroStand> speaker;  // one at a time: neighbours' bubbles would cover each other
    float talkTimes = 0, cdTimes = 0;              // seconds since the last line, and until the next; 0: not drawn yet
    uint64_t talking = 0;
};

}
