using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The learner uses his special move from where the court is marked, and can't miss.</summary>
public sealed class DriveinFakeJumpshotTutorial : TutorialBehaviour
{
    public override ID charBehavID => ID.DriveinFakeJumpShot;

    public override void OnExit() => ArcadeTargetInfo.cameraMovement?.Reset();

    /// <summary>Fills the gauge, which every use empties.</summary>
    public void RecoverVimor() => user?.skill.vimor?.Maximize();

    protected override bool IsTaught(BallState shot) => shot.charBehaviour == charBehavID;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetBallPositionByRandom(0);
        SetChances(user, CharacterStatuesEffect.DefaultMode.Winner);
        if (user?.skill.vimor is { } special)
        {
            Stage.Current.SetActiveStageObjects(special.current.zone, true);
        }
    }
}
