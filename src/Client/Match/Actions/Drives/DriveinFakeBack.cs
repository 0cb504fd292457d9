namespace Zanra;

/// <summary>A driver brakes and pulls the ball back, so that his defender runs on alone.</summary>
public sealed class DriveinFakeBack : Footwork
{
    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Events = [CharAnimEvents.ankleBreakEnabled, CharAnimEvents.ankleBreakDisabled],
        Items = [new("driveinfakeback") { HasLevel2 = true }],
    };

    public override ID charBehavID => ID.DriveinFakeBack;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour() => !GameModeHelper.singlePlay || ball.owner == character;

    public override void ProcessSingleBehaviour() => StartDriveinFakeBack();

    public override void ProcessMultiBehaviour() => StartDriveinFakeBack();

    public void StartDriveinFakeBack()
    {
        animationInventory.SetCategory(nameof(ID.DriveinFakeBack), droveLeft);
        BeginClip(position.YZero(), yawToRim, animationInventory.name);
        FadeInAndCollide();
        StopInNetworkPlay();
        Announce();

        // Only now: the drive closes all windows when it is left.
        OpenAnkleWindow();
    }

    /// <summary>A copy opens its window only here: the drive, which is left after the start, closes all.</summary>
    public override void Resolve(CharacterState record)
    {
        if (server)
        {
            return;
        }

        if (string.IsNullOrEmpty(state.charanim))
        {
            TypeDebug.err(
                TypeDebug.LogType.Skill,
                "<AnkleBreaker> : [Faild to load character animation of remote character state packet. "
                + $"current behaviour is {state.behaviour}]");
            return;
        }

        OpenAnkleWindow();
    }

    public override void OnAnimEnd(string animState)
    {
        CloseWindows();
        if (server)
        {
            DribbleOrRunOn();
        }
    }
}
