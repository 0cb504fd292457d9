using System.Numerics;
using Sideline;
using ScaleOption = Zanra.AnimationInventory.ScaleOption;

namespace Zanra;

/// <summary>A special move: a block that reaches the shooter from far away, and drives the ball straight out.</summary>
public class VimorPowerBlock : ShotBlock
{
    /// <summary>The categories of the three timings, in the order in which they are tried.</summary>
    private static readonly Type[] s_timings = [Type.left, Type.shootbad, Type.shootgood];

    private static readonly ActionClips s_clips = TimedClips("vimor_power_block", "_01", "_02");

    public override ID charBehavID => ID.VimorPowerBlock;

    public override ActionClips clips => s_clips;

    public override float yaw => shooterYaw;

    public override float radius => stat.global.VimorPowerBlockForwardRadius;

    public override float angle => stat.global.VimorPowerBlockForwardAngle;

    public override float subRadius => stat.global.VimorPowerBlockSideRange;

    public override float subAngle => stat.global.VimorPowerBlockSideAngle;

    public override Vec3? scaleFailed => GetJumpRootAnimScale();

    /// <summary>Metres before the shooter at which a block that fails comes down.</summary>
    private static float jumpOffset => Define.VIMOR_POWER_BLOCK_JUMP_DEST_OFFSET;

    public override bool Initialize()
    {
        bool isReady = base.Initialize();
        m_BlockAndPassBehaviour = null;
        return isReady;
    }

    public override bool CanBehaviour()
        => (gameManager.isDuringGame || GameModeHelper.isNotMainMode) && !character.IsAttackTeam()
            && !ball.IsLooseBall();

    public override void SelectAnimation(Vector3 ballOutPosition, float radius, float yaw, float distance)
    {
        float shotTime = GetShootTime();
        foreach (Type timing in s_timings)
        {
            SelectCategory(type = timing);
            if (CanBlockOnTime(GameTime.local + animationInventory.ballInTime, shotTime, mode))
            {
                return;
            }
        }
    }

    public override Vec3? GetRootAnimScale()
    {
        ballOwner ??= ball.lastOwner;
        if (!server || ballOwner is null)
        {
            return base.GetRootAnimScale();
        }

        Vector3 target = ball.PredictPosition(GameTime.local + animationInventory.ballInTime, false);
        if (DebugUI.isOn)
        {
            DebugUI.Sphere("ballPosition", target, 0.25f, Color.White);
        }

        Vector3 range = new(Define.VIMOR_POWER_BLOCK_X, Define.VIMOR_POWER_BLOCK_Y, Define.SHOT_BLOCK_SCALE_Z);
        Vector3 scale = animationInventory.CalcScaleValue(target, yaw, range, ScaleOption.XYZ, false);
        return scale with { Y = MathF.Max(1, scale.Y) };
    }

    /// <summary>The stretch of a leap that ends between the shooter and the rim.</summary>
    public Vector3 GetJumpRootAnimScale()
    {
        if (ballOwner is null)
        {
            return Vector3.One;
        }

        Vector3 landing = ballOwner.position + (jumpOffset * VectorEx.Normalize(rim.Position - ballOwner.position));
        Vector3 range = new(
            Define.VIMOR_POWER_BLOCK_JUMP_SCALE_LIMIT_X,
            Define.VIMOR_POWER_BLOCK_JUMP_SCALE_LIMIT_Y,
            Define.VIMOR_POWER_BLOCK_JUMP_SCALE_LIMIT_Z);
        return animationInventory.CalcScaleValueWithOutEvent(landing, range, ScaleOption.XZ, false);
    }

    public override void JustJump()
    {
        SelectCategory(type = Type.shootgood);
        BeginClip(position.YZero(), yaw, animationInventory.name);
        state.rootAnimScale = GetJumpRootAnimScale();
        state.autoMove = state.collision = false;
        state.forceAnimPlay = true;
        if (!GameModeHelper.singlePlay)
        {
            state.success = character.m_bIsBlock = false;
            character.CharacterStopNow();
        }

        animationInventory.SetStateCategory();
        Announce();
    }

    public override Vector3 GetForceToAdd(out BallAnimation? ballAnimation, float yaw)
    {
        ballAnimation = null;
        PhysicsPreset presets = PhysicsPreset.Current;
        return presets.SelectPreset(charBehavID, (int)Type.forward, out selectedPhysicsPresetIndex) is { } preset
            ? presets.GetForceToAdd(preset, yaw)
            : Vector3.Zero;
    }

    /// <summary>A clip in three timings. A ball that sticks in the blocker's hand changes nothing about it.</summary>
    protected static ActionClips TimedClips(string clip, string second, string third) => new()
    {
        Events = [CharAnimEvents.ballIn],
        Items =
        [
            new(clip, nameof(Type.shootgood)),
            new(clip + second, nameof(Type.shootbad)),
            new(clip + third, nameof(Type.left)),
        ],
    };
}
