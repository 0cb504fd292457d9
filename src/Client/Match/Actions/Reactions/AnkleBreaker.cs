using System.Numerics;

namespace Zanra;

/// <summary>
/// A defender stumbles or flinches at a ball handler's move. The same component is the handler's means to cause that.
/// </summary>
public sealed partial class AnkleBreaker : CharacterBehaviour
{
    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Items = [new("ankle_break_short", nameof(Type.AnkleBreak)), new("startled", nameof(Type.Startled))],
    };

    /// <summary>The first two are reactions; the first and the last are kinds of window.</summary>
    public enum Type
    {
        AnkleBreak = 0,
        Startled = 1,
        Hard = 2,
        Freeze = 3,
    }

    public override ID charBehavID => ID.AnkleBreaker;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour() => StartBreakingAnkle(rim.Position, Type.AnkleBreak, isLeft: false);

    public override void ProcessMultiBehaviour()
    {
        // The match server starts the reaction.
    }

    public override void OnBegun()
    {
        CallOut();
        Sound.Play("crash", character);
    }

    /// <summary>Has this character, a defender, stumble or flinch with his face to a place.</summary>
    public void StartBreakingAnkle(Vector3 targetPosition, Type type, bool isLeft)
    {
        if (!GameModeHelper.decides || GameModeHelper.isBasicTraining || IsImmuneToAnkleBreak())
        {
            return;
        }

        if (type is Type.AnkleBreak or Type.Startled)
        {
            animationInventory.SetCategory(type.ToString(), isLeft);
        }

        BeginClip(position.YZero(), VectorEx.Yaw(targetPosition - position));
        Announce();
        animationInventory.Reset();
    }

    private bool IsImmuneToAnkleBreak()
        => character.helper.IsMentorBehaviourEnabled(MentorBehaviour.ID.ImmuneAnkleBreak)
            || RandomEx.Percent(100 * character.GetApplySpecificStat(MentorBehaviour.ID.IgnoreAnkleBreakPrb, 0));
}
