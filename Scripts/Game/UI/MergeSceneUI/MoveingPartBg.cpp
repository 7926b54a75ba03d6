/*
 * Lays the map camera's picture exactly over home's own town, so that one can fade into the other
 * unnoticed, and then moves camera, sky and wall together. On the way out PrepareStreet comes
 * first, then ShowStreetsTown and OpenStreet; CloseStreet runs the way back. Positions come in two
 * measures, world units for the camera and canvas units for the interface, and a View's half
 * height converts between them.
 */
#include "Scripts/Game/UI/MergeSceneUI/MoveingPartBg.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/DrawnAhead.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/MapBackgroundMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(MoveingPartBg)

void MoveingPartBg::OnCreated() { wallHeight = townWall->GetTransform().AnchoredPosition().y; }

bool MoveingPartBg::ChangeBgImage() {
    // Without a current level the town shown so far stays, and the answer is false.
    const auto* level = ChapterModel::CurrentLevel();
    return level && ShowTown(level->chapter);
}

bool MoveingPartBg::ShowTown(int ofChapter) {
    if (chapter == ofChapter) return false;
    chapter = ofChapter;
    bgImage->SetSprite(OrbFramework::ResMgr::Load<Sprite>(OrbFramework::Format("ChapterMap_{0}", chapter)));
    std::string sideName = OrbFramework::Format("ChapterSide_{0}", chapter);
    for (auto& image : sideImage) image->SetSprite(OrbFramework::ResMgr::Load<Sprite>(sideName));
    return true;
}

// The middle decides: with the wall's top at 700, a part from 600 to 760 hangs on it, one from 650
// to 800 does not. The wall is measured where it stands now, so ask before it sinks.
bool MoveingPartBg::HangsOnWall(const SceneObject& part) const {
    return part.transform.WorldRect().Center().y < townWall->GetTransform().WorldRect().Max().y;
}

// ---- what the map camera shows ----

namespace {

struct View {
    Vector2 middle;
    float size = 0;  // half its height

    float Bottom() const { return middle.y - size; }
};

void Look(const View& view) {
    Camera& camera = ScreenGestureTool::Instance->MapCamera();
    // The camera keeps its own depth; only x and y follow the view.
    camera.GetTransform().SetPosition({view.middle, camera.GetTransform().Position().z});
    camera.SetOrthographicSize(view.size);
}

View BattlesView() {
    // The battlefield sets the camera, so it has to be shown before the camera is read.
    GameModelMgr::ShowBattlefield();
    const Camera& camera = ScreenGestureTool::Instance->MapCamera();
    return {camera.GetTransform().Position(), camera.OrthographicSize()};
}

// The battle's town where home has its own, and in the same size.
View HomesView(const SceneObject& homesTown) {
    const Rect street = MapBackgroundMgr::Instance->Town();
    const Rect home = ScreenGestureTool::Instance->UICamera().AreaOf(homesTown);
    // A town 6 units high that home shows 480 pixels high gives 0.0125 units a pixel. On a screen
    // 1920 high the view's half height is then 960 * 0.0125 = 12. If home's town is centred at
    // pixel 1440, the camera stands (960 - 1440) * 0.0125 = 6 units below the street's town.
    const float unitsPerPixel = street.height / home.height;
    return {street.Center() + (Screen::Size() / 2 - home.Center()) * unitsPerPixel,
            Screen::Size().y / 2 * unitsPerPixel};
}

}

// ---- the way to the street, and back ----

constexpr float blend = .2f;  // seconds from one picture of a thing to the other
// Camera, sky and wall share this curve and their duration; with different ones they would drift
// apart on the way.
constexpr Ease ease = Ease::InOutCubic;

static void Move(SceneObject& owner, View from, View to, float seconds) {
    // Set at once, so that no frame shows the old view before the animation's first step.
    Look(from);
    AnimateValue(&owner, 0.f, 1.f, seconds, [from, to](float share) {
        Look({Lerp(from.middle, to.middle, share), Lerp(from.size, to.size, share)});
    }).SetEase(ease);
}

void MoveingPartBg::PrepareStreet() const {
    MapBackgroundMgr& street = *MapBackgroundMgr::Instance;
    street.ShowStreet(chapter);
    DrawnAhead::Forget();
    // Both ends of the way are drawn. The battle's view comes last, so the camera is left there.
    for (const View& view : {HomesView(bgImage->Owner()), BattlesView()}) {
        Look(view);
        street.DrawAhead(ScreenGestureTool::Instance->MapCamera());
    }
    const bool isFighting = GameMgr::CurrentState() == GameState::AdventureScene;
    street.ChangeBackgroundSprite(isFighting ? MapBackgroundMgr::Model_Chapter : MapBackgroundMgr::Model_Main);
}

void MoveingPartBg::ShowStreetsTown() {
    MapBackgroundMgr::Instance->ChangeBackgroundSprite(MapBackgroundMgr::Model_Chapter);
    Look(HomesView(bgImage->Owner()));
    Tweens::KillAll(town->Owner());  // it may still be coming back
    FadeTo(*town, 0, blend);
}

float MoveingPartBg::OpenStreet(float seconds) {
    const View home = HomesView(bgImage->Owner()), battle = BattlesView();
    Move(Owner(), home, battle, seconds);
    const float halfScreen = GetTransform().Size().y / 2;
    // As the camera sinks, the sky must rise by as much on the canvas: 3 units at a half height of
    // 12, with half a screen of 960, are 240.
    const float rise = (home.middle.y - battle.middle.y) / home.size * halfScreen;
    MoveAnchoredYTo(*sky, rise, seconds).SetEase(ease);

    // Where the battle's wall ends above the screen's lower edge, in canvas units. If it ends 3
    // units up at a half height of 12, that is 240; a home wall with its top at 700 then sinks by
    // 460. The top is read before the move takes effect, so the wall must still stand at its home
    // height.
    const float landing = (MapBackgroundMgr::Instance->WallTop() - battle.Bottom()) / battle.size * halfScreen;
    const float depth = townWall->GetTransform().OffsetMax().y - landing;
    MoveAnchoredYTo(townWall->Owner(), wallHeight - depth, seconds).SetEase(ease);
    FadeTo(*townWall, 0, blend).SetDelay(seconds);  // that of the battle is lit
    return depth;
}

void MoveingPartBg::CloseStreet(float seconds) {
    MapBackgroundMgr::Instance->ChangeBackgroundSprite(MapBackgroundMgr::Model_Chapter);
    // A victory may have moved the player on: two skies, one fading into the other, would have two moons.
    MapBackgroundMgr::Instance->ShowStreet(chapter);
    // Measured after the street is shown, since it depends on that street's town.
    const View home = HomesView(bgImage->Owner());
    Move(Owner(), BattlesView(), home, seconds);
    MoveAnchoredYTo(*sky, 0, seconds).SetEase(ease);
    MoveAnchoredYTo(townWall->Owner(), wallHeight, seconds).SetEase(ease);
    // After a quarter of the time this curve has covered only about 6 percent of the way (4 *
    // 0.25³).
    FadeTo(*townWall, 1, seconds / 4);  // it hardly moves yet
    FadeTo(*town, 1, blend).SetDelay(seconds).OnComplete([] {
        MapBackgroundMgr::Instance->ChangeBackgroundSprite(MapBackgroundMgr::Model_Main);
    });
}

}
