namespace Zanra;

/// <summary>
/// A player hops back out of his post spin, to the side away from the spinning hand, and dribbles on.
/// </summary>
public sealed class PostUpStepBack : Footwork
{
    public const string LEFT = PostSpinFake.LEFT;
    public const string RIGHT = PostSpinFake.RIGHT;
    public const string LHAND = PostSpinFake.LHAND;

    private static readonly ActionClips s_clips = new()
    {
        Items = [new("postup_stepback_left", LEFT), new("postup_stepback_right", RIGHT)],
    };

    /// <summary>The spin that he leaves is left-handed.</summary>
    public bool isLeft;

    public override ID charBehavID => ID.PostUpStepBack;

    public override ActionClips clips => s_clips;

    /// <summary>Always may; being asked during the spin, it notes that spin's hand.</summary>
    public override bool CanBehaviour()
    {
        isLeft = state.charanim.Contains(LHAND, StringComparison.Ordinal);
        return true;
    }

    public override void ProcessSingleBehaviour() => StartPostUpStepBack();

    public override void ProcessMultiBehaviour() => StartPostUpStepBack();

    public void StartPostUpStepBack()
    {
        animationInventory.SetCategory(isLeft ? RIGHT : LEFT);
        BeginClip(position.YZero(), character.yaw, animationInventory.name);
        FadeInAndCollide();
        StopInNetworkPlay();
        Announce();
    }

    public override void OnAnimEnd(string animState)
    {
        if (!animator.loop)
        {
            DribbleOrRunOn();
        }
    }

    protected override void OnDisabled() => isLeft = false;
}
