using System.Numerics;
using ScaleOption = Zanra.AnimationInventory.ScaleOption;

namespace Zanra;

/// <content>Choosing the jump by where the ball will be, and stretching it onto the ball.</content>
public partial class Rebound
{
    private static readonly Vector3 s_range = new(SCALE_VALUE, SCALE_Y_VALUE, SCALE_VALUE);
    private static readonly Vector3 s_replicaRange = new(SCALE_VALUE);
    private static readonly Vector3 s_failedRange = new(SCALE_FAILED_VALUE);

    public virtual void SelectAnimation()
    {
        Vector3 target = AnimEvent("rebound", AnimEvents.BallIn) is { } catching
            ? ball.PredictPosition(GameTime.local + catching.time, isPhysics)
            : ball.position;
        if (VectorEx.DistanceYZero(position, target) <= Define.REBOUND_ANIM_DISTANCE)
        {
            type = target.Y <= Define.REBOUND_ANIM_HEIGHT ? Type.low : Type.normal;
            return;
        }

        float facing = VectorEx.Yaw(Transform.Forward);
        type = IsInArcOfYaw(facing, target) ? Type.front
            : IsInArcOfYaw(facing + 90, target) ? Type.right
            : IsInArcOfYaw(facing + 180, target) ? Type.back
            : Type.left;
    }

    public bool IsInArcOfYaw(float yaw, Vector3 ballInPosition)
        => VectorEx.PointInArc(
            position.YZero(), Define.REBOUND_ANIM_MAX_RANGE, Define.REBOUND_ANIM_ANGLE, yaw, ballInPosition.YZero());

    public override Vec3? GetRootAnimScale()
    {
        AnimationInventory inventory = animationInventory;
        bool isReplica = !GameModeHelper.singlePlay && !server;
        if (isReplica && Enum.TryParse(state.category, out Type received))
        {
            inventory.SetCategory(state.category);
            type = received;
        }

        if (server && ball.state.behaviour == BallBehaviour.ID.SHOOT && !state.success)
        {
            return GetFailedRootAnimScale();
        }

        Vector3 target = ball.PredictPosition(GameTime.local + inventory.ballInTime, isPhysics);
        Vector3 scale = type switch
        {
            Type.normal => inventory.CalcScaleValue(target, s_range, ScaleOption.YZ, true),
            Type.fail when !server => inventory.CalcScaleValue(target, s_failedRange, ScaleOption.YZ, true),
            _ => inventory.CalcScaleValue(target, character.yaw, server ? s_range : s_replicaRange, ScaleOption.XYZ, true),
        };
        if (isReplica)
        {
            Vector3 landing = inventory.CalcScaleValueWithOutEvent(
                state.targetPosition.OrZero(), s_replicaRange, ScaleOption.XYZ, false);
            scale = landing with { Y = scale.Y };
        }

        return scale with { Y = MathF.Max(scale.Y, SCALE_MIN_VALUE) };
    }

    public Vec3 GetFailedRootAnimScale()
    {
        Vector3 target = ball.PredictPosition(state.time + animationInventory.ballInTime, isPhysics);
        Vector3 scale = animationInventory.CalcScaleValue(target, s_failedRange, ScaleOption.YZ, true);
        return scale with { Y = MathF.Max(scale.Y, SCALE_FAILED_MIN_VALUE) };
    }
}
