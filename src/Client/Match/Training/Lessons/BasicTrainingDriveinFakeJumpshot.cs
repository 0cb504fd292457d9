using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The pupil's own special move: a drive that ends in a fake and a jump shot.</summary>
public sealed class BasicTrainingDriveinFakeJumpshot : BasicTrainingBehaviour
{
    public override ID charBehavID => ID.DriveinFakeJumpShot;

    /// <summary>Fills the gauge, which every attempt empties.</summary>
    public void FillGauge() => user?.skill.vimor?.Maximize();

    /// <summary>A move that came to nothing must not be his last.</summary>
    protected override void OnFrame()
    {
        if (user is { state.behaviour: ID.Dribble or ID.Keep, skill.vimor.consumable: false })
        {
            FillGauge();
        }
    }

    protected override bool IsTaught(BallState shot) => shot.charBehaviour == charBehavID;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetBallPositionRandomly(0);
        SetChances(user, CharacterStatuesEffect.DefaultMode.Winner);
        FillGauge();
    }
}
