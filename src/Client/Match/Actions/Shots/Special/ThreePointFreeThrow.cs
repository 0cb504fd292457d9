namespace Zanra;

/// <summary>A special move: the set shot from behind the line that always goes in, or turns into a pass.</summary>
public class ThreePointFreeThrow : Shoot
{
    private const string Clip = "threepoint_freethrow";

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.cancel, CharAnimEvents.ballOut],
        Items = [Clip],
    };

    /// <summary>The pass button has been pressed in time.</summary>
    public bool isPressed;

    /// <summary>The shot can still become a pass.</summary>
    public bool beforeCancelEvent = true;

    public override ID charBehavID => ID.ThreePointFreeThrow;

    public override ActionClips clips => s_clips;

    public override string anim => Clip;

    public override bool forceToSuccess => true;

    public override bool CanBehaviour()
        => gameManager.state.behaviour != GameBehaviour.ID.BallClear && mayAttack && ownsBall && IsWithinCorrectArea()
            && !stat.isHeldBack;

    public override void ProcessSingleBehaviour()
    {
        StartThreePointFreeThrow();
        base.ProcessSingleBehaviour();
    }

    public override void ProcessMultiBehaviour()
    {
        StartThreePointFreeThrow();
        base.ProcessMultiBehaviour();
        DisableVimorInputForSeconds(GetAnimLength(state.motionstate));
    }

    public void StartThreePointFreeThrow()
    {
        beforeCancelEvent = true;

        // A press during a shot that was cut short must not give this one away.
        isPressed = false;
    }

    public override void OnCrossInputChanged(bool _passInput) => isPressed |= _passInput && beforeCancelEvent;

    public override void OnAnimEvent(string evt)
    {
        if (server && evt == CharAnimEvents.cancel)
        {
            beforeCancelEvent = isPressed && PassInsteadOfShot();
            isPressed = false;
        }
    }
}
