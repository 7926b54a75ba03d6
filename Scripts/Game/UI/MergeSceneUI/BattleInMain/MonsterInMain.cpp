/*
 * Leads a pooled monster through its life: InitMonster places it and fades it in, MoveToTarget
 * walks it frame by frame, and PlayerMonsterDeadthAnim plays the fall, fades it out and raises
 * Event_Over. Since the same object is used again, InitMonster must reset whatever the last life
 * left behind.
 */
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/MonsterInMain.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/BattleInMainMgr.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/HeroInMain.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(MonsterInMain)

constexpr float MoveSpeed = 1, Monster_Born_Pos_Y = 4.16f, bornSpread = 1.2f, reach = .7f;

void MonsterInMain::InitMonster(Vector2 hero) {
    isDead = false;
    // For a hero at height 0 this is between 2.96 and 5.36, so that a row doesn't come down in one
    // line.
    GetTransform().SetPosition({hero.x, hero.y + Monster_Born_Pos_Y + Random::Range(-bornSpread, bornSpread)});
    GetTransform().SetLocalScale({baseScale.x, baseScale.y});
    ShowChapterMonster();
    monsterAnim->SetAlpha(0);
    FadeTo(*monsterAnim, 1, .4f);
}

void MonsterInMain::ShowChapterMonster() {
    const auto* level = ChapterModel::CurrentLevel();
    for (const auto* wave : OrbFramework::TableDataMgr::GetAll<OrbFramework::WaveTableData>()) {
        // The first matching wave decides, by its first monster: id 12 loads "12_SkeletonData".
        // Without a level or a match the figure stays as it was.
        if (!level || wave->level != level->id) continue;
        auto figure = OrbFramework::Format("{0}_SkeletonData", wave->monsterId.at(0));
        return monsterAnim->SetData(OrbFramework::ResMgr::Load<SkeletonData>(figure));
    }
}

void MonsterInMain::MoveToTarget(const HeroInMain& target) {
    Vector2 place = GetTransform().Position(), way = Vector2(target.GetTransform().Position()) - place;
    if (way.Length() < reach) return PlayAnimation("attack");
    PlayAnimation("move");
    // The cap keeps it from overshooting after a long frame. From 2 away, a frame of .02 seconds
    // covers a hundredth of the way. The length can't be 0 here, as anything under .7 has
    // returned.
    GetTransform().SetPosition(place + way * std::min(1.f, MoveSpeed * Time::Delta() / way.Length()));
}

void MonsterInMain::PlayAnimation(std::string_view name) {
    // Starting the same loop anew each frame would freeze it on its first pose.
    if (monsterAnim->CurrentName(0) != name) monsterAnim->Play(0, name, true);
}

void MonsterInMain::PlayerMonsterDeadthAnim() {
    // Two heroes may have struck at the same monster; the second blow must not pay out or end it
    // again.
    if (std::exchange(isDead, true)) return;
    BattleInMainMgr::Instance->ShowExperience(GetTransform().Position());
    monsterAnim->Play(0, "die", false).Event_Completed.Add(this, [this] {
        FadeTo(*monsterAnim, 0, 1).OnComplete([this] { Event_Over.Raise(*this); });
    });
}

}
