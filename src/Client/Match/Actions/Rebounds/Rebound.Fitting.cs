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
        type = JumpFor(character, isPhysics);
        if (DebugUI.isOn)
        {
            DebugUI.Text(character.Transform, "Animation", type);
        }
    }

    /// <summary>The jump that takes a player to where the ball will be when his hands are up.</summary>
    public static Type JumpFor(Character player, bool isPhysics)
    {
        Ball ball = Ball.Current;
        CharacterAnimation? jump = CharacterAnimation.Find(player.table!.bodyShape, "rebound");
        Vector3 target = jump?.FindEvent(CharAnimEvents.ballIn) is { } catching
            ? ball.PredictPosition(GameTime.local + catching.time, isPhysics)
            : ball.position;
        Vector3 place = player.position.YZero();
        if (DebugUI.isOn)
        {
            ShowWay(player, target);
        }

        if (VectorEx.DistanceYZero(place, target) <= Define.REBOUND_ANIM_DISTANCE)
        {
            return target.Y <= Define.REBOUND_ANIM_HEIGHT ? Type.low : Type.normal;
        }

        float facing = VectorEx.Yaw(player.Transform.Forward);
        return IsInArcOfYaw(place, facing, target) ? Type.front
            : IsInArcOfYaw(place, facing + 90, target) ? Type.right
            : IsInArcOfYaw(place, facing + 180, target) ? Type.back
            : Type.left;
    }

    private static bool IsInArcOfYaw(Vector3 place, float yaw, Vector3 ballInPosition)
    {
        if (DebugUI.isOn)
        {
            DebugUI.CircularSector(
                nameof(IsInArcOfYaw), place, Define.REBOUND_ANIM_MAX_RANGE, Define.REBOUND_ANIM_ANGLE, yaw);
            DebugUI.Sphere(nameof(ballInPosition), ballInPosition, 0.15f, new Sideline.Color(1, 1, 0));
        }

        return VectorEx.PointInArc(
            place, Define.REBOUND_ANIM_MAX_RANGE, Define.REBOUND_ANIM_ANGLE, yaw, ballInPosition.YZero());
    }

    private static void ShowWay(Character player, Vector3 target)
    {
        Vector3 forward = player.Transform.Forward;
        DebugUI.Line("ReboundFrom", player.position, target);
        DebugUI.Line("ReboundTo", player.position, player.position + forward);
        DebugUI.Text(
            player.Transform, "ReboundAngle", VectorEx.SignedAngle((target - player.position).YZero(), forward.YZero()));
    }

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
            _ => inventory.CalcScaleValue(
                target, character.yaw, server ? s_range : s_replicaRange, ScaleOption.XYZ, true),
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
