using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>A jump shot that shows the ball, draws it in under the block, and is thrown on the way down.</summary>
public class DoubleClutchJumpshot : SkillShot
{
    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        Items = ["jumpshot_doubleclutch"],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Hand)
    {
        Modifiers = (Mentor.DoubleClutchJumpShotPrb, Mentor.DoubleclutchJumpShotAbs),
    };

    public override ID charBehavID => ID.DoubleClutchJumpshot;

    public override bool GrowsFrom(ID action) => action == ID.Shoot;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    public override bool CanBehaviour() => ownsBall && IsWithinCorrectArea();

    public override void ProcessSingleBehaviour() => StartDoubleClutchJumpshot();

    public override void ProcessMultiBehaviour() => StartDoubleClutchJumpshot();

    public void StartDoubleClutchJumpshot() => StartShot();

    protected override void BeginShot()
    {
        animationInventory.SetCategory(charBehavID.ToString());
        BeginFacingRim();
        state.shootpercent = CalculateProbability();
    }

    protected override void PlayOnline() => AnnounceShotInAir();
}
