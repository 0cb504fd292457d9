using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>A special move: two quick steps back, and a fadeaway.</summary>
public class BackStepFastFadeaway : SkillShot
{
    private const string Clip = "backstep_fast_fadeaway";

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        Items = [new(Clip, Clip), new("vimor_threepoint_normal", "vimor_threepoint_normal")],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.FADEAWAY, Search: ShotPoint.Hand)
    {
        Modifiers = (Mentor.FadeawayshotPrb, Mentor.FadeawayshotAbs),
    };

    public override ID charBehavID => ID.BackstepFastFadeaway;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    public override bool CanBehaviour() => ownsBall && IsWithinCorrectArea();

    protected override void BeginShot()
    {
        animationInventory.SetCategory(Clip);
        BeginFacingRim();
    }

    protected override void PlayOnline()
    {
        base.PlayOnline();
        DisableInputForClip();
    }

    protected override void OnFrame() => AnimationOver();
}
