namespace Zanra;

/// <summary>A special move: a beginner's jump shot, all knees and elbows, and as good as any.</summary>
public class VimorNewbieJumpShot : SkillShot
{
    private static readonly string[] _anim = ["jumpshot_newbie_left", "jumpshot_newbie_right"];

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items = ActionClip.EachAlone(_anim),
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Hand)
    {
        ThreePointFrom = ShotPoint.Jump,
        StaysOnCourt = true,
        HasCancelTime = false,
    };

    public override ID charBehavID => ID.VimorNewbieJumpShot;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    public override bool CanBehaviour() => mayUseBall && IsWithinCorrectArea();

    public override void OnAnimEnd(string animState) => _ = !server || CeremonyOnAnimEnd() || DribbleOrRunOn();

    protected override void BeginShot() => StartVimorNewbieJumpShot();

    protected override void PlayOnline()
    {
        AnnounceShotAndAwaitEcho(OnCourt(releasePoint), OnCourt(jumpPoint));
        DisableInputForClip();
    }

    private void StartVimorNewbieJumpShot()
    {
        animationInventory.SetCategory(ByFacing(_anim));
        BeginFacingRim();
        state.collision = false;
        state.vimorStyle = 0;
        state.isLongPass = CountsThree(state, s_shot);
        DescribeShot(OnCourt(releasePoint), OnCourt(jumpPoint));
    }
}
