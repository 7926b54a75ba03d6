#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <cstdint>
#include <string_view>
#include <vector>

namespace Engine {
class Animator;
class Button;
class Image;
class Label;
class SkeletonView;
}
namespace OrbFramework {
class TwSlider;
}
namespace gameNetworkData {
class LotteryHeroItemData;
}

namespace Game {

// A card of the recruitment screen: the hero of a slot, what a draw would bring, and how far the player's own copy is.
// While a draw runs, all cards but one lie in the dark.
class HeroRecruitmentItem : public Engine::Component {
public:
    // With the slot's score for a single draw.
    void SetHeroRecruitmentItemInfo(const gameNetworkData::LotteryHeroItemData& slot, int score);
    // After a change of the multiple: the numbers run to what they are now.
    void ShowMultiple();
    void SetMaskShow(bool masked);
    // The pieces of the last draw fly to the hero's bar, which fills up.
    void PlayGetAnimation();
    // Was drawn when the card was last filled.
    bool IsTook() const { return isTook; }
    // Lets the card fall onto the stage, or takes it away.
    void SetDropped(bool isDropped);

    void OnCreated() override;

private:
    void ShowBacks(int quality);
    void ShowNumbers(int shownMultiple);
    void ShowLight(bool isLit);
    void SetLevelShow(int level);
    void SetHasPiecesNum(int64_t pieces);
    void CountTo(Engine::Label& label, std::string_view format, int from, int to, Engine::Tween& running);

    Engine::Ref<Engine::Image> itemBack1, itemBack2, itemBack3, sliderFront, mask;
    Engine::Ref<Engine::SceneObject> heroCountGo, tickImg, newTip, multipleObj, purpleVfxUp, purpleVfxDown, orangeVfxUp,
        orangeVfxDown, piecesStartPoint, piecesEndPoint;
    Engine::Ref<Engine::Label> heroCountText, heroLevelText, heroSliderText, scoreText, nameText, multipleText;
    Engine::Ref<OrbFramework::TwSlider> heroSlider;
    Engine::Ref<Engine::SkeletonView> heroPainting;
    Engine::Ref<Engine::Button> thisBtn;
    Engine::Ref<Engine::Animator> animator;
    Engine::Color increaseColor, decreaseColor;
    BOOST_DESCRIBE_CLASS(HeroRecruitmentItem, (Engine::Component), (), (),
                         (itemBack1, itemBack2, itemBack3, sliderFront, mask, heroCountGo, tickImg, newTip, multipleObj,
                          purpleVfxUp, purpleVfxDown, orangeVfxUp, orangeVfxDown, piecesStartPoint, piecesEndPoint,
                          heroCountText, heroLevelText, heroSliderText, scoreText, nameText, multipleText, heroSlider,
                          heroPainting, thisBtn, animator, increaseColor, decreaseColor))

    int heroId = 0, quality = 0;
    int piecesCount = 0, scoreNow = 0;  // of a single draw
    int needPiecesNum = -1;             // for the hero's next level; -1 on the highest
    int heroRecruitmentRate = 1;        // the multiple that the numbers show
    bool isTook = false;
    Engine::Tween scoreTween, piecesTween, progressTween;
};

}
