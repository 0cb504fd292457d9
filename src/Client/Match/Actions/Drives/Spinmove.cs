namespace Zanra;

/// <summary>
/// A dribbler spins past his defender. It needs a direction, so only <see cref="StartSpinmove"/> begins it.
/// </summary>
public sealed class Spinmove : Footwork
{
    private const string LeftClip = "spinmove_left";
    private const string RightClip = "spinmove_right";

    private static readonly ActionClips s_clips = new() { ByName = [LeftClip, RightClip] };

    public UserControl.SpinDirection spinDirection;

    public override ID charBehavID => ID.Spinmove;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour() => false;

    public override void ProcessSingleBehaviour()
    {
    }

    public override void ProcessMultiBehaviour()
    {
    }

    /// <summary>Spins to a side; without one, to the right.</summary>
    public void StartSpinmove(UserControl.SpinDirection direction)
    {
        if (GameModeHelper.singlePlay)
        {
            SingleStartSpinmove(direction);
        }
        else
        {
            MultiStartSpinmove(direction);
        }
    }

    public void SingleStartSpinmove(UserControl.SpinDirection direction)
    {
        BeginSpin(direction);
        NotifyStateChanged(false);
    }

    public void MultiStartSpinmove(UserControl.SpinDirection direction)
    {
        BeginSpin(direction);
        AnnounceAndAwaitEcho();
    }

    public override void OnAnimEnd(string animState) => DribbleOrRunOn();

    protected override void OnFrame() => Dribble.ReactFromSteal(character);

    private void BeginSpin(UserControl.SpinDirection direction)
    {
        spinDirection = direction;
        BeginClip(position.YZero(), yawToRim, direction == UserControl.SpinDirection.Left ? LeftClip : RightClip);
    }
}
