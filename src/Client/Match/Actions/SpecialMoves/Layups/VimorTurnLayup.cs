using System.Numerics;
using ScaleOption = Zanra.AnimationInventory.ScaleOption;

namespace Zanra;

/// <summary>The special layup with a full turn in the air, to the side that the stick shows.</summary>
public class VimorTurnLayup : CharacterBehaviour
{
    private static readonly Vector3 s_stretch = new(2);

    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Events = [CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items = ["vimorturnlayup"],
    };

    /// <summary>The flight of the running layup.</summary>
    public BallAnimation? ballAnimation;

    public enum Direction
    {
        Left = 0,
        Right = 1,
    }

    public override ID charBehavID => ID.VimorTurnLayup;

    public override ActionClips clips => s_clips;

    public Direction direction => stickAngle < 0 ? Direction.Left : Direction.Right;

    private Layup? layup => skill.GetZanraBehaviour<Layup>();

    public override bool CanBehaviour() => ownsBall && IsWithinCorrectArea();

    public override void ProcessSingleBehaviour() => StartVimorTurnLayup();

    public override void ProcessMultiBehaviour() => StartVimorTurnLayup();

    public override void Resolve(CharacterState record)
    {
        // In single play the start has rolled already, because it fits the jump to the flight.
        if ((GameModeHelper.singlePlay ? ballAnimation : Roll(RootAt(record, CharAnimEvents.jump))) is { } flight)
        {
            Vector3 hand = BallAt(record, CharAnimEvents.ballOut);
            record.ballPos = hand;
            SendDecidedShot(BallBehaviour.Type.LAYUP, flight, flight.goalIn, TimeOf(record, CharAnimEvents.ballOut), hand);
        }
    }

    public override Vec3? GetRootAnimScale()
    {
        if (!server)
        {
            if (FindReceivedFlight(charBehavID) is not { } received)
            {
                return state.rootAnimScale;
            }

            ballAnimation = received;
        }

        return layup?.GetLayupTargetPosition(ballAnimation, Define.LAYUP_SCALE_FAR_DIST) is { } target
            ? animationInventory.CalcScaleValue(target, s_stretch, ScaleOption.YZ, true)
            : Vector3.One;
    }

    private BallAnimation? Roll(Vector3 takeOff)
    {
        float percent = CalculateProbability();
        bool goalIn = RollGoal(percent);
        return BallAnimation.Find(BallBehaviour.Type.LAYUP, (int)stat.level, takeOff, goalIn, percent);
    }

    private void StartVimorTurnLayup()
    {
        animationInventory.SetCategory(nameof(ID.VimorTurnLayup), direction == Direction.Left);
        Vector3 release = Stage.Current.GetLinealToRim(position.YZero(), Define.LAYUP_SCALE_FAR_DIST);
        animationInventory.CalcScaleValue(release, s_stretch, ScaleOption.XYZ, false);
        float yaw = animationInventory.CalcYaw(rim.Position);
        ballAnimation = Roll(animationInventory.GetRootJumpPositionInWorld());
        BeginSpecialMove(null, yaw);
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
        }
        else
        {
            animationInventory.SetStateCategory();
        }

        Announce();
        animationInventory.Reset();
    }
}
