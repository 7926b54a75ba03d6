/*
 * Checks easing curves, triangulation, random points in a polygon, a grid mesh, Bezier samples and
 * an integer conversion against values that can be worked out by hand. The triangulation tests
 * compare total areas, so they hold whichever triangles are chosen.
 */
#include "OrbFramework/Util/EaseUtil.h"
#include "OrbFramework/Util/Toolbox/BezierUtils.h"
#include "OrbFramework/Util/Toolbox/IntegerExtend.h"
#include "OrbFramework/Util/Toolbox/OrbMeshUtil.h"
#include "OrbFramework/Util/Toolbox/PolygonArea.h"

#include <gtest/gtest.h>
#include <random>

using namespace OrbFramework;
using Engine::Vector2;
using Engine::Vector3;

TEST(EaseUtil, AllCurvesMeetTheirEnds) {
    for (int type = 0; type <= 21; type++) {
        // Starts at 10 and changes by 5 within 2 s, so each curve has to end at 15, and the
        // symmetric ones pass 12.5 halfway.
        auto at = [type](float time) { return EaseUtil::EasingMethod(time, 10, 5, 2, static_cast<EaseType>(type)); };
        EXPECT_NEAR(at(0), 10, .01) << type;
        EXPECT_NEAR(at(2), 15, .01) << type;
        bool isEven = type % 3 == 0;  // the linear one and all in-out ones
        EXPECT_TRUE(!isEven || std::abs(at(1) - 12.5f) < .01f) << type;
    }
    EXPECT_FLOAT_EQ(EaseUtil::EasingMethod(.5f, 0, 1, 1, EaseType::EaseInCubic), .125f);
    EXPECT_FLOAT_EQ(EaseUtil::EasingMethod(.5f, 0, 1, 1, EaseType::EaseOutCubic), .875f);
    // 22 lies beyond the last curve and gives 0.
    EXPECT_EQ(EaseUtil::EasingMethod(1, 1, 1, 1, static_cast<EaseType>(22)), 0);
}

// Adds up the triangles' areas in the x-z plane. Absolute values make the winding irrelevant, and
// overlapping triangles count twice, so an overlap makes the sum too large instead of cancelling
// out.
static float Area(const std::vector<int>& indices, const std::vector<Vector3>& vertices) {
    float area = 0;
    for (size_t i = 0; i < indices.size(); i += 3) {
        Vector3 a = vertices[static_cast<size_t>(indices[i])], b = vertices[static_cast<size_t>(indices[i + 1])],
                c = vertices[static_cast<size_t>(indices[i + 2])];
        area += std::abs((b.x - a.x) * (c.z - a.z) - (b.z - a.z) * (c.x - a.x)) / 2;
    }
    return area;
}

TEST(Triangulation, CoversTheOutlineWithoutItsHoles) {
    // A square of 4 by 4 without its upper left quarter: 16 - 4 = 12. The second round runs
    // through the same outline backwards, since both directions have to work.
    Triangulation::Outline corner{{0, 0}, {4, 0}, {4, 4}, {2, 4}, {2, 2}, {0, 2}};
    for (int turn = 0; turn < 2; turn++) {
        std::vector<int> indices;
        std::vector<Vector3> vertices;
        EXPECT_TRUE(Triangulation::Triangulate(corner, {}, indices, vertices));
        EXPECT_FLOAT_EQ(Area(indices, vertices), 12);
        std::reverse(corner.begin(), corner.end());
    }
    std::vector<int> indices;
    std::vector<Vector3> vertices;
    Triangulation::Triangulate({{0, 0}, {10, 0}, {10, 10}, {0, 10}},
                               {{{1, 1}, {3, 1}, {3, 3}, {1, 3}}, {{6, 6}, {6, 8}, {8, 8}, {8, 6}}}, indices, vertices);
    // 100 less two holes of 4 each. The holes wind in opposite directions, and the 12 vertices are
    // just the corners given, none added or doubled.
    EXPECT_FLOAT_EQ(Area(indices, vertices), 92);
    EXPECT_EQ(vertices.size(), 12u);
}

