using System.Numerics;
using ActionMode = Zanra.CharacterState.ActionMode;

namespace Zanra;

/// <summary>The partner of the lift dunk runs in between dunker and rim, and lifts him.</summary>
public class CoupleLiftStand : CharacterBehaviour
{
    public const string RUN = "run";
    public const string LIFT = "lift";

    private static readonly ActionClips s_clips = new()
    {
        Items = [new("couple_liftstand_run", RUN), new("couple_liftstand_lift", LIFT)],
    };

    public override ID charBehavID => ID.CoupleLiftStand;

    public override ActionClips clips => s_clips;

    /// <summary>Without a dunker there is no place to run to.</summary>
    public override bool CanBehaviour() => ball.owner != null;

    public override void ProcessSingleBehaviour() => StartCoupleLiftStandRun();

    public override void ProcessMultiBehaviour() => StartCoupleLiftStandRun();

    public override Vec3? GetRootAnimScale()
        => state.actionmode != ActionMode.Prepare ? (Vec3)Vector3.Zero
            : server ? state.rootAnimScale
            : ScaleToward(state.targetPosition.OrZero(), Define.COUPLE_LIFT_STAND_REMOTE_SCALE);

    public override void OnAnimEnd(string animState)
    {
        if (!server)
        {
            return;
        }

        if (state.category == RUN)
        {
            StartCoupleLiftStandLift();
        }
        else
        {
            base.OnAnimEnd(animState);
        }
    }

    private void StartCoupleLiftStandRun()
    {
        if (ball.owner is { } dunker)
        {
            Vector3 destination = GetDestination(dunker);
            BeginPart(RUN, ActionMode.Prepare, destination);
            state.rootAnimScale = ScaleToward(destination, Define.COUPLE_LIFT_STAND_SCALE);
            PlayPart();
        }
    }

    private void StartCoupleLiftStandLift()
    {
        BeginPart(LIFT, ActionMode.Start, rim.Position);
        PlayPart();
    }

    private Vector3 GetDestination(Character dunker)
        => (rim.Position + (VectorEx.Normalize(dunker.position - rim.Position) * Define.COUPLE_LIFT_STAND_DESTINATION))
            .YZero();

    private Vector3 ScaleToward(Vector3 destination, float most)
        => animationInventory.CalcScaleValueWithOutEvent(
            destination, new Vector3(most), AnimationInventory.ScaleOption.XYZ, false);

    private void BeginPart(string category, ActionMode mode, Vector3 facing)
    {
        animationInventory.SetCategory(category);
        BeginClip(position, animationInventory.CalcYaw(facing));
        state.actionmode = mode;
        state.actiontype = CharacterState.ActionType.Dribble;
        state.collision = false;
    }

    private void PlayPart()
    {
        Announce();
        animationInventory.Reset();
    }
}
