using System.Numerics;
using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>The three-point shot of a player who steps up to the line and takes his time.</summary>
public class FocusThreepointShot : SkillShot
{
    /// <summary>The three-point line's distance from the rim, in metres.</summary>
    private const float LineDistance = 6.75f;

    /// <summary>Metres by which a jump that lands on the line is reported further out.</summary>
    private const float StepOut = 0.5f;

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        Items = [new("focus_threepoint") { HasLevel2 = true }],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Feet)
    {
        Modifiers = (Mentor.FocusThreeshotPrb, Mentor.FocusThreeshotAbs),
    };

    public override ID charBehavID => ID.FocusThreepointShot;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    protected override bool rotatesClips => false;

    public override bool CanBehaviour()
        => (!GameModeHelper.singlePlay || ball.owner == character) && IsWithinCorrectArea();

    public override void ProcessSingleBehaviour() => StartFocusThreepointShot();

    public override void ProcessMultiBehaviour() => StartFocusThreepointShot();

    public void StartFocusThreepointShot() => StartShot();

    protected override void BeginShot() => BeginFacingRim();

    protected override void PlayOnline()
    {
        state.targetPosition = GetMoveStopPosition();
        state.ballPos = releasePoint;
        character.CharacterStopNow();
        NoteBallOut(animationInventory.ballOutTime);

        // The step into the shot must not cost its third point.
        Vector3 jump = jumpPoint;
        bool isOverLine = Vector3.Distance(rim.Position.YZero(), jump) < LineDistance;
        state.shootfutureposition = isOverLine ? jump with { Z = jump.Z - StepOut } : jump;
        state.isLongPass = isOverLine || character.IsThreePoint();
        animationInventory.SetStateCategory();
        SendState();
        NotifyStateChanged(false);
    }
}