TEST(Triangulation, FindsAWayToHolesBehindOthers) {
    // The default seed is fixed, so each run tests the same 500 fields.
    std::minstd_rand chance;
    auto upTo = [&](unsigned most) { return static_cast<float>(1 + chance() % most); };
    for (int field = 0; field < 500; field++) {
        std::vector<Engine::Rect> rooms;
        std::vector<Triangulation::Outline> holes;
        float area = 400;
        while (holes.size() < 3) {
            // A room is 2 to 7 wide and high, and its hole is one smaller each way. As rooms don't
            // overlap, a free strip remains to the right of and above each hole. The farthest edge
            // is 12 + 7 = 19, inside the outline of 20.
            Engine::Rect room{upTo(12), upTo(12), 1 + upTo(6), 1 + upTo(6)};  // each has a path along two sides
            if (std::any_of(rooms.begin(), rooms.end(), [&](auto& other) { return other.Overlaps(room); })) continue;
            rooms.push_back(room);
            float left = room.x, bottom = room.y, right = room.Max().x - 1, top = room.Max().y - 1;
            holes.push_back({{left, bottom}, {right, bottom}, {right, top}, {left, top}});
            area -= (right - left) * (top - bottom);
        }
        std::vector<int> indices;
        std::vector<Vector3> vertices;
        Triangulation::Triangulate({{0, 0}, {20, 0}, {20, 20}, {0, 20}}, holes, indices, vertices);
        ASSERT_FLOAT_EQ(Area(indices, vertices), area) << "field " << field;
    }
}

TEST(PolygonArea, GivesPointsInside) {
    PolygonArea area({{0, 0}, {4, 0}, {4, 4}, {2, 4}, {2, 2}, {0, 2}});
    for (int i = 0; i < 200; i++) {
        Vector2 point = area.GetRandomPoint();
        // The last condition excludes the missing quarter, where x is below 2 and y above 2.
        EXPECT_TRUE(point.x >= 0 && point.x <= 4 && point.y >= 0 && point.y <= 4 && (point.x >= 2 || point.y <= 2));
    }
    EXPECT_THROW(PolygonArea({{0, 0}, {1, 1}}), std::invalid_argument);
}

TEST(OrbMeshUtil, MakesAGrid) {
    Mesh mesh = OrbMeshUtil::CreatePlane(2, 2, 1, 1, {.5f, .5f});
    EXPECT_EQ(mesh.vertices, (std::vector<Vector3>{{-.5f, -.5f}, {.5f, -.5f}, {-.5f, .5f}, {.5f, .5f}}));
    // Vertices run row by row from the lower left, and both triangles are wound clockwise with y
    // pointing up.
    EXPECT_EQ(mesh.triangles, (std::vector<int>{0, 2, 3, 0, 3, 1}));
}

TEST(BezierUtils, SamplesCurves) {
    EXPECT_EQ(BezierUtils::GetBeizerList({0, 0}, {1, 2}, {2, 0}, 1), (std::vector<Vector3>{{2, 0}}));
    // Halfway, the three points weigh 1/4, 1/2 and 1/4: x is 0.5 + 0.5 and y is 1.
    EXPECT_EQ(BezierUtils::CalculateCubicBezierPoint(.5f, {0, 0}, {1, 2}, {2, 0}), (Vector3{1, 1}));
    EXPECT_EQ(BezierUtils::Generate3rdBezierCurvePoints({{0, 0}, {1, 1}, {2, 0}, {3, 1}}).size(), 8u);
    EXPECT_EQ(BezierUtils::Generate3rdBezierCurvePoints({{0, 0}, {1, 1}}).size(), 2u);
}

TEST(IntegerExtend, KeepsLargeNumbersPositive) {
    // Read as a signed 16-bit number, 65535 would turn into -1.
    EXPECT_EQ(IntegerExtend::ToInt32Array({1, 65535}), (std::vector<int32_t>{1, 65535}));
}
