using System.Numerics;

/// <summary>Curves through two points that others pull; beyond 0 and 1 they go on.</summary>
public static class Bezier
{
    /// <summary>A straight line.</summary>
    public static Vector3 BezierCurve(Vector3 P0, Vector3 P1, float t) => ((1 - t) * P0) + (t * P1);

    /// <summary>A curve that one point pulls.</summary>
    public static Vector3 BezierCurve(Vector3 P0, Vector3 P1, Vector3 P2, float t)
        => ((1 - t) * BezierCurve(P0, P1, t)) + (t * BezierCurve(P1, P2, t));

    /// <summary>A curve that two points pull.</summary>
    public static Vector3 BezierCurve(Vector3 P0, Vector3 P1, Vector3 P2, Vector3 P3, float t)
        => ((1 - t) * BezierCurve(P0, P1, P2, t)) + (t * BezierCurve(P1, P2, P3, t));
}
