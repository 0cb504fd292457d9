using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The learner uses his special move from where the court is marked, and can't miss.</summary>
public sealed class DriveinFakeJumpshotTutorial : TutorialBehaviour
{
    public override ID charBehavID => ID.DriveinFakeJumpShot;

    public override void OnExit()
    {
        ArcadeTargetInfo.cameraMovement?.Reset();
        uiController?.skillInformation.Object.Active = false;
    }

    /// <summary>Fills the gauge, which every use empties, and lights the court, which a loose ball darkens.</summary>
    public void RecoverVimor()
    {
        user?.skill.vimor?.Maximize();
        user?.skill.vimor?.SetActiveStageObjects(true);
    }

    /// <summary>A move that came to nothing must not be his last.</summary>
    protected override void OnFrame()
    {
        if (user is { state.behaviour: ID.Dribble or ID.Keep, skill.vimor.consumable: false })
        {
            RecoverVimor();
        }
    }

    protected override bool IsTaught(BallState shot) => shot.charBehaviour == charBehavID;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetBallPositionByRandom(0);
        SetChances(user, CharacterStatuesEffect.DefaultMode.Winner);
        user?.skill.vimor?.SetActiveStageObjects(true);
        uiController?.skillInformation.Object.Active = true;
    }
}
