using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>The fadeaway from behind the three-point line.</summary>
public class ThreePointFadeaway : Fadeaway
{
    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.FADEAWAY, Search: ShotPoint.Hand)
    {
        Modifiers = (Mentor.FadeawayThreeshotPrb, Mentor.FadeawayThreeshotAbs),
    };

    public override ID charBehavID => ID.ThreePointFadeaway;

    protected override DeferredShot deferredShot => s_shot;
}
