using System.Numerics;
using Sideline;
using Event = Zanra.CharacterAnimation.Event;

namespace Zanra;

/// <content>
/// Turns and stretches the current animation so that it reaches a rim, a receiver or a ball from where the character
/// is. It is fitted for one moment: when a dunk meets the rim, else when the ball leaves the hand, else when it comes
/// into it. Stretching lengthens the character's way and leaves the reach of his arm as it is.
/// </content>
public sealed partial class AnimationInventory
{
    public const float SCALE_MINIMUM_Y = 0.8f;
    public const float SCALE_MINIMUM_Z = 0;

    /// <summary>What a height is fitted against where the clip's own is of no use.</summary>
    private const float NoHeight = 0.01f;

    /// <summary>The axes along which an animation may be stretched.</summary>
    public enum ScaleOption
    {
        XYZ = 0,
        XZ = 1,
        YZ = 2,
        Y = 3,
        Z = 4,
    }

    private Vector3 Floor => character.position.YZero();

    /// <summary>The moment that the animation is fitted for, or none.</summary>
    public Event? SelectAvailableEvent() => current is { } item ? item.rimOut ?? item.ballOut ?? item.ballIn : null;

    public Event? SelectJumpEvent() => current?.jump;

    public Event? SelectPenetrationEvent() => current?.penetration;

    /// <summary>Keeps later yaws within so many degrees of the direction to another character, if any.</summary>
    public void SetYawConstrain(Character? lookTarget, float maxYaw)
    {
        data.yawConstrainedTarget = lookTarget;
        data.maxYaw = maxYaw;
    }

    /// <summary>Turns toward a target.</summary>
    public float CalcYaw(Vector3 targetPosition) => CalcYaw(targetPosition, character.position);

    public float CalcYaw(Vector3 targetPosition, Vector3 characterPosition)
    {
        if (data.yawConstrainedTarget == null)
        {
            return data.yaw = VectorEx.Yaw(targetPosition - characterPosition.YZero());
        }

        Vector3 toOther = data.yawConstrainedTarget.position - characterPosition.YZero();
        Vector3 toTarget = (targetPosition - characterPosition).YZero();
        float turn = VectorEx.SignedAngle(toOther, toTarget);
        return data.yaw = Clamp(turn, -data.maxYaw, data.maxYaw) + VectorEx.Yaw(toOther);
    }

    /// <summary>Turns so that the place where the ball leaves the hand lies toward the target.</summary>
    public float CalcLayupYaw(Vector3 targetPosition)
    {
        Event release = Required(current?.ballOut, CharAnimEvents.ballOut);
        return data.yaw = VectorEx.Yaw(targetPosition - character.position)
            - VectorEx.Yaw(release.ballPositionAnimSpace);
    }

    public Vector3 GetRootPositionInLocal() => KeyEvent().rootPosition * data.scale;

    public Vector3 GetRootPositionInWorld() => RootInWorld(SelectJumpEvent() ?? KeyEvent());

    public Vector3 GetRootJumpPositionInWorld() => RootInWorld(Required(SelectJumpEvent(), CharAnimEvents.jump));

    public Vector3 GetRootPositionInWorld(Vector3 targetPosition)
    {
        CalcYaw(targetPosition);
        return RootInWorld(KeyEvent());
    }

    public Vector3 GetHandPositionInLocal() => KeyEvent().ballPositionAnimSpaceWithScale(data.scale);

    /// <summary>
    /// The ball in the hand at the key moment. A motion that would leave the court begins further inside.
    /// </summary>
    public Vector3 GetHandPositionInWorld() => HandInWorld(KeyEvent(), Floor, data.yaw, data.scale);

