using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Dribbles on his spot, and drives as soon as the user stands before him.</summary>
/// <param name="drive">How he drives.</param>
public sealed class DriveinTrainingAI(ID drive) : TrainingAI(drive)
{
    protected override bool usesBall => true;

    public override bool Initialize(
        TrainingAIController AIController, TrainingBehaviour traininigBehaviour, int aiIndex)
    {
        base.Initialize(AIController, traininigBehaviour, aiIndex);
        EquipCharacterBehaviour(character, BehaviourID);
        return true;
    }

    public override void Update()
    {
        if (AIController.isPlayingRecord)
        {
            return;
        }

        if (hasBall && isIdle && character.state.behaviour != BehaviourID)
        {
            if (!IsAt(startPosition))
            {
                GoTo(startPosition);
            }
            else if (SeesUser())
            {
                AT_Behaviour();
            }
        }

        base.Update();
    }

    public override void AT_Behaviour()
    {
        base.AT_Behaviour();
        if (hasBall)
        {
            Try(ID.Dribble);

            // Right at the user, who is to learn to stand in his way.
            character.input.move = VectorEx.Normalize((user.position - character.position).YZero());
            Try(BehaviourID);
            character.input.move = Vector3.Zero;
        }
    }

    private bool SeesUser()
        => character.stat.GetMarkingCharacters(
            character.position, user.position, character.stat.global.driveinAngle, character.stat.global.driveinArea)
            .Count > 0;
}
