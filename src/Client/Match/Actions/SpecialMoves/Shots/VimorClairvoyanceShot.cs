namespace Zanra;

/// <summary>A special move: a jump shot from a seat in the air, which counts three wherever it is taken.</summary>
public class VimorClairvoyanceShot : SkillShot
{
    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        Items = ["vimor_clairvoyance_shot"],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Feet)
    {
        IsAlwaysThree = true,
        HasCancelTime = false,
    };

    public override ID charBehavID => ID.VimorClairvoyanceShot;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    public override bool CanBehaviour() => ownsBall && IsWithinCorrectArea();

    protected override void BeginShot() => StartVimorClairvoyanceShot();

    protected override void PlayOnline()
    {
        animationInventory.SetStateCategory();
        Announce();
    }

    private void StartVimorClairvoyanceShot()
    {
        BeginFacingRim();
        state.collision = false;
        state.ballPos = releasePoint;
    }
}
