using System.Numerics;
using Sideline;
using Event = Zanra.CharacterAnimation.Event;

namespace Zanra;

/// <content>
/// Whether an animation that takes the ball out of the air can reach it. Times are on the match clock.
/// </content>
public sealed partial class AnimationInventory
{
    /// <summary>Whether the hand, on its way to the ball, passes a point closely enough.</summary>
    public bool CanCatchTheBall(
        Vector3 target, float currentTime, float yaw, Vector3 scale, float handRange, CharacterBehaviour.ID id)
    {
        Event catching = Required(current?.ballIn, CharAnimEvents.ballIn);
        Vector3 root = catching.rootPosition * scale;
        Vector3 hand = root + catching.ballPosition;
        Vector3 point = VectorEx.WorldToLocalPoint(character.position, yaw, target);
        point = Stage.Current.ZBoundStageInBall(character, point, false, false);
        float distance = DistanceToSegment(point, root, hand);
        if (DebugUI.isOn)
        {
            ShowCatch(point, hand, yaw, distance, handRange);
        }

        return distance <= handRange;
    }

    /// <summary>
    /// How far, squared, the ball will pass from the hand of a character who turns to it and reaches for it.
    /// </summary>
    /// <param name="target">The ball.</param>
    /// <param name="item">The animation.</param>
    /// <param name="position">Where the character is.</param>
    /// <param name="currentDuration">When the animation would begin.</param>
    /// <param name="Debug">Show both places.</param>
    public static float DistSqrBetweenBallInHandAndBall(
        Ball target, Item item, Vector3 position, float currentDuration, bool Debug)
    {
        Event catching = item.ballIn!;
        Vector3 ball = target.PredictPosition(catching.time + currentDuration, false);
        Vector3 hand = VectorEx.LocalToWorldPoint(
            position.YZero(), VectorEx.Yaw(ball - position), catching.ballPositionAnimSpace);
        if (Debug)
        {
            DebugShape.Sphere("ball_" + item.name, 0.12f, ball).Color(new Color(1, 0, 0));
            DebugShape.Sphere("hand_" + item.name, 0.2f, hand).Color(new Color(0, 0, 1));
        }

        Vector3 miss = ball - hand;
        miss.Y = MathF.Max(0, miss.Y);
        return miss.LengthSquared();
    }

    /// <summary>
    /// Whether an animation meets the ball in time and closer than the closest so far, which it then becomes.
    /// </summary>
    public static bool IsNearestWhenBallInTime(
        Ball target, Item item, Vector3 pos, float currentDuration, float shootTime, float checkTimeDuration,
        ref float minDistSqr)
    {
        float catchTime = item.ballIn!.time + currentDuration;
        float distSqr = DistSqrBetweenBallInHandAndBall(target, item, pos, currentDuration, false);
        if (catchTime <= shootTime || catchTime >= shootTime + checkTimeDuration || distSqr >= minDistSqr)
        {
            return false;
        }

        minDistSqr = distSqr;
        return true;
    }

    /// <summary>Chooses the category whose animation meets the flying ball best.</summary>
    public string SelectNearestAnimationWhenShoot(
        Ball target, float currentTime, float shotTime, float checkDuration, string[] Categories)
    {
        float minDistSqr = float.PositiveInfinity;
        Item? best = null;
        foreach (string category in Categories)
        {
            if (GetItem(category) is { ballIn: not null } item && IsNearestWhenBallInTime(
                target, item, character.position, currentTime, shotTime, checkDuration, ref minDistSqr))
            {
                best = item;
            }
        }

        if (best is null)
        {
            return "Animations are not exist";
        }

        SetCategory(best.name);
        return best.name;
    }

    public static float DistanceToSegment(Vector3 point, Vector3 from, Vector3 to)
    {
        Vector3 way = to - from;
        float length = way.LengthSquared();
        float share = length > 0 ? Math.Clamp(Vector3.Dot(point - from, way) / length, 0, 1) : 0;
        return Vector3.Distance(point, from + (way * share));
    }

    private void ShowCatch(Vector3 point, Vector3 hand, float yaw, float distance, float handRange)
    {
        Vector3 ballPlace = VectorEx.LocalToWorldPoint(character.position, yaw, point);
        Vector3 handPlace = Stage.Current.ZBoundStageInBall(
            character, VectorEx.LocalToWorldPoint(character.position, yaw, hand), false, false);
        DebugUI.Sphere("catchBallPos", ballPlace, 0.1f, new Color(0.73f, 0.33f, 0.83f));
        DebugUI.Text("catchBallDistance", distance, false);
        DebugUI.Sphere("catchBallArea", handPlace, handRange * 0.5f, new Color(0.85f, 0.75f, 0.85f, 0.2f));
    }
}
