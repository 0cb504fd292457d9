using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Passes to the user, or to the other helper if that one is his team-mate.</summary>
public sealed class PassTrainingAI(ID behaviour) : TrainingAI(behaviour)
{
    private bool isPassed;

    public override void Update()
    {
        // Whoever passes to the other helper may try again if nobody caught it.
        isPassed &= hasBall || (ball.owner is null && AIController.m_AITeams[aiIndex] == 0);
        if (hasBall && !isPassed && !AIController.isPlayingRecord
            && character.GetZanraBehaviour(ID.Pass) is { } pass && pass.CanBehaviour())
        {
            AT_Behaviour();
        }

        base.Update();
    }

    public override void AT_Behaviour()
    {
        base.AT_Behaviour();
        if (hasBall)
        {
            character.aiControl.OnPass(character.team == user.team ? user : AIController.helper[1 - aiIndex]);
            isPassed = true;
        }
    }
}
