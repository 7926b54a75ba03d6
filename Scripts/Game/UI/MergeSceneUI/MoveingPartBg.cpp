#include "Scripts/Game/UI/MergeSceneUI/MoveingPartBg.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"
#include "Scripts/Game/Manage/MapBackgroundMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/UI/MergeSceneUI/Chapter/ChapterModel.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(MoveingPartBg)

void MoveingPartBg::OnCreated() { wallHeight = townWall->GetTransform().AnchoredPosition().y; }

void MoveingPartBg::ChangeBgImage() {
    const auto* level = ChapterModel::CurrentLevel();
    if (!level) return;
    std::string name = OrbFramework::Format("ChapterMap_{0}", level->chapter);
    if (name == bgName) return;
    bgName = name;
    bgImage->SetSprite(OrbFramework::ResMgr::Load<Sprite>(name));
    std::string sideName = OrbFramework::Format("ChapterSide_{0}", level->chapter);
    for (auto& image : sideImage) image->SetSprite(OrbFramework::ResMgr::Load<Sprite>(sideName));
}

// ---- the way to the street, and back ----

bool MoveingPartBg::HangsOnWall(const SceneObject& part) const {
    return part.transform.WorldRect().Center().y < townWall->GetTransform().WorldRect().Max().y;
}

constexpr float blend = .2f;  // seconds from one picture of a thing to the other

void MoveingPartBg::ShowStreetsTown() {
    MapBackgroundMgr::Instance->ChangeBackgroundSprite(MapBackgroundMgr::Model_Chapter);
    MoveView(HomesView(), HomesView(), blend);
    Tweens::KillAll(town->Owner());  // it may still be coming back
    FadeTo(*town, 0, blend);
}

float MoveingPartBg::OpenStreet(float seconds) {
    const View home = HomesView(), battle = BattlesView();
    MoveView(home, battle, seconds);
    const float screenHeight = GetTransform().Size().y;
    MoveSky((home.middle.y - battle.middle.y) * screenHeight / (2 * home.size), seconds);

    const float battlesTop = MapBackgroundMgr::Instance->WallTop() - (battle.middle.y - battle.size);
    const float depth = townWall->GetTransform().OffsetMax().y - battlesTop * screenHeight / (2 * battle.size);
    MoveWall(wallHeight - depth, seconds);
    FadeTo(*townWall, 0, blend).SetDelay(seconds);  // the battle's wall is lit
    return depth;
}

void MoveingPartBg::CloseStreet(float seconds) {
    MapBackgroundMgr::Instance->ChangeBackgroundSprite(MapBackgroundMgr::Model_Chapter);
    MoveView(BattlesView(), HomesView(), seconds);
    MoveSky(0, seconds);
    MoveWall(wallHeight, seconds);
    FadeTo(*townWall, 1, seconds / 4);  // it hardly moves yet
    FadeTo(*town, 1, blend).SetDelay(seconds).OnComplete([] {
        MapBackgroundMgr::Instance->ChangeBackgroundSprite(MapBackgroundMgr::Model_Main);
    });
}

void MoveingPartBg::MoveSky(float height, float seconds) {
    MoveAnchoredYTo(*sky, height, seconds).SetEase(Ease::InOutCubic);
}

void MoveingPartBg::MoveWall(float height, float seconds) {
    MoveAnchoredYTo(townWall->Owner(), height, seconds).SetEase(Ease::InOutCubic);
}

// ---- what the map camera shows ----

static Camera& MapCamera() { return ScreenGestureTool::Instance->MapCamera(); }

MoveingPartBg::View MoveingPartBg::BattlesView() {
    GameModelMgr::ShowBattlefield();
    return {MapCamera().GetTransform().Position(), MapCamera().OrthographicSize()};
}

// The battle's town where home has its own, and in the same size.
MoveingPartBg::View MoveingPartBg::HomesView() const {
    const Rect itsTown = MapBackgroundMgr::Instance->Town();
    const Rect ours = ScreenGestureTool::Instance->UICamera().AreaOf(bgImage->Owner());
    const float unitsPerPixel = itsTown.height / ours.height;
    return {itsTown.Center() + (Screen::Size() / 2 - ours.Center()) * unitsPerPixel,
            Screen::Size().y / 2 * unitsPerPixel};
}

void MoveingPartBg::MoveView(View from, View to, float seconds) {
    auto show = [from, to](float share) {
        Transform& camera = MapCamera().GetTransform();
        camera.SetPosition({Lerp(from.middle, to.middle, share), camera.Position().z});
        MapCamera().SetOrthographicSize(Lerp(from.size, to.size, share));
    };
    show(0);
    AnimateValue(&Owner(), 0.f, 1.f, seconds, show).SetEase(Ease::InOutCubic);
}

}
