namespace Zanra;

/// <summary>
/// A player breaks his post spin off and comes back the other way, past a defender who has gone with it.
/// </summary>
public class PostSpinFake : Footwork
{
    public const string LEFT = "left";
    public const string RIGHT = "right";
    public const string LHAND = "lhand";

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.cancel, CharAnimEvents.ankleBreakEnabled, CharAnimEvents.ankleBreakDisabled],
        Items = [new("postspin_fake_left", LEFT), new("postspin_fake_right", RIGHT)],
    };

    public bool isPassedCancelEvt;

    /// <summary>The guard button has asked for a second fake.</summary>
    public bool isPressedTriangle;

    public bool isLeft = true;

    public override ID charBehavID => ID.PostSpinFake;

    public override ActionClips clips => s_clips;

    /// <summary>Always may; being asked during the spin, it notes that spin's hand.</summary>
    public override bool CanBehaviour()
    {
        isLeft = state.charanim.Contains(LHAND, StringComparison.Ordinal);
        return true;
    }

    public override void ProcessSingleBehaviour() => StartPostSpinFake();

    public override void ProcessMultiBehaviour() => StartPostSpinFake();

    public void StartPostSpinFake()
    {
        isPassedCancelEvt = false;
        isPressedTriangle = false;
        animationInventory.SetCategory(isLeft ? LEFT : RIGHT);
        BeginClip(position, character.yaw, animationInventory.name);
        state.collision = true;
        OpenAnkleWindow();
        Announce();
    }

    public override void StartAction()
    {
        if (!server)
        {
            OpenAnkleWindow();
        }
    }

    /// <summary>The press that asked for the first fake may end only now: letting go asks for nothing.</summary>
    public override void OnTriangleInputChanged(bool _postupInput)
    {
        base.OnTriangleInputChanged(_postupInput);
        isPressedTriangle |= _postupInput && server && !isPassedCancelEvt;
    }

    public override void OnAnimEvent(string evt)
    {
        if (!server || evt != CharAnimEvents.cancel)
        {
            return;
        }

        isPassedCancelEvt = true;
        if (isPressedTriangle && VersionControl.CheckVersion(VersionControlEnum.ENABLE_POSTSPINDOUBLEFAKE))
        {
            Try(ID.PostSpinDoubleFake);
        }
    }

    public override void OnAnimEnd(string animState)
    {
        CloseWindows();
        if (!animator.loop)
        {
            DribbleOrRunOn();
        }
    }
}
