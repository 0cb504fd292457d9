namespace Zanra;

/// <summary>A special move: a long hop back and to the side that the stick shows, then a jump shot.</summary>
public class VimorSideStepBackJumpShot : StepShot
{
    public const string CATEGORY_NAME = "vimorsidestepbackjumpshot";

    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Events = [CharAnimEvents.cancel, CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items = [new("vimor_SideStepBack_jumpshot", CATEGORY_NAME)],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Jump)
    {
        AsksLineByRay = true,
        StaysOnCourt = true,
    };

    public override ID charBehavID => ID.VimorSideStepBackJumpShot;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    /// <summary>Who has picked his dribble up may take no further step.</summary>
    private bool hasPickedUp => state.behaviour == ID.Keep && skill.GetZanraBehaviour<Dribble>() is { dribbled: true };

    public override bool CanBehaviour() => IsWithinCorrectArea() && ownsBall && !hasPickedUp && isInPlay;

    protected override void BeginShot() => StartVimorSideStepBack();

    private void StartVimorSideStepBack()
    {
        animationInventory.SetCategory(CATEGORY_NAME, isLeft: stepAngle < 0);
        BeginStep();
        DescribeShot(releasePoint, OnCourt(jumpPoint));
    }
}
