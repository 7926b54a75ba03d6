#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"
#include "Scripts/Game/Adventure/Point.h"

#include <array>
#include <optional>
#include <string>

namespace Engine {
class Label;
class SkeletonView;
class Toggle;
struct DragGesture;
struct FingerGesture;
struct TapGesture;
}

namespace Game {

class BoxProgressItem;

// The match-3 board of the home scene. A drag swaps two neighbours, a run of three or more of a colour is eaten, longer
// and crossing runs leave a special block that a tap fires; what lies above falls, new blocks are born in the top row.
// Each move that ate something costs one Box and fills the chest bar.
//
// There is one board: all its state is static, the component gives it time, places and widgets. Times are seconds of
// the board's own clock (Timer), which stands still with the game. Its sources share Board.h; in the order in
// which a move runs:
//     GridMapMgr.cpp         set-up, cells, the order of a frame
//     GridMapMgr.Input.cpp   touches and swaps
//     GridMapMgr.Eat.cpp     runs, and how blocks are eaten
//     GridMapMgr.Special.cpp special blocks, their combinations and effects
//     GridMapMgr.Fall.cpp    falls, new blocks, cascades, the end of a move
//     GridMapMgr.Help.cpp    possible swaps: hints, reshuffle, auto-merge
//     GridMapMgr.Cache.cpp   the board between two starts
class GridMapMgr : public Engine::Component {
public:
    static inline Engine::Ref<GridMapMgr> Instance;

    // Once, after its creation: the saved board or a fresh one. Then touches and the auto-merge switch.
    void Initializer();
    void InitialzerFinger();
    // Together with the player's records: the board as the last move has left it.
    static void SaveGridMapCacheData();

    // ---- what others hear and ask ----
    static inline Engine::Event<> Event_EliminationCompleted;  // at the end of each move that ate something
    static inline Engine::Event<int> OnMatch;                  // each cascade of a move, with their count
    static inline Engine::Event<> activeSpecialBlock;          // a special block was fired
    static inline bool autoMerge = false;                      // the board plays by itself
    void ShowAutoMerge();                                      // on its switch
    // Looks for a swap that a finger can make and that makes a line, and keeps it as the hint.
    static bool Help();
    // Where the hint's block is and where it should go, in the world.
    static std::array<Engine::Vector2, 2> HelpPosArray();
    static std::optional<Point> FindSpecialBlock();
    Engine::Ref<BoxProgressItem> boxProgressItem;
    Engine::Ref<Engine::SceneObject> landTrans, entityTrans;  // the parents of the land pieces and of the blocks

    // ---- cells ----
    static constexpr float IsoWidth = 88, IsoHeight = 88;
    static constexpr int backGroudCubeId = 10000, minCubeId = 10001, maxCubeId = 10005;
    static Engine::Vector2 Coordinate2LocalPosition(Point point);  // the cell's middle
    static Engine::Vector2 Coordinate2WorldPosition(Point point);
    static Point WorldPosition2Coordinate(Engine::Vector2 world);

    // ---- moves ----
    // Exchanges two neighbours as a drag does; they come back when that makes no line.
    static void MoveBlockPair(Point from, Point to);
    // Fires a special block.
    static void ClickSpecialBlockLogic(Point point);
    // Nothing runs, and the player looks at the board.
    static bool IsMoveAble();
    static bool IsMoveAble_CheckAutoMerge() { return !autoMerge && IsMoveAble(); }
    // Reminds a player whose Boxes run out; moves are allowed all the same.
    static bool CheckCanMoveBlock();
    static bool IsHaveLine();
    // A block has begun to be eaten.
    static void CountEaten();

    void OnStep() override;
    void OnFixedStep() override;

private:
    void EventDownHandler(const Engine::FingerGesture& gesture);
    void EventUpHandler(const Engine::FingerGesture& gesture);
    void EventTapHandler(const Engine::TapGesture& gesture);
    void EventDragHandler(const Engine::DragGesture& gesture);
    void OnAutoMergeToggleValueChange(bool value);

    Engine::Ref<Engine::SceneObject> blastTrans, effectTrans;
    Engine::Ref<Engine::Toggle> autoMergeToggle;
    Engine::Ref<Engine::Label> autoMergeToggleText;
    Engine::Ref<Engine::SkeletonView> autoMergePainting;
    BOOST_DESCRIBE_CLASS(GridMapMgr, (Engine::Component), (boxProgressItem, landTrans, entityTrans), (),
                         (blastTrans, effectTrans, autoMergeToggle, autoMergeToggleText, autoMergePainting))
};

}
