/*
 * Makes a monster out of the common unit: its table row decides the blueprint, type, attack range
 * and rank. Each step, a monster with a badge has its badge and life bar kept inside the camera's
 * view. The heights noted in OnCreated are the base for that, so lowering them again and again
 * doesn't add up.
 */
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Contacts/Body.h"
#include "Engine/Contacts/Collider.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "Scripts/CommonComponent/PoolMgr/OpenField.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/HpBar.h"
#include "Scripts/Game/NewBattle/System/Unit/UnitPools.h"
#include "Scripts/Game/Util/RowOf.h"

#include <algorithm>

namespace Game {

REGISTER_COMPONENT(MapMonster)

std::string MapMonster::BlueprintOf(int monsterId) {
    int kind = RowOf<OrbFramework::MonsterTableData>(monsterId).handbookType;
    return kind == 0 ? "MapMonster" : OrbFramework::Format("MapMonster_{0}", kind);
}

MapMonster::MonsterType MapMonster::GetMonsterType(const OrbFramework::MonsterTableData& row) {
    // Both numbers have to match: {2, 4} is a tree, but {2, 5} is a normal monster.
    const std::pair kind{row.objectType, row.objectSubType};
    if (kind == std::pair{2, 4}) return MonsterType::Tree;
    if (kind == std::pair{3, 5}) return MonsterType::Stone;
    if (kind == std::pair{4, 6}) return MonsterType::TelentStone;
    return MonsterType::NormalMonster;
}

void MapMonster::Init(int onlyId, int lv, int tableId, Attributes attrs, BattleSystemBase& battleSystem) {
    // Comes before the base Init, so that AttackRange and IsLarge already answer for the new
    // monster while skills and status are set up.
    monsterTableData = &RowOf<OrbFramework::MonsterTableData>(tableId);
    CombatUnitBase::Init(onlyId, lv, tableId, attrs, battleSystem);
    hpBar->Initialize(lv, false, false, 1, true);
    GetTransform().SetLocalPosition({});
    GetTransform().SetLocalScale({1, 1, 1});
    // Undoes HideCompanions from an earlier life; ShowRank decides about the badge.
    if (effectRenderer) effectRenderer->Owner().SetActive(true);
    ShowRank();
}

void MapMonster::ShowRank() {
    using Row = OrbFramework::MonsterTableData;
    struct Rank {
        int subType;
        std::string_view sprite;
        int text;
    };
    static constexpr Rank ranks[] = {{Row::elite, "MapMonster_elite", OrbFramework::Texts::elite},
                                     {Row::boss, "MapMonster_boss", OrbFramework::Texts::boss}};
    const auto* rank = std::ranges::find(ranks, monsterTableData->objectSubType, &Rank::subType);
    // The subtype alone isn't enough, since other object types have subtypes of their own, as
    // trees and stones do.
    bool hasRank = rank != std::end(ranks) && monsterTableData->objectType == 1;
    // Switched off as well as on, because the object may have had a rank in its last life.
    if (title) title->Owner().SetActive(hasRank);
    if (!hasRank) return;
    if (title) title->SetSprite(SpriteAtlasMgr::LoadSprite(rank->sprite, "TransmitTrial"));
    if (titleText) titleText->SetText(OrbFramework::L10Mgr::GetText(rank->text));
}

void MapMonster::OnCreated() {
    CombatUnitBase::OnCreated();
    barHeight = hpBar->GetTransform().LocalPosition().y;
    if (title) badgeHeight = title->GetTransform().LocalPosition().y;
}

void MapMonster::OnStep() {
    CombatUnitBase::OnStep();
    // HasTitle also makes sure that the title exists, which KeepBadgeInSight relies on.
    if (HasTitle()) KeepBadgeInSight();
}

static void SetHeight(Engine::Transform& part, float height) {
    const Engine::Vector3 place = part.LocalPosition();
    if (place.y != height) part.SetLocalPosition({place.x, height, place.z});
}

// Large ones reach up behind the battle's display. Their badge and life hang lower then, down to their middle.
void MapMonster::KeepBadgeInSight() {
    const Engine::Camera* camera = Engine::Camera::For(Owner());
    if (!camera) return;
    const float halfBadge = title->Size().y * title->GetTransform().LocalScale().y / 2;
    // The upper edge of the view in the monster's own space, less half a badge: the highest place
    // for the badge's middle.
    const float ceiling = GetTransform().ToLocal({0, OpenField::SeenBy(*camera).Max().y}).y - halfBadge;
    // With the badge at 6 and a ceiling of 4.5, both parts go down by 1.5; a ceiling of 8 moves
    // nothing. At a ceiling of -1 it stops at 6, which puts the badge at height 0.
    const float lowered = std::clamp(badgeHeight - ceiling, 0.f, badgeHeight);
    SetHeight(title->GetTransform(), badgeHeight - lowered + partsAside.y);
    // Lowered by the same amount as the badge, so the distance between them stays.
    SetHeight(hpBar->GetTransform(), barHeight - lowered + partsAside.y);
}

void MapMonster::HideCompanions() {
    if (effectRenderer) effectRenderer->Owner().SetActive(false);
    if (title) title->Owner().SetActive(false);
}

bool MapMonster::IsLarge() const {
    // Without a row, before the first Init, it counts as not large.
    return monsterTableData && monsterTableData->objectSubType == OrbFramework::MonsterTableData::boss;
}

bool MapMonster::HasTitle() const { return title && title->IsActive(); }

float MapMonster::AttackRange() const { return monsterTableData->attackDistanceClient; }

void MapMonster::OnDead(CombatUnitBase* killer) {
    CombatUnitBase::OnDead(killer);
    // Only after the base has raised the events of its death.
    RemoveBuffs();
}

void MapMonster::ReturnToPool() { PoolMgr_MapMonster::RecycleOne(*this); }

}
