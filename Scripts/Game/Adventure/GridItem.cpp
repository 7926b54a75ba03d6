/*
 * Keeps the state, timing and pictures of one pooled board item. StartDroping and Eat only record
 * a state and a start time; nothing here moves or removes the item when that time comes.
 * Initializer has to run before the looks are used, since it finds the picture they work on, and
 * Reset clears the traces of the last use.
 */
#include "Scripts/Game/Adventure/GridItem.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TimerMgr/Timer.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <algorithm>

using namespace Engine;
using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(GridItem)

// What is eaten in the same frame is heard as one: many alike at once are only loud.
static void PlayEatSound() {
    // The exchange stores this frame and returns the one before: the first call in frame 50 sees
    // an older number and plays, the second sees 50 and stays silent.
    static int64_t lastFrame = -1;
    if (std::exchange(lastFrame, Time::FrameCount()) != Time::FrameCount())
        SoundMgr::Instance().Play(SDEnum::sfx_ui_eliminate);
}

// ---- what happens to it ----

void GridItem::StartDroping(Point from) {
    Data.CurState = BlockState::Moving;
    droppingFrom = from;
    DropingStartTime = Timer::s_currentTime;
}

void GridItem::Eat(float delay) {
    double start = Timer::s_currentTime + delay;
    if (IsEating()) {
        // Due at 10.5, a second call for 10.1 moves it to 10.1, while one for 11 changes nothing.
        // It is not counted or heard again.
        m_eatStartTime = std::min(m_eatStartTime, start);
        return;
    }
    Data.CurState = BlockState::Eating;
    m_eatStartTime = start;
    EatEffectPlayed = false;
    GridMapMgr::CountEaten();
    PlayEatSound();
}

// ---- its looks ----

void GridItem::Initializer() {
    GetTransform().SetLocalScale({1, 1, 1});
    // Searched for only until found; a reused item keeps its references.
    if (!m_blockTransform) {
        m_blockTransform = Owner().Find(PoolKey);
        if (!m_blockTransform) return;
        m_blockSprite = m_blockTransform->Get<Image>();
        if (SceneObject* addColor = m_blockTransform->Find("AddColor")) m_addColorSprite = addColor->Get<Image>();
    }
    m_blockTransform->transform.SetLocalScale({1, 1, 1});
    m_blockTransform->transform.SetLocalPosition({});
}

static std::string_view SpriteNameOf(TSpecialBlock special, std::string_view plain) {
    switch (special) {
    case TSpecialBlock::ESpecial_EatLineDir0: return "Line1_3";
    case TSpecialBlock::ESpecial_EatLineDir1: return "Line1_1";
    case TSpecialBlock::ESpecial_Bomb: return "Bomb1";
    case TSpecialBlock::ESpecial_EatAColor: return "Rainbow";
    // NormalPlus6 and EatLineDir2 come here too and keep the plain picture.
    default: return plain;
    }
}

void GridItem::RefreshBlockSprite(int flag) {
    if (!m_blockSprite) return;
    // Without the cage bit the state stays as it is, so this never unlocks a block.
    if (flag & GridFlag::Cage) Data.CurState = BlockState::Locked;
    ShowSprite(SpriteNameOf(Data.special, PoolKey));
}

void GridItem::ShowSprite(std::string_view name) {
    m_blockSprite->SetSprite(SpriteAtlasMgr::LoadSprite(name, SpriteAtlasMgr::PuzzleItem));
    // The overlay takes the same sprite, so the glow has the block's shape.
    if (m_addColorSprite) m_addColorSprite->SetSprite(m_blockSprite->GetSprite());
}

void GridItem::Reset() {
    // Stopped first, or a running tween would overwrite the scale set below.
    m_tweenScale.Kill();
    EndAddColorPingPong();
    // Read before the kind is cleared, as it decides whether the plain picture must be restored at
    // the end.
    bool wasSpecial = Data.IsSpecial();
    Data.special = TSpecialBlock::ESpecial_Normal;
    Data.CurState = BlockState::Normal;
    x_move = y_move = 0;
    m_eatStartTime = m_dropDownStartTime = 0;
    m_resortEffectStartTime = 0;
    EatDuration = 0;
    EatEffectName = EatEffect;
    EatProgressAdded = false;
    if (!m_blockSprite) return;
    m_blockTransform->transform.SetLocalScale({1, 1, 1});
    m_blockSprite->SetColor({});
    if (wasSpecial) RefreshBlockSprite(0);
}

// Swells a little and is gone.
void GridItem::ShowVanishing(float seconds) {
    constexpr float shrinking = GridItem::EATBLOCK_TIME;
    if (!m_blockTransform) return;
    // The shrinking ends when the given time does: .5 seconds make a wait of .3 and a shrink of
    // .2, while .1 seconds make a shrink of .1 at once.
    m_tweenScale = ScaleTo(*m_blockTransform, 0, std::min(seconds, shrinking)).SetEase(Ease::InBack);
    if (seconds > shrinking) m_tweenScale.SetDelay(seconds - shrinking);
}

void GridItem::ShowAppearing() {
    if (!m_blockTransform) return;
    m_tweenScale.Kill();
    m_blockTransform->transform.SetLocalScale({.3f, .3f, 1});
    // OutBack overshoots full size a little before it settles.
    m_tweenScale = ScaleTo(*m_blockTransform, 1, .35f).SetEase(Ease::OutBack);
}

void GridItem::ShowTouched(bool isTouched) {
    constexpr float seconds = .1f;
    if (!m_blockTransform) return;
    m_tweenScale.Kill();
    m_tweenScale = ScaleTo(*m_blockTransform, isTouched ? 1.15f : 1, seconds);
    if (!m_addColorSprite) return;
    // The glow uses the same tween, so a touch ends it.
    m_addColorTweenAlpha.Kill();
    m_addColorTweenAlpha = FadeTo(*m_addColorSprite, isTouched ? .6f : 0, seconds);
}

void GridItem::StartAddColorPingPhong() {
    // A second call does not restart the glow. A touch fade that is still playing also keeps it
    // from starting.
    if (!m_addColorSprite || m_addColorTweenAlpha.IsPlaying()) return;
    m_addColorSprite->SetColor(ComUtil::ColorA);
    // Loops without end until EndAddColorPingPong or ShowTouched kills it.
    m_addColorTweenAlpha = FadeTo(*m_addColorSprite, 1, .4f).SetEase(Ease::InOutSine).SetLoops(-1, LoopKind::Yoyo);
}

void GridItem::EndAddColorPingPong() {
    m_addColorTweenAlpha.Kill();
    if (m_addColorSprite) m_addColorSprite->SetColor(ComUtil::ColorA);
}

void GridItem::ShowPicture(bool isShown) {
    float fill = isShown ? 1.f : 0.f;
    // Leaves early when nothing changes, so repeated calls do not disturb a scale tween. The exact
    // comparison works because only 0 and 1 are set here.
    if (!m_blockSprite || m_blockSprite->FillAmount() == fill) return;
    m_blockSprite->SetFillAmount(fill);
    m_blockTransform->transform.SetLocalScale({isShown ? 1 : .7f, 1, 1});
}

void GridItem::DownStraight() { Owner().SetSiblingIndex(0); }

void GridItem::Place(Vector2 position) { GetTransform().SetLocalPosition(position); }

// Shows Data.Point, the cell of creation, so the text does not follow a block that moves.
void GridItem::SetGridText() {
    if (gridTextShow) gridTextShow->SetText(Format("x:{0} \n y{1}", Data.Point.x, Data.Point.y));
}

}