    /// <summary>As <see cref="GetHandPositionInWorld()"/>, for any clip that is placed, turned and stretched.</summary>
    public static Vector3 HandInWorld(Event key, Vector3 floor, float yaw, Vector3 scale)
    {
        Vector3 hand = VectorEx.LocalToWorldPoint(floor, yaw, key.ballPositionAnimSpaceWithScale(scale));
        Stage stage = Stage.Current;
        Vector3 travel = Vector3.Abs(VectorEx.LocalToWorldVector(yaw, key.rootPosition));
        return hand + new Vector3(
            hand.X < stage.minX ? travel.X : hand.X > stage.maxX ? -travel.X : 0,
            0,
            hand.Z < stage.minZ ? travel.Z : hand.Z > stage.maxZ ? -travel.Z : 0);
    }

    public Vector3 GetHandPositionInWorld(Vector3 targetPosition) => GetHandPositionInWorld(targetPosition, Floor);

    public Vector3 GetHandPositionInWorld(Vector3 targetPosition, Vector3 characterPosition)
    {
        float yaw = CalcYaw(targetPosition);
        return VectorEx.LocalToWorldPoint(
            characterPosition, yaw, KeyEvent().ballPositionAnimSpaceWithScale(data.scale));
    }

    public static Vector3 GetWorldPosWithScale(Vector3 pivot, Vector3 localPos, float yaw, Vector3 scale)
        => VectorEx.LocalToWorldPoint(pivot.YZero(), yaw, localPos * scale);

    /// <summary>How far a way must be stretched along each axis to end at a target, within a range.</summary>
    /// <param name="root">The way.</param>
    /// <param name="rootTarget">Where it is to end.</param>
    /// <param name="scaleRange">The most that it may be stretched, forward and back.</param>
    /// <param name="scaleOption">The axes.</param>
    /// <param name="constraint">Never turn it back, and keep most of its height.</param>
    public Vector3 GetScale(
        Vector3 root, Vector3 rootTarget, Vector3 scaleRange, ScaleOption scaleOption, bool constraint)
    {
        bool fitX = scaleOption is ScaleOption.XYZ or ScaleOption.XZ;
        bool fitY = scaleOption is ScaleOption.XYZ or ScaleOption.YZ or ScaleOption.Y;
        bool fitZ = scaleOption is not ScaleOption.Y;
        return new Vector3(
            fitX ? Stretch(root.X, rootTarget.X, -scaleRange.X, scaleRange.X) : 1,
            fitY ? Stretch(root.Y, rootTarget.Y, constraint ? SCALE_MINIMUM_Y : -scaleRange.Y, scaleRange.Y) : 1,
            fitZ ? Stretch(root.Z, rootTarget.Z, constraint ? SCALE_MINIMUM_Z : -scaleRange.Z, scaleRange.Z) : 1);
    }

    /// <summary>Turns to a target and stretches the animation so that the ball in the hand reaches it.</summary>
    public Vector3 CalcScaleValue(
        Vector3 targetHandPosition, Vector3 scaleRange, ScaleOption scaleOption, bool constraint)
        => SelectAvailableEvent() is { } key
            ? Reach(targetHandPosition, CalcYaw(targetHandPosition), key, key.rootPosition, scaleRange, scaleOption,
                constraint)
            : data.scale;

    /// <summary>Stretches the animation, turned by a yaw, so that the ball in the hand reaches a target.</summary>
    public Vector3 CalcScaleValue(
        Vector3 targetHandPosition, float yaw, Vector3 scaleRange, ScaleOption scaleOption, bool constraint)
    {
        Event key = KeyEvent();
        return Reach(targetHandPosition, yaw, key, key.rootPosition, scaleRange, scaleOption, constraint);
    }

    /// <summary>
    /// As <see cref="CalcScaleValue(Vector3, Vector3, ScaleOption, bool)"/>, for the moment of breaking through.
    /// </summary>
    public Vector3 PenetrationScaleValue(
        Vector3 targetHandPosition, Vector3 scaleRange, ScaleOption scaleOption, bool constraint)
    {
        Event key = Required(SelectPenetrationEvent(), CharAnimEvents.penetration);
        float yaw = CalcYaw(targetHandPosition);
        return Reach(targetHandPosition, yaw, key, key.rootPosition, scaleRange, scaleOption, constraint);
    }

