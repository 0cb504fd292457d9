/*
 * Prepares the court and the learner for the dunk step. When IsTaught refuses his basket,
 * CountUsersGoal calls Correct, which shows a hint and leaves the task's count as it was.
 */
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The learner dunks, and can't miss.</summary>
public sealed class DunkTutorial : TutorialBehaviour
{
    public override ID charBehavID => ID.Dunk;

    protected override void Correct() => uiController?.dialogueController.ShowDescription("TUTORIAL_DUNK_WRONG");

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetBallPositionByRandom(0);
        SetChances(user, CharacterStatuesEffect.DefaultMode.Winner);
        Stage.Current.SetActiveStageObjects(false, false, true);
        if (user is { } learner)
        {
            CharacterManager.ChangeCharacterTeam(learner, 0);
        }
    }
}
