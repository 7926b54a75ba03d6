#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Component.h"
#include "Scripts/Game/Adventure/GridItemGameData.h"

#include <string>
#include <string_view>

namespace Engine {
class Image;
class Label;
}

namespace Game {

// A land piece or a block of the board: what it is, what happens to it, and its pictures. They come from the pools of
// EntityPoolMgr. Times are seconds of the board's clock (Timer).
class GridItem : public Engine::Component {
public:
    GridItemGameData Data;

    // ---- its way ----
    int x_move = 0, y_move = 0;  // pixels from its cell
    Point droppingFrom;
    double DropingStartTime = 0;
    double m_dropDownStartTime = 0;       // of its last landing; 0 a second later
    int64_t m_resortEffectStartTime = 0;  // milliseconds of the reshuffle; 0: none due
    bool IsDroping() const { return Data.CurState == BlockState::Moving || Data.CurState == BlockState::MovingEnd; }
    bool IsDropDownAble() const { return SelectAble() || Data.CurState == BlockState::MovingEnd; }
    bool SelectAble() const { return Data.CurState == BlockState::Normal; }
    void StartDroping(Point from);

    // ---- its end ----
    static constexpr float EATBLOCK_TIME = .2f;
    double m_eatStartTime = 0;
    float EatDuration = 0;  // from then to its removal; 0: EATBLOCK_TIME
    static constexpr std::string_view EatEffect = "EatEffect";
    std::string EatEffectName{EatEffect};  // the particles that play then
    bool EatEffectPlayed = false;
    bool EatProgressAdded = false;  // its cell's floor has taken note
    bool IsEating() const { return Data.CurState == BlockState::Eating; }
    // Eaten after this delay. A second time only brings the first forward.
    void Eat(float delay);

    // ---- its looks ----
    void Initializer();
    // By its kind; the cage of a cell locks it.
    void RefreshBlockSprite(int flag);
    void ShowSprite(std::string_view name);
    // As good as new, for the next use.
    void Reset();
    void ShowVanishing(float seconds);
    void ShowAppearing();
    // Swollen and shining under the finger.
    void ShowTouched(bool isTouched);
    // A glow that comes and goes.
    void StartAddColorPingPhong();
    void EndAddColorPingPong();
    // A block is not drawn where it would hang out of the board.
    void ShowPicture(bool isShown);
    // Draws it behind its neighbours.
    void DownStraight();
    void Place(Engine::Vector2 position);
    void SetGridText();

private:
    std::string PoolKey;                      // the child with the picture, and the picture's name
    Engine::Ref<Engine::Label> gridTextShow;  // names the cell, where a template has such a label
    BOOST_DESCRIBE_CLASS(GridItem, (Engine::Component), (), (), (PoolKey, gridTextShow))

    Engine::Ref<Engine::SceneObject> m_blockTransform;
    Engine::Ref<Engine::Image> m_blockSprite, m_addColorSprite;
    Engine::Tween m_tweenScale, m_addColorTweenAlpha;
};

}
