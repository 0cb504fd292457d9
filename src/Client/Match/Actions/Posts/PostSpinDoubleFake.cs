namespace Zanra;

/// <summary>A second fake out of the first one, after which the player holds the ball.</summary>
public sealed class PostSpinDoubleFake : PostSpinFake
{
    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ankleBreakEnabled, CharAnimEvents.ankleBreakDisabled],
        Items = [new("postspin_double_fake_left", LEFT), new("postspin_double_fake_right", RIGHT)],
    };

    public override ID charBehavID => ID.PostSpinDoubleFake;

    public override ActionClips clips => s_clips;

    protected override bool endsInDribble => false;

    public override bool CanBehaviour()
    {
        isLeft = state.charanim.Contains(LEFT, StringComparison.Ordinal);
        return skill.GetZanraBehaviour(ID.PostSpinFake)?.level >= Define.POST_SPIN_DOUBLE_FAKE_LEVEL;
    }

    // No third fake follows, and the clip plays to its end.
    public override void OnAnimEvent(string evt)
    {
    }

    public override void OnAnimEnd(string animState)
    {
        CloseWindows();
        if (!animator.loop)
        {
            KeepOrRunOn();
        }
    }
}
