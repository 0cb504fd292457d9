/*
 * Acts only while he holds the ball: he returns to his start first, and there begins a dribble
 * each time he is back in Keep.
 */
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Dribbles on his spot.</summary>
public sealed class DribbleTrainingAI(ID behaviour) : TrainingAI(behaviour)
{
    protected override bool usesBall => true;

    public override void Update()
    {
        if (hasBall && !IsAt(startPosition))
        {
            GoTo(startPosition);
        }
        else if (hasBall && character.state.behaviour == ID.Keep)
        {
            Try(ID.Dribble);
        }

        base.Update();
    }
}
