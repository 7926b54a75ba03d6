/*
 * Draws one card of the recruitment board and animates its numbers. SetHeroRecruitmentItemInfo
 * stores the slot's values for a single draw, and ShowNumbers multiplies them by the multiple and
 * remembers which one is on show. Light and mask depend on that multiple, on the quality and on
 * whether the hero is new, so these are set first. After a draw the screen fills the card again,
 * and PlayGetAnimation then replays the gain from the old piece count to the new one.
 */
#include "Scripts/Game/UI/HeroRecruitmentUI/HeroRecruitmentItem.h"

#include "Engine/Animation/Animator.h"
#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/CommonComponent/TipFly/TipFlyMgr.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/HeroLotteryModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroRecruitmentItem)

void HeroRecruitmentItem::OnCreated() {
    // Id and quality are read at the click, so the one handler serves whichever hero the card
    // shows later.
    thisBtn->Event_Clicked.Add(this, [this] { ComUtil::SetBaseItemClickShow(heroId, quality); });
}

// The string has to match the parameter in the animator asset letter for letter.
void HeroRecruitmentItem::SetDropped(bool isDropped) { animator->SetBool("Droped", isDropped); }

void HeroRecruitmentItem::SetHeroRecruitmentItemInfo(const gameNetworkData::LotteryHeroItemData& slot, int score) {
    // A bar still running for the previous hero would go on writing its piece counts over the new
    // one's.
    progressTween.Kill();
    heroId = slot.heroid();
    const auto* row = HeroModel::GetHeroTableData(heroId);
    if (!row) return;
    quality = row->quality;
    piecesCount = slot.piecescount();
    scoreNow = score;
    isTook = slot.hasrewarded();
    // Noted when the card is filled, so the hero counts as new until the next filling, even if it
    // is won in between.
    isNewHero = HeroModel::IsNewHero(heroId);
    TextExpansion::SetText(nameText, row->nameText);
    heroPainting->SetData(ResMgr::Load<Engine::SkeletonData>(Format("{0}_SkeletonData", heroId)));
    heroPainting->Initialize(true);

    ShowBacks(quality);
    // Has to come before ShowLight, which sizes the mask by the multiple stored here.
    ShowNumbers(HeroLotteryModel::Multiple());
    tickImg->SetActive(isTook);
    ShowLight(!isTook);
    multipleObj->SetActive(false);
    SetLevelShow(HeroModel::GetHeroDataById(heroId).lv());
}

void HeroRecruitmentItem::ShowBacks(int heroQuality) {
    constexpr std::string_view colours[] = {"green", "blue", "purple", "yellow"};
    // Quality 2 gives index 0, green, and 5 gives 3, yellow. A quality below 2 turns into a huge
    // unsigned number, so the one check below catches both ends.
    const auto index = static_cast<size_t>(heroQuality - 2);
    if (index >= std::size(colours)) return;
    auto* sprite = SpriteAtlasMgr::LoadSprite(Format("HeroRecruitment_bg_{0}", colours[index]), "HeroRecruitment");
    for (const auto& back : {itemBack1, itemBack2, itemBack3}) back->SetSprite(sprite);
}

// ---- what a draw brings ----

void HeroRecruitmentItem::ShowNumbers(int shownMultiple) {
    heroRecruitmentRate = shownMultiple;
    // The extra backs make a stack: one card for a single draw, two for a double and three for a
    // triple.
    itemBack2->Owner().SetActive(shownMultiple >= 2);
    itemBack3->Owner().SetActive(shownMultiple >= 3);
    scoreText->SetText(Format("{0}", scoreNow * shownMultiple));
    heroCountText->SetText(Format("x{0}", piecesCount * shownMultiple));
}

void HeroRecruitmentItem::ShowMultiple() {
    // The old multiple has to be read before ShowNumbers overwrites it. With 10 pieces, going from
    // 1 to 3 lets the text run from x10 to x30. An unchanged multiple starts no animation, so the
    // screen can call this freely.
    const int old = heroRecruitmentRate, now = HeroLotteryModel::Multiple();
    if (old == now) return;
    ShowNumbers(now);
    CountTo(*scoreText, "{0}", scoreNow * old, scoreNow * now, scoreTween);
    CountTo(*heroCountText, "x{0}", piecesCount * old, piecesCount * now, piecesTween);
}

