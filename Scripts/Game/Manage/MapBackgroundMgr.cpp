/*
 * Picks the pictures around the battle from a model name or a chapter number.
 * ChangeBackgroundSprite switches the two fields first, then clears the background, loads the
 * tower's, or looks up the level's row and leaves the rest to ShowStreet. The sprites are loaded
 * by name through ResMgr.
 */
#include "Scripts/Game/Manage/MapBackgroundMgr.h"

#include "Engine/Drawing/DrawnAhead.h"
#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(MapBackgroundMgr)

void MapBackgroundMgr::ChangeBackgroundSprite(std::string_view model) {
    chapterField->Owner().SetActive(model == Model_Chapter);
    towerField->SetActive(model == Model_Tower);
    // Both fields are already off here, since Model_Main matches neither of the names above.
    if (model == Model_Main) return backgroundSprite->SetSprite(nullptr);
    if (model != Model_Chapter) return UpdateBackground("TowerBg");
    const auto* level = TableDataMgr::GetSingle<LevelTableData>(ChapterModel::ChallengeChapterId);
    if (level) ShowStreet(level->chapter);
}

void MapBackgroundMgr::ShowStreet(int chapter) {
    // Both pictures go by the same number: chapter 3 needs "ChapterMap_3" and "ChapterField_3".
    UpdateBackground(Format("ChapterMap_{0}", chapter));
    chapterField->SetSprite(ResMgr::Load<Engine::Sprite>(Format("ChapterField_{0}", chapter)));
}

void MapBackgroundMgr::UpdateBackground(std::string_view spriteName) {
    backgroundSprite->SetSprite(ResMgr::Load<Engine::Sprite>(spriteName));
}

void MapBackgroundMgr::DrawAhead(const Engine::Camera& camera) const {
    for (const auto& picture : {backgroundSprite, chapterField}) Engine::DrawnAhead::Begin(*picture, camera);
}

Engine::Rect MapBackgroundMgr::Town() const {
    const Engine::Transform& place = backgroundSprite->GetTransform();
    // Steps back from the pivot to the corner: a size of 10 by 4 with a pivot of (0.5, 0.5) gives
    // (-5, -2), which ToWorld then places.
    const Engine::Vector2 size = backgroundSprite->Size(), corner = place.ToWorld(-(size * place.Pivot()));
    return Engine::Rect::At(corner, place.LocalToWorld().ApplyDirection(size));
}

float MapBackgroundMgr::WallTop() const { return wallTop->transform.Position().y; }

}
