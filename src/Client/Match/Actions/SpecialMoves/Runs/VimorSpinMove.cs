using Sideline;

namespace Zanra;

/// <summary>A special move: the dribbler whirls past his defender, or away from him.</summary>
public class VimorSpinMove : GhostRun
{
    private const string LeftClip = "spinmove_left";
    private const string RightClip = "spinmove_right";
    private const string BackClip = "spinmove_back";

    private static readonly ActionClips s_clips = new() { ByName = [LeftClip, RightClip, BackClip] };

    /// <summary>When the last spin ended, in played seconds since start-up.</summary>
    private double lastTime = double.NegativeInfinity;

    public override ID charBehavID => ID.VimorSpinMove;

    public override ActionClips clips => s_clips;

    private bool isCoolDown => Time.Played < lastTime + Define.VIMOR_SPIN_MOVE_COOL_TIME;

    public override bool CanBehaviour() => ownsBall && !isCoolDown;

    public override void ProcessSingleBehaviour() => StartVimorSpinMove();

    public override void ProcessMultiBehaviour()
    {
        StartVimorSpinMove();
        DisableInputForSeconds(GetAnimLength(state.motionstate));
    }

    public string GetAnimationByMoveInput()
        => stickSector == StickSector.AwayFromRim ? BackClip : stickAngle > 0 ? RightClip : LeftClip;

    public override void OnAnimEnd(string animState) => DribbleOrRunOn();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (isRunning)
        {
            positioner.Rotate(yawToRim);
        }
    }

    protected override void OnDisabled()
    {
        lastTime = isRunning ? Time.Played : lastTime;
        base.OnDisabled();
    }

    private void StartVimorSpinMove()
    {
        BeginClip(position.YZero(), yawToRim, GetAnimationByMoveInput());
        state.forceAnimPlay = false;
        state.collision = true;
        PlaySpecialMove();
    }
}
