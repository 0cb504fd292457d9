using System.Numerics;

namespace Zanra;

/// <summary>A recorded pass between two real pairs of hands: turned upright and shifted at both ends.</summary>
public readonly struct PassPath
{
    private readonly BallAnimation _anim;
    private readonly Quaternion _turn;
    private readonly Vector3 _startShift;
    private readonly Vector3 _endShift;

    public PassPath(BallAnimation anim, Vector3 start, Vector3 end)
    {
        _anim = anim;
        Vector3 first = anim.GetPositionByNormalized(0);
        Vector3 last = anim.GetPositionByNormalized(1);
        _turn = QuaternionEx.Euler(0, VectorEx.Yaw(end - start) - VectorEx.Yaw(last - first), 0);
        _startShift = start - Vector3.Transform(first, _turn);
        _endShift = end - Vector3.Transform(last, _turn);
    }

    /// <summary>Where the ball is.</summary>
    /// <param name="progress">From 0 to 1.</param>
    /// <param name="onArc">The two shifts blend on an arc about the origin, not on a line.</param>
    /// <param name="isLifted">The shift never lowers the recorded path.</param>
    public Vector3 GetPosition(float progress, bool onArc, bool isLifted)
    {
        Vector3 shift = onArc
            ? Slerp(_startShift, _endShift, progress)
            : Vector3.Lerp(_startShift, _endShift, progress);
        if (isLifted)
        {
            shift.Y = MathF.Max(0, shift.Y);
        }

        return Vector3.Transform(_anim.GetPositionByNormalized(progress), _turn) + shift;
    }

    public Quaternion GetRotation(float progress) => _turn * _anim.GetRotationByNormalized(progress);

    private static Vector3 Slerp(Vector3 from, Vector3 to, float part)
    {
        float length = float.Lerp(from.Length(), to.Length(), part);
        float angle = VectorEx.Angle2(from, to) * MathF.PI / 180;
        if (angle < 1e-4f)
        {
            return Vector3.Lerp(from, to, part);
        }

        Vector3 way = (Vector3.Normalize(from) * MathF.Sin((1 - part) * angle))
            + (Vector3.Normalize(to) * MathF.Sin(part * angle));
        return way * (length / MathF.Sin(angle));
    }
}
