using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Passes to the user, or to the other helper if that one is his team-mate.</summary>
public sealed class PassTrainingAI(ID behaviour) : TrainingAI(behaviour)
{
    protected override bool usesBall => true;

    public override void Update()
    {
        if (hasBall && !character.aiControl.isPassing && !AIController.isPlayingRecord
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
        }
    }
}
