#pragma once

#include "Engine/Input/Input.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/TableMgr/JsonHelper.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "OrbFramework/Util/SavedRecords.h"
#include "Scripts/Game/Adventure/Board.h"
#include "Scripts/Support/BoardStage.h"
#include "Scripts/Support/NewPlayer.h"

namespace Game {
inline void PrintTo(Point point, std::ostream* out) { *out << point.ToString(); }
}

using Game::GridFlag;
using Game::GridItem;
using Game::GridMapMgr;
using Game::Point;

// A board that the test lays out and plays with a finger. Rows are written from the top: digits 1 to 5 are colours, "-"
// a gap, "#" a locked cell; letters are special blocks of colour 1: C its column, R its row, B bomb, A a whole colour.
class BoardTest : public NewPlayer {
public:
    using Rows = std::vector<std::string>;

    BoardTest() {
        stage.SetBoxes(300);
        OrbFramework::GameLink::ShowToast = [this](const std::string& text) { toasts.push_back(text); };
    }

    void Open(const Rows& rows) {
        Save(rows);
        stage.Open();
        RunFrame();
    }

    static void Save(const Rows& rows) {
        std::vector<OrbFramework::MapDataCache> cells;
        for (int x = 0; x < Game::BlockCountX; x++)
            for (int y = 0; y < Game::BlockCountY; y++) {
                char sign = rows[static_cast<size_t>(Game::BlockCountY - 1 - y)][static_cast<size_t>(x)];
                auto special = std::string_view("CR_BA").find(sign);
                int kind = special == std::string_view::npos ? 0 : static_cast<int>(special) + 2;
                int id = std::isdigit(sign) ? 10000 + sign - '0' : kind ? 10001 : 0;
                cells.push_back({x, y, 10000, id, kind, y == 4 ? GridFlag::Birth : GridFlag::GenerateCap, sign == '#'});
            }
        OrbFramework::PlayerProfile::SaveMapGridData(OrbFramework::JsonHelper::Write(cells));
    }

    void Touch(Engine::TouchPhase phase, Engine::Vector2 place) {
        Engine::Input::Touch(0, phase, place);
        RunFrame();
    }
    void Tap(Point cell) {
        Touch(Engine::TouchPhase::Began, BoardStage::PlaceOf(cell));
        Touch(Engine::TouchPhase::Ended, BoardStage::PlaceOf(cell));
    }
    // To a neighbour; returns while they are still on their way.
    void Swap(Point from, Point to) {
        Engine::Vector2 start = BoardStage::PlaceOf(from), end = BoardStage::PlaceOf(to);
        Touch(Engine::TouchPhase::Began, start);
        for (float share : {.3f, .6f, .9f}) Touch(Engine::TouchPhase::Moved, Lerp(start, end, share));
        Touch(Engine::TouchPhase::Ended, Lerp(start, end, .9f));
    }
    // ... until it is decided whether they stay.
    void SwapAndWait(Point from, Point to) {
        Swap(from, to);
        Run(.26);
    }
    void WaitUntilStill() {
        for (int frame = 0; frame < 1200 && !GridMapMgr::IsMoveAble(); frame++) RunFrame();
        ASSERT_TRUE(GridMapMgr::IsMoveAble()) << "the board doesn't come to rest";
    }

    // The board as it is written; "x" is a block that is being eaten.
    static Rows Read() {
        Rows rows(Game::BlockCountY);
        for (int y = Game::BlockCountY - 1; y >= 0; y--)
            for (int x = 0; x < Game::BlockCountX; x++)
                rows[static_cast<size_t>(Game::BlockCountY - 1 - y)] += SignOf(Game::Board::GetEntity({x, y}));
        return rows;
    }
    static char SignOf(const GridItem* block) {
        if (!block) return '-';
        if (block->IsEating()) return 'x';
        if (block->Data.IsSpecial()) return "__CR_BA"[static_cast<int>(block->Data.special)];
        return static_cast<char>('0' + block->Data.Id - 10000);
    }

    BoardStage stage;
    std::vector<std::string> toasts;
};
