/*
 * Walks back whenever he is more than Gap from his start, and asks for the stance, with the user
 * as his mark, only out of plain movement.
 */
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Holds a spot in a defender's stance.</summary>
public sealed class DefenseTrainingAI(ID behaviour) : TrainingAI(behaviour)
{
    public override void Update()
    {
        if (!IsAt(startPosition))
        {
            GoTo(startPosition);
        }
        else if (character.state.behaviour == ID.CharacterMove)
        {
            character.state.markTarget = user.charID;
            Try(ID.Defstance);
        }

        base.Update();
    }
}
