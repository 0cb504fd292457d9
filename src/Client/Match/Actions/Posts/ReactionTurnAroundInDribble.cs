using System.Numerics;
using ActionMode = Zanra.CharacterState.ActionMode;

namespace Zanra;

/// <summary>
/// A defender is drawn in and turned around by <see cref="TurnAroundIn"/>. The pass button, well timed, frees him.
/// </summary>
public sealed class ReactionTurnAroundInDribble : Footwork
{
    private const string DrawnInClip = "revise_reaction_TurnAroundIn_dribble";

    /// <summary>Seconds for which the turn may be on its way. Who ran on meanwhile would be turned somewhere else.</summary>
    private const float LongestWait = 0.5f;

    private static readonly ActionClips s_clips = new()
    {
        Items =
        [
            new(DrawnInClip, TurnAroundIn.PrepareWithBall),
            new(DrawnInClip, TurnAroundIn.PrepareWithoutBall),
            new("reaction_TurnAroundIn_dribble", TurnAroundIn.TurnWithBall),
            new("reaction_TurnAroundIn_move", TurnAroundIn.TurnWithoutBall),
        ],
    };

    /// <summary>By the attacker's clip, the seconds of it in which the defender can free himself.</summary>
    public readonly Dictionary<string, EventTime> collection = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// When he can free himself this time, on the match clock. Online his client has only the record.
    /// </summary>
    public EventTime timer => collection.TryGetValue(state.category ?? "", out EventTime window)
        ? new EventTime(state.time + window.startTime, state.time + window.endTime)
        : default;

    public override ID charBehavID => ID.ReactionTurnAroundInDribble;

    public override ActionClips clips => s_clips;

    protected override float endGrace => awaitsTurn ? LongestWait : base.endGrace;

    /// <summary>Online the attacker begins to turn when he has heard that he draws his defender in.</summary>
    private bool awaitsTurn => !GameModeHelper.singlePlay && state.actionmode == ActionMode.Prepare;

    public override bool Initialize()
    {
        collection.Clear();
        foreach (string clip in (string[])[TurnAroundIn.TurnWithBall, TurnAroundIn.TurnWithoutBall])
        {
            if (AnimEvent(clip, CharAnimEvents.inputAvailable) is { } opening)
            {
                collection[clip] = new EventTime(opening.time, AnimEventTime(clip, CharAnimEvents.inputUnavailable));
            }
        }

        return base.Initialize();
    }

    public override bool CanBehaviour() => true;

    // No button starts this reaction: the attacker's move does.
    public override void ProcessSingleBehaviour()
    {
    }

    public override void ProcessMultiBehaviour()
    {
    }

    /// <summary>Plays the defender's half of a phase of the move.</summary>
    /// <param name="category">The attacker's clip.</param>
    /// <param name="actionMode">The phase.</param>
    /// <param name="destination">What he faces; in the preparation also where he is drawn to.</param>
    public void StartReactionTurnAroundInDribble(string category, ActionMode actionMode, Vector3 destination)
    {
        animationInventory.SetCategory(category);
        BeginPairedClip(actionMode, animationInventory.CalcYaw(destination));
        if (actionMode == ActionMode.Prepare)
        {
            state.rootAnimScale = GetScale(destination);
        }

        Announce();
    }

    /// <summary>The stretch by which the present clip ends at a place.</summary>
    public Vec3 GetScale(Vector3 destination)
        => animationInventory.CalcScaleValueWithOutEvent(
            destination,
            new Vector3(stat.global.reaction_turnaround_in_scale),
            AnimationInventory.ScaleOption.XZ,
            constraint: false);

    /// <summary>Online the stretch comes from where the match is decided.</summary>
    public override Vec3? GetRootAnimScale() => state.rootAnimScale;

    public override void OnAnimEnd(string animState)
    {
        if (!awaitsTurn)
        {
            base.OnAnimEnd(animState);
        }
    }

    public override void OnCrossInputChanged(bool _passInput)
    {
        if (_passInput && state.actionmode != ActionMode.Prepare
            && timer.startTime < GameTime.local && GameTime.local < timer.endTime)
        {
            OnAnimEnd(state.charanim);
        }
    }

    public readonly record struct EventTime(float startTime, float endTime);
}
