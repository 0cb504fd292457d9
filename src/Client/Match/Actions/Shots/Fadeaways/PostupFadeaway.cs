using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>The fadeaway off one leg, out of a turn close to the rim.</summary>
public class PostupFadeaway : SkillShot
{
    private const string Left = "fadeaway_lhand";
    private const string Right = "fadeaway_rhand";

    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballOut], ByName = [Left, Right] };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.FADEAWAY, Search: ShotPoint.Feet)
    {
        Modifiers = (Mentor.PostupFadeawayshotPrb, Mentor.PostupFadeawayshotAbs),
        HasCancelTime = false,
    };

    public override ID charBehavID => ID.PostupFadeaway;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    public override bool CanBehaviour()
        => character.input.isMoving && character.input.isMoveInputBackwardToRim && IsWithinCorrectArea();

    protected override void BeginShot()
    {
        bool isRimOnRight = VectorEx.SignedAngle(Stage.Current.ToRim(position), VectorEx.FromYaw(state.yaw)) < 0;
        BeginClip(position.YZero(), yawToRim, isRimOnRight ? Right : Left);
        state.collision = false;
    }

    protected override void PlayOnline()
    {
        state.isLongPass = character.IsThreePoint();
        AnnounceShot(releasePoint, rootAtRelease);
    }
}