void HeroRecruitmentItem::CountTo(Engine::Label& label, std::string_view format, int from, int to,
                                  Engine::Tween& running) {
    // Two tweens on one label would write over each other when the player switches quickly. The
    // format is kept as a view by the running tween, so it has to outlive it, as the literals
    // passed here do.
    running.Kill();
    Engine::SceneObject& object = label.Owner();
    object.transform.SetLocalScale(Engine::Vector3{1.25f, 1.25f, 1.25f});
    label.SetColor(to > from ? increaseColor : decreaseColor);
    Engine::Ref text = &label;
    running = AnimateValue(&object, int64_t{from}, int64_t{to}, 1, [text, format](int64_t value) {
                  text->SetText(Format(format, value));
              }).OnComplete([text] {
        // The label stays enlarged and coloured while it counts, and goes back to normal once the
        // final number stands.
        text->SetColor({});
        ScaleTo(text->Owner(), 1, .2f);
    });
}

// ---- light and dark ----

void HeroRecruitmentItem::SetMaskShow(bool masked) {
    ShowLight(!masked);
    if (heroRecruitmentRate > 1) TextExpansion::SetText(multipleText, Texts::multiplier, heroRecruitmentRate);
    // The badge belongs to a lit card alone, and a multiple of 1 isn't worth one.
    multipleObj->SetActive(!masked && heroRecruitmentRate > 1);
}

void HeroRecruitmentItem::ShowLight(bool isLit) {
    constexpr float singleHeight = 286, frame = 10;  // each multiple puts a frame behind the card
    constexpr int purple = 4, orange = 5;
    Engine::Transform& cover = mask->GetTransform();
    // The mask has to cover the frames behind the card too: for a multiple of 3 its height is 286
    // + 10 * 2 = 306. The width stays as it is.
    cover.SetSize({cover.Size().x, singleHeight + frame * static_cast<float>(heroRecruitmentRate - 1)});
    mask->Owner().SetActive(!isLit);
    heroCountGo->SetActive(isLit);
    for (const auto& vfx : {purpleVfxUp, purpleVfxDown}) vfx->SetActive(isLit && quality == purple);
    for (const auto& vfx : {orangeVfxUp, orangeVfxDown}) vfx->SetActive(isLit && quality == orange);
    newTip->SetActive(isLit && isNewHero);
}

// ---- the player's copy of the hero ----

void HeroRecruitmentItem::SetLevelShow(int level) {
    heroLevelText->SetText(std::to_string(level));
    // The row of the current level holds the cost of the next one. A missing row is treated like
    // the highest level and gives -1.
    const auto* row = HeroModel::GetHeroGroupTableData(level);
    // A hero comes with its first piece.
    needPiecesNum = isNewHero ? 1 : level < HeroModel::MaxHeroLevel && row ? row->upgradePiecesCost : -1;
    SetHasPiecesNum(HeroModel::GetHeroDataById(heroId).pieces());
}

void HeroRecruitmentItem::SetHasPiecesNum(int64_t pieces) {
    constexpr Engine::Color collecting{.92941177f, .7411765f, .28627452f}, enough{.13725491f, .9137255f, .5764706f};
    // With -1 no piece count is smaller, so the checks below choose the full bar and the second
    // colour. The division is reached just when fewer pieces are there than needed, so a need of 0
    // can't divide: 20 of 50 gives 0.4, 60 of 50 gives 1.
    const bool isMaxLevel = needPiecesNum < 0;  // which fills the bar
    heroSliderText->SetText(
        Format("{0}/{1}", pieces, isMaxLevel ? L10Mgr::GetText(Texts::maxLevel) : std::to_string(needPiecesNum)));
    sliderFront->SetColor(pieces < needPiecesNum ? collecting : enough);
    heroSlider->SetValueWithOutAnimation(
        pieces < needPiecesNum ? static_cast<float>(pieces) / static_cast<float>(needPiecesNum) : 1);
}

void HeroRecruitmentItem::PlayGetAnimation() {
    const int given = piecesCount * heroRecruitmentRate;
    // The model already counts the won pieces, so the old number is worked out backwards: 35 now
    // with 30 given means 5 before. The result is held at 0 if fewer pieces are there than were
    // given.
    const int64_t now = HeroModel::GetHeroDataById(heroId).pieces(), before = std::max<int64_t>(0, now - given);
    TipFlyMgr::Instance().PlayFlyAnimations({500 + quality, given}, piecesStartPoint->transform.Position(),
                                            piecesEndPoint->transform.Position(), TipFlyType::UIToUI,
                                            AnimMgr::TipFlyAnimeCompleteCallBack, .8f, true);
    // Winds the bar back at once; otherwise the new count would be seen during the delay of one
    // second, before the bar starts to fill.
    SetHasPiecesNum(before);
    progressTween =
        AnimateValue(&Owner(), before, now, 1, [this](int64_t pieces) { SetHasPiecesNum(pieces); }).SetDelay(1);
}

}
