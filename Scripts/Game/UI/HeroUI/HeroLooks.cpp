/*
 * Collects what the hero screens share in presenting a hero: sprites and texts picked from its
 * table row, its figure, its voice, its count of pieces and short effects. Callers pass in their
 * own widgets, and also their voice handle, which Speak replaces. ShowFigure falls back on
 * Picture, and PiecesOf words its count with AmountOf.
 */
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/PriceText.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

Engine::Sprite* HeroLooks::SectIcon(int sect) {
    return SpriteAtlasMgr::LoadSprite(Format(SpriteAtlasMgr::Common_Icon_HeroSect, sect), SpriteAtlasMgr::Common);
}

Engine::Sprite* HeroLooks::Picture(const HeroRow& hero) {
    return SpriteAtlasMgr::LoadSprite(Format("heroPicture_{0}", hero.id), SpriteAtlasMgr::HeroPicture);
}

Engine::Sprite* HeroLooks::Background(const HeroRow& hero) {
    return SpriteAtlasMgr::LoadSprite(Format("HeroChoose_bg_heroInfo{0}", hero.sect), SpriteAtlasMgr::HeroChoose);
}

void HeroLooks::ShowQuality(const HeroRow& hero, Engine::Image& frame, Engine::Ref<Engine::Label> name) {
    frame.SetSprite(SpriteAtlasMgr::LoadSprite(Format("common_heroQuality_{0}", hero.quality), SpriteAtlasMgr::Common));
    TextExpansion::SetText(name, hero.qualityText);
}

void HeroLooks::ShowFigure(const HeroRow& hero, Engine::SkeletonView& figure, Engine::Image& picture) {
    const std::string name = Format("{0}_Large_SkeletonData", hero.id);
    // The resource is asked for first because a hero may have no skeleton; exactly one of figure
    // and picture is then active.
    const bool hasFigure = ResMgr::Have(name);
    figure.Owner().SetActive(hasFigure);
    picture.Owner().SetActive(!hasFigure);
    if (hasFigure) {
        figure.SetData(ResMgr::Load<Engine::SkeletonData>(name));
        // The figure is set up from the new data before an animation is started by name.
        figure.Initialize(true);
        figure.Play(0, "idle", true);
        return;
    }
    ImageExpand::SetSpriteWithSize(picture, Picture(hero), {465, 437});
}

void HeroLooks::Speak(const HeroRow& hero, PlayingSound& voice) {
    // The handle is about to be overwritten, and without this stop the earlier voice could no
    // longer be ended through it.
    SoundMgr::Instance().Stop(voice);
    voice = SoundMgr::Instance().PlayRandomSoundFromList(hero.soundEffectList);
}

std::string HeroLooks::AmountOf(int64_t held, int64_t needed) {
    // Only the held amount is marked, and an equal amount counts as enough: 20 of 20 is
    // sufficient, 19 of 20 is not.
    return PriceText::Marked(std::to_string(held), held >= needed) + "/" + std::to_string(needed);
}

HeroLooks::Pieces HeroLooks::PiecesOf(const gameNetworkData::HeroData& hero) {
    const int held = hero.pieces();
    const auto* level = HeroModel::GetHeroGroupTableData(hero.lv());
    // Apart from level 0, a level without a row or without a cost in pieces counts as the highest,
    // with a full bar. Past this check the row is known to exist for any level but 0.
    if (hero.lv() != 0 && (!level || level->upgradePiecesCost == 0))
        return {Format("{0}/{1}", held, L10Mgr::GetText(Texts::maxLevel)), 1, true, true};
    // Level 0 needs a single piece and no row. Otherwise 15 pieces of 20 fill the bar to 0.75,
    // while 30 of 20 are held at 1.
    const int needed = hero.lv() == 0 ? 1 : level->upgradePiecesCost;
    const float share = static_cast<float>(held) / static_cast<float>(needed);
    return {AmountOf(held, needed), std::min(share, 1.f), held >= needed, false};
}

std::string HeroLooks::SeatCount() {
    return Format("{0}<color=#A5E280>{1}/{2}</color>", L10Mgr::GetText(Texts::teamSize),
                  HeroModel::HeroTeamDatas.Size(), HeroModel::CurrentMaxSeatCount);
}

Engine::Sprite* HeroLooks::SkillIcon(int skill, int stars) {
    // The icon is named by the first five digits of the skill's id, so 1234567 takes
    // skillIcon_12345 and shares it with other ids that begin alike. Without a star the lock is
    // shown.
    const std::string icon = stars < 1 ? "lock" : std::to_string(skill).substr(0, 5);
    return SpriteAtlasMgr::LoadSprite("skillIcon_" + icon, SpriteAtlasMgr::SkillIcon);
}

void HeroLooks::ShowStars(const std::vector<Engine::Ref<Engine::Image>>& stars, int count) {
    // Every image is set on each call, so stars of an earlier hero do not remain: a count of 2
    // among 5 gives two yellow and three grey.
    for (size_t i = 0; i < stars.size(); i++)
        stars[i]->SetSprite(SpriteAtlasMgr::LoadSprite(static_cast<int>(i) < count ? "HeroChoose_icon_starYellow.png"
                                                                                   : "HeroChoose_icon_starGray",
                                                       SpriteAtlasMgr::HeroChoose));
}

void HeroLooks::Flash(Engine::SceneObject& effect, float seconds) {
    Engine::Tweens::KillAll(effect);  // the end of a flash that still lasts
    // Switching off and on again restarts an effect that is still active.
    effect.SetActive(false);
    effect.SetActive(true);
    // The delay is tied to the effect, which lets the KillAll of a later flash find it; otherwise
    // it would switch that later flash off too early.
    Engine::Delay(seconds, &effect).OnComplete([&effect] { effect.SetActive(false); });
}

}
