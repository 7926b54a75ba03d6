/*
 * Evaluates Bezier curves and their derivatives as weighted sums of the control points, and
 * samples them into point lists. The number of control points picks the overload: three for a
 * quadratic curve, four for a cubic one. The list builders all go through the point functions, the
 * 2D ones by way of Vector3. The parameter t runs from 0 at the first point to 1 at the last and
 * isn't clamped.
 */
#include "OrbFramework/Util/Toolbox/BezierUtils.h"

namespace OrbFramework {

using Engine::Vector2;
using Engine::Vector3;

Vector3 BezierUtils::CalculateCubicBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2) {
    float u = 1 - t;
    // The weights add up to 1: at t = .5 they are .25, .5 and .25.
    return p0 * (u * u) + p1 * (2 * t * u) + p2 * (t * t);
}

Vector3 BezierUtils::CalculateCubicBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) {
    float u = 1 - t;
    return p0 * (u * u * u) + p1 * (3 * t * u * u) + p2 * (3 * t * t * u) + p3 * (t * t * t);
}

Vector3 BezierUtils::CalculateCubicBezuerAngle(float t, Vector3 p0, Vector3 p1, Vector3 p2) {
    // The derivative of the three-point curve by t. Its weights add up to 0, and at t = 0 it is 2
    // * (p1 - p0). It isn't normalized.
    return p0 * (-2 * (1 - t)) + p1 * (2 * (1 - 2 * t)) + p2 * (2 * t);
}

Vector3 BezierUtils::CalculateCubicBezuerAngle(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) {
    float u = 1 - t;
    // The same for four points: 3 * (p1 - p0) at t = 0 and 3 * (p3 - p2) at t = 1.
    return p0 * (-3 * u * u) + p1 * (3 * (u * u - 2 * t * u)) + p2 * (3 * (2 * t * u - t * t)) + p3 * (3 * t * t);
}

template <class Curve>
static std::vector<Vector3> Sample(int count, Curve curve) {
    std::vector<Vector3> points;
    // Counting from 1 leaves out the start point: a count of 4 gives t = .25, .5, .75 and 1. A
    // count of 0 or less gives an empty list.
    for (int i = 1; i <= count; i++) points.push_back(curve(static_cast<float>(i) / static_cast<float>(count)));
    return points;
}

std::vector<Vector3> BezierUtils::GetBeizerList(Vector3 p0, Vector3 p1, Vector3 p2, int segmentNum) {
    return Sample(segmentNum, [&](float t) { return CalculateCubicBezierPoint(t, p0, p1, p2); });
}

std::vector<Vector3> BezierUtils::GetBeizerList(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, int segmentNum) {
    return Sample(segmentNum, [&](float t) { return CalculateCubicBezierPoint(t, p0, p1, p2, p3); });
}

Vector2 BezierUtils::BezierCurvePoint(const std::vector<Vector2>& points, int startIndex, float t) {
    auto i = static_cast<size_t>(startIndex);
    // Needs two more points after startIndex; at() throws std::out_of_range if they aren't there
    // or the index is negative.
    return CalculateCubicBezierPoint(t, points.at(i), points.at(i + 1), points.at(i + 2));
}

std::vector<Vector2> BezierUtils::Generate3rdBezierCurvePoints(const std::vector<Vector2>& points) {
    std::vector<Vector2> curve;
    // The window of three moves on by one point, so 4 points make 2 windows and 8 curve points, at
    // t = 0, 1/3, 2/3 and 1 of each.
    for (int start = 0; start + 2 < static_cast<int>(points.size()); start++)
        for (int i = 0; i <= 3; i++) curve.push_back(BezierCurvePoint(points, start, static_cast<float>(i) / 3));
    return curve.empty() ? points : curve;
}

}
