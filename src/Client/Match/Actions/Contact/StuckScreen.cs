namespace Zanra;

/// <summary>A character is caught by a screen, and stands before it for a moment whatever the stick says.</summary>
public sealed partial class StuckScreen : CharacterBehaviour
{
    private const string Clip = "stuck_screen";

    private static readonly ActionClips s_clips = new() { ByName = [Clip] };

    public override ID charBehavID => ID.StuckScreen;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour() => StartAtNearest();

    public override void ProcessMultiBehaviour() => StartAtNearest();

    public void StartStuckScreen(Character collider)
    {
        character.m_uScreenTargetID = collider.charID;
        character.m_fEndScreenTime = collider.m_fStartAniTime + Define.SCREEN_DURATION_TIME;
        BeginReaction(YawTo(collider.position), Clip);
        state.targetPosition = position.YZero();
        state.collision = true;
        character.CharacterStopNow();
        NotifyStateChanged(false);
    }

    protected override void OnFrame()
    {
        if (GameTime.local - character.m_fStartAniTime > Define.SCREEN_STUCK_TIME)
        {
            KeepOrRunOn();
        }
    }

    private void StartAtNearest()
    {
        if (positioner.closestChar is { } screener)
        {
            StartStuckScreen(screener);
        }
    }
}
