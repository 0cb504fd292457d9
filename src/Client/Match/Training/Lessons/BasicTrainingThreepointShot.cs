using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Shots from outside the line. One from inside it counts for nothing, not even as a miss.</summary>
public sealed class BasicTrainingThreepointShot : BasicTrainingBehaviour
{
    [Names(NameKind.TextKey)] public string descriptionWhen2PointShot = "";
    [Names(NameKind.TextKey)] public string descriptionWhen3PointShot = "";

    public override ID charBehavID => ID.ThreePointFreeThrow;

    public override void ProgressTask(bool isFailed, bool resetPosition)
    {
        if (!ball.state.threePoint)
        {
            ShowDialogue(descriptionWhen2PointShot);
            return;
        }

        base.ProgressTask(isFailed, resetPosition);
        if (!isCompleteTask(0))
        {
            ShowDialogue(descriptionWhen3PointShot);
        }
    }

    protected override bool IsTaught(BallState shot) => true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetChances(user, CharacterStatuesEffect.DefaultMode.Winner);
        SetBallPositionRandomly(0);
        Stage.Current.SetActiveStageObjects(false, true, false);
    }
}
