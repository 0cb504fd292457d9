namespace Zanra;

/// <summary>A driver turns his drive back, and retreats with the ball in the other hand.</summary>
public sealed class ReturnDrive : Footwork
{
    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Events = [CharAnimEvents.crossOverEnabled, CharAnimEvents.crossOverDisabled],
        Items = ["drivein_return"],
    };

    public override ID charBehavID => ID.ReturnDrive;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour() => ownsBall && IsWithinCorrectArea();

    public override void ProcessSingleBehaviour()
    {
        StartReturnDrive();
        ReportStyle(GetAnimLength(state.charanim));
        Resolve(state);
    }

    public override void ProcessMultiBehaviour() => StartReturnDrive();

    public override void Resolve(CharacterState record) => OpenCrossOverWindow();

    public override void OnAnimEnd(string animState)
    {
        ankleBreaker?.StopBreakingAnkles();
        _ = ownsBall ? Try(ID.Dribble) : DefaultAnimEnd(animState);
    }

    private void StartReturnDrive()
    {
        animationInventory.SetCategory(nameof(ID.ReturnDrive), droveLeft);
        BeginClip(position.YZero(), yawToRim);
        Announce();
        animationInventory.Reset();
    }
}
