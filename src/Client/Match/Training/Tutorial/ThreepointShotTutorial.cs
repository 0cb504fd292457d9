/*
 * Sets up the shooting step with the learner's chances at Winner.
 */
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The learner shoots from outside the line, and can't miss.</summary>
public sealed class ThreepointShotTutorial : TutorialBehaviour
{
    [Names(NameKind.TextKey)] public string descriptionWhen2PointShot = "";
    [Names(NameKind.TextKey)] public string descriptionWhen3PointShot = "";

    public override ID charBehavID => ID.ThreePointFreeThrow;

    /// <summary>
    /// Goes by the ball's threePoint flag, not by charBehavID, so the kind of shot doesn't matter.
    /// CountUsersGoal sends a basket without the flag to Correct, and it isn't counted.
    /// </summary>
    protected override bool IsTaught(BallState shot) => shot.threePoint;

    protected override void Correct() => uiController?.dialogueController.ShowDescription(descriptionWhen2PointShot);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetChances(user, CharacterStatuesEffect.DefaultMode.Winner);
        SetBallPositionByRandom(0);
    }
}
