using System.Collections;
using System.Numerics;
using Sideline;
using ActionMode = Zanra.CharacterState.ActionMode;
using ActionType = Zanra.CharacterState.ActionType;

namespace Zanra;

/// <summary>
/// A special move: the defender darts at the ball holder and swipes. If he is near enough then, he takes the ball or
/// knocks it loose.
/// </summary>
public class VimorDashSteal : CharacterBehaviour
{
    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballIn],
        Items =
        [
            new("vimor_dashSteal_dash", nameof(Type.Dash)) { Events = [CharAnimEvents.ghostOn, CharAnimEvents.ghostOff] },
            new("vimor_dashSteal_steal", nameof(Type.Steal)),
        ],
    };

    /// <summary>The two phases. The names are the categories of the inventory.</summary>
    public enum Type
    {
        Dash = 0,
        Steal = 1,
    }

    public override ID charBehavID => ID.VimorDashSteal;

    public override ActionClips clips => s_clips;

    public override bool comesInParts => true;

    private bool isDashing => state.actionmode == ActionMode.Prepare;

    /// <summary>One of the plain steal's presets of force, or none.</summary>
    private static PhysicsPreset.PhysicsPresetStruct? drawnKnock
        => PhysicsPreset.Current.SelectPreset(ID.Steal, (int)Steal.Mode.Steal);

    public override bool CanBehaviour()
        => ball.owner is { } holder && holder.team != character.team
            && Vector3.Distance(holder.position, position) < stat.global.dashSteal_Area
            && (GameModeHelper.isNotMainMode || gameManager.isDuringGame);

    public override void ProcessSingleBehaviour() => StartVimorDash();

    public override void ProcessMultiBehaviour() => StartVimorDash();

    /// <summary>The chance, in percent, that he keeps the ball that he gets at.</summary>
    public override float CalculateProbability() => stat.global.dashSteal_Owned;

    public override Vec3? GetRootAnimScale()
        => !server ? state.rootAnimScale
            : isDashing ? animationInventory.CalcScaleValue(
                ball.position, new Vector3(Define.VIMOR_DASH_STEAL_SCALE_FACTOR), AnimationInventory.ScaleOption.XZ,
                true)
            : Vector3.One;

    public override void Resolve(CharacterState record)
    {
        // In single play only the test at the swipe itself counts.
        if (record.actionmode == ActionMode.Start && (record.success || GameModeHelper.singlePlay))
        {
            Run(BallRequest(TimeOf(record, CharAnimEvents.ballIn), BallAt(record, CharAnimEvents.ballIn), record.yaw));
        }
    }

    /// <summary>Whether a swipe gets at the ball of a holder who stands at a place.</summary>
    public bool IsSuccessful(Vector3 position)
        => training?.GetRecorderMode() == Recorder.Mode.Play
            || (ball.owner?.state.behaviour is { } action && !CharacterBehaviourEx.IsShootAction(action)
                && (action == ID.Receive || !CharacterBehaviourEx.IsAction(action, ActionType.Pass))
                && Vector3.Distance(position, character.position) < Define.STEAL_LIMIT_DIST);

    public override void OnAnimEvent(string evt)
    {
        if (isDashing && evt == CharAnimEvents.ghostOn)
        {
            character.EnableMotionGhost(ID.None);
        }
        else if (isDashing && evt == CharAnimEvents.ghostOff)
        {
            character.DisableMotionGhost();
        }
    }

    public override void OnAnimEnd(string animState)
    {
        if (isDashing)
        {
            StartVimorSteal();
        }
        else
        {
            base.OnAnimEnd(animState);
        }
    }

    /// <summary>The effect shows once: alone at the door, and online with the dash, which the gauge disowns.</summary>
    public override void PlayStartFx(bool bVimor)
        => base.PlayStartFx(GameModeHelper.singlePlay ? bVimor && !isDashing : isDashing);

    /// <summary>A dash that is cut short never reaches the event that ends its trail.</summary>
    protected override void OnDisabled()
    {
        character.OrNull()?.DisableMotionGhost();
    }

    private void StartVimorDash()
    {
        Begin(Type.Dash, ActionMode.Prepare);
        state.success = true;
        PlaySpecialMove();
    }

    private void StartVimorSteal()
    {
        Begin(Type.Steal, ActionMode.Start);
        state.success = ball.owner is { } holder
            && IsSuccessful(holder.PredictPosition(TimeOf(state, CharAnimEvents.ballIn)));
        if (!GameModeHelper.singlePlay)
        {
            state.ballPos = BallAt(state, CharAnimEvents.ballIn);
            state.balltime = animationInventory.ballInTime;
            if (drawnKnock is { } preset)
            {
                state.ballVelocity = PhysicsPreset.Current.GetForceToAdd(preset, state.yaw);
                state.autoMove = preset.canRebound;
            }
        }

        PlaySpecialMove();
    }

    private void Begin(Type phase, ActionMode mode)
    {
        animationInventory.SetCategory(phase.ToString());
        BeginClip(position, ball.owner is { } holder ? animationInventory.CalcYaw(holder.position) : state.yaw);
        state.actionmode = mode;
        state.actiontype = ActionType.Steal;
        state.rootAnimScale = GetRootAnimScale();
        state.collision = true;
        state.autoMove = state.cancel = state.forceAnimPlay = state.forcedTracing = false;
        state.giveMeTheBall = state.isLongPass = state.shootmarked = false;
        state.ColideTarget = state.intercepter = state.markTarget = state.receiver = 0;
        state.lookTargetPos = Vector3.Zero;
        state.shootfutureposition = Vector3.Zero;
        state.shootpercent = 0;
    }

    private IEnumerator BallRequest(float ballInAt, Vector3 hand, float yaw)
    {
        yield return WaitForGameTime(ballInAt);
        if (state.behaviour != charBehavID || ball.owner is not { } holder || holder.team == character.team
            || !IsSuccessful(holder.position))
        {
            yield break;
        }

        ReportSuccess(charBehavID);
        if (RandomEx.Percent(CalculateProbability()))
        {
            ball.SendOwnBallRequest(charID, ballInAt, charBehavID);
        }
        else if (drawnKnock is { } preset)
        {
            ball.SendPhysicsBallRequest(
                charID, ballInAt, charBehavID, hand, PhysicsPreset.Current.GetForceToAdd(preset, yaw));
        }
    }
}
