using Sideline;

namespace Zanra;

/// <summary>A driver snaps the ball across his body and goes on to the other side.</summary>
/// <remarks>Its clips are named after the side of the drive that they leave.</remarks>
public sealed class Crossover : Footwork
{
    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Events =
        [
            CharAnimEvents.crossOverEnabled, CharAnimEvents.crossOverDisabled,
            CharAnimEvents.ankleBreakEnabled, CharAnimEvents.ankleBreakDisabled,
        ],
        Items = [new("crossover") { HasLevel2 = true }],
    };

    public override ID charBehavID => ID.Crossover;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour() => StartCrossover();

    public override void ProcessMultiBehaviour() => StartCrossover();

    public void StartCrossover()
    {
        animationInventory.SetCategory(nameof(ID.Crossover), droveLeft);
        BeginClip(position.YZero(), yawToRim);
        if (GameModeHelper.singlePlay)
        {
            ReportStyle(GetAnimLength(state.charanim));
        }
        else
        {
            DisableInputForSeconds(GetAnimLength(state.charanim));
        }

        Announce();
        if (server)
        {
            OpenCrossOverWindow();
        }

        animationInventory.Reset();
    }

    /// <summary>A copy opens its window only here: the drive, which is left after the start, closes all.</summary>
    public override void Resolve(CharacterState record)
    {
        if (!server)
        {
            OpenCrossOverWindow();
        }
    }

    /// <summary>A defender who has kept his feet so far gets a second window, for the other side.</summary>
    public override void OnAnimEvent(string evt)
    {
        if (evt == CharAnimEvents.ankleBreakDisabled && currentAnimation is not null)
        {
            float crossed = CurrAnimEventTime(CharAnimEvents.crossOverDisabled);
            ankleBreaker?.BreakAnkles(
                CurrAnimEventTime(CharAnimEvents.ankleBreakEnabled) - crossed,
                CurrAnimEventTime(CharAnimEvents.ankleBreakDisabled) - crossed,
                isReversed: false,
                selectClosest: true);
        }
    }

    public override void OnAnimEnd(string animState)
    {
        CloseWindows();
        if (server || !ownsBall || state.charanim is "crossover_right" or "crossover_left")
        {
            DribbleOrRunOn();
        }
    }

    protected override void OnEnabled() => character.OriginEnableMotionGhost();

    protected override void OnDisabled() => character.OrNull()?.OriginDisableMotionGhost();
}
