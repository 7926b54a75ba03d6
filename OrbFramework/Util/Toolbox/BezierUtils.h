#pragma once

#include "Engine/Core/Math.h"

#include <vector>

namespace OrbFramework {

// Curves through their first and last point: three points make a quadratic one, four a cubic one.
class BezierUtils {
public:
    using Vector2 = Engine::Vector2;
    using Vector3 = Engine::Vector3;

    static Vector3 CalculateCubicBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2);
    static Vector3 CalculateCubicBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3);
    // The direction of the curve, as long as it is fast there.
    static Vector3 CalculateCubicBezuerAngle(float t, Vector3 p0, Vector3 p1, Vector3 p2);
    static Vector3 CalculateCubicBezuerAngle(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3);
    // Points at equal steps, without the first of the curve, with its last.
    static std::vector<Vector3> GetBeizerList(Vector3 p0, Vector3 p1, Vector3 p2, int segmentNum);
    static std::vector<Vector3> GetBeizerList(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, int segmentNum);

    static Vector2 BezierCurvePoint(const std::vector<Vector2>& points, int startIndex, float t);
    // Four points of the curve of each three neighbours; fewer than three points come back as they are.
    static std::vector<Vector2> Generate3rdBezierCurvePoints(const std::vector<Vector2>& points);
};

}