    /// <summary>
    /// As <see cref="CalcScaleValue(Vector3, Vector3, ScaleOption, bool)"/>, for a clip that stays on the floor.
    /// </summary>
    public Vector3 CalcScaleValuer_rootPositionYzero(
        Vector3 targetHandPosition, Vector3 scaleRange, ScaleOption scaleOption, bool constraint)
    {
        Event key = KeyEvent();
        Vector3 root = key.rootPosition with { Y = NoHeight };
        return Reach(targetHandPosition, CalcYaw(targetHandPosition), key, root, scaleRange, scaleOption, constraint);
    }

    /// <summary>
    /// As <see cref="CalcScaleValue(Vector3, Vector3, ScaleOption, bool)"/>, for a character who is off the floor.
    /// </summary>
    public Vector3 CalcScaleValueInAir(
        Vector3 targetHandPosition, float predictedYaw, Vector3 scaleRange, ScaleOption scaleOption, bool constraint)
    {
        Event key = KeyEvent();
        Vector3 hand = VectorEx.LocalToWorldPoint(character.position, predictedYaw, key.ballPosition);
        Vector3 rootTarget = VectorEx.WorldToLocalPoint(hand, CalcYaw(targetHandPosition), targetHandPosition);
        return data.scale = GetScale(key.rootPosition, rootTarget, scaleRange, scaleOption, constraint);
    }

    /// <summary>Stretches the animation so that it leaves the character at a destination.</summary>
    public Vector3 CalcScaleValueWithOutEvent(
        Vector3 destination, Vector3 scaleRange, ScaleOption scaleOption, bool constraint)
    {
        CharacterState state = character.state;
        Vector3 rootTarget = VectorEx.WorldToLocalPoint(state.position!, state.yaw, destination);
        Vector3 root = FindAnimation(name)?.GetRootPositionByRatio(1) ?? Vector3.Zero;
        if (DebugUI.isOn)
        {
            DebugUI.Sphere("rootLocalCharacterPosition", root, 0.15f, new Color(0, 0, 0));
            DebugUI.Sphere("rootLocalCharacterDestination", rootTarget, 0.15f, new Color(1, 0, 1));
        }

        return data.scale = GetScale(root, rootTarget, scaleRange, scaleOption, constraint);
    }

    /// <summary>Stretches the way from the previous state to a point so that it leads to another one.</summary>
    public Vector3 CalcScaleValueWithOutEvent(
        Vector3 departure, Vector3 destination, Vector3 scaleRange, ScaleOption scaleOption, bool constraint)
    {
        Vector3 start = character.prevState.position!;
        float yaw = character.state.yaw;
        Vector3 root = VectorEx.WorldToLocalPoint(start, yaw, departure);
        Vector3 rootTarget = VectorEx.WorldToLocalPoint(start, yaw, destination);
        return data.scale = GetScale(root, rootTarget, scaleRange, scaleOption, constraint);
    }

    private static float Stretch(float root, float target, float low, float high)
        => root == 0 ? 1 : Clamp(target / root, low, high);

    /// <summary>The lower bound wins where the bounds cross.</summary>
    private static float Clamp(float value, float low, float high) => value < low ? low : value > high ? high : value;

    private Vector3 Reach(
        Vector3 target, float yaw, Event key, Vector3 root, Vector3 scaleRange, ScaleOption scaleOption,
        bool constraint)
    {
        Vector3 rootTarget = VectorEx.WorldToLocalPoint(Floor, yaw, target) - key.ballPosition;
        return data.scale = GetScale(root, rootTarget, scaleRange, scaleOption, constraint);
    }

    private Vector3 RootInWorld(Event moment)
        => GetWorldPosWithScale(character.position, moment.rootPosition, data.yaw, data.scale);

    private Event KeyEvent() => Required(SelectAvailableEvent(), "rim_out, ball_out or ball_in");

    private Event Required(Event? moment, string eventName)
        => moment ?? throw new InvalidOperationException(
            $"The animation \"{name}\" of category \"{m_StrCurCategory}\" has no event {eventName}.");
}
