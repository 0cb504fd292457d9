/*
 * Begins the lay-up lesson with the common set-up, which must run first because it places the ball
 * that is then laid at random.
 */
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Lay-ups, which always go in here.</summary>
public sealed class BasicTrainingLayup : BasicTrainingBehaviour
{
    public override ID charBehavID => ID.Layup;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetChances(user, CharacterStatuesEffect.DefaultMode.Winner);
        SetBallPositionRandomly(0);
        // The manager switches all three off when the lesson is left.
        Stage.Current.SetActiveStageObjects(false, false, true);
    }
}
