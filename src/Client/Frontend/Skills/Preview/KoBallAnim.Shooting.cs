using System.Numerics;
using Zanra;

/// <content>The flight out of any hand into any rim.</content>
public sealed partial class KoBallAnim
{
    public static KoBallAnim? Find(string name) => KoAnimManager.instance.FindBallAnim(name);

    public static KoBallAnim? Find(Type type, Vector3 position, bool goalIn, float goalInPercent)
        => KoAnimManager.instance.FindBallAnim(type, position, goalIn, goalInPercent);

    public static KoBallAnim? Find(Type type, bool goalIn, float goalInPercent)
        => KoAnimManager.instance.FindBallAnim(type, goalIn, goalInPercent);

    /// <summary>Begins at a place, and joins the recorded path at the first touch of anything.</summary>
    public Vector3 GetShootBallPosition(float time, Vector3 start)
        => GetPosition(time) + ((start - startPosition) * Freedom(time));

    /// <summary>The same into a rim, for a throw that scores; nowhere for any other.</summary>
    public Vector3 GetShootBallPosition(float time, Vector3 start, Vector3 rim)
    {
        if (FindEvent(BallAnimation.Event.GoalIn) is not { } goal)
        {
            return Vector3.Zero;
        }

        Vector3 shift = rim - GetPosition(goal.time);
        return GetPosition(time) + ((start - KoVectorEx.Y_Zero(shift) - startPosition) * Freedom(time)) + shift;
    }

    /// <summary>The recorded spin, turned to the direction from which the ball really comes.</summary>
    public Quaternion GetShootBallRotation(float time, Vector3 start, Vector3 rim)
    {
        float yaw = KoVectorEx.SignedAngle(
            KoVectorEx.Y_Zero(startPosition - rim), KoVectorEx.Y_Zero(start - rim), Vector3.UnitY);
        return QuaternionEx.Euler(0, yaw, 0) * GetRotation(time);
    }

    /// <summary>How much of the way from its own start is left: 1 in the hand, 0 from the first touch on.</summary>
    private float Freedom(float time)
    {
        float joins = GetFirstCollisionEvent()?.time ?? duration;
        return joins <= 0 ? 0 : 1 - Math.Clamp(time / joins, 0, 1);
    }
}
