using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Holds a spot in a defender's stance.</summary>
public sealed class DefenseTrainingAI(ID behaviour) : TrainingAI(behaviour)
{
    private bool isDefense;

    public override void Update()
    {
        if (!IsAt(startPosition))
        {
            isDefense = false;
            GoTo(startPosition);
        }
        else if (!isDefense)
        {
            isDefense = true;
            character.state.markTarget = user.charID;
            Try(ID.Defstance);
        }

        base.Update();
    }
}
