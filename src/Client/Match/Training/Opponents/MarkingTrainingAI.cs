using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Takes a defender's stance against the user as often as he can.</summary>
/// <param name="stance">Which stance.</param>
public abstract class MarkingTrainingAI(ID stance) : TrainingAI(stance)
{
    public override bool Initialize(
        TrainingAIController AIController, TrainingBehaviour traininigBehaviour, int aiIndex)
    {
        base.Initialize(AIController, traininigBehaviour, aiIndex);
        character.state.markTarget = user.charID;
        return true;
    }

    public override void Update()
    {
        if (character.state.behaviour is not ID.AnkleBreaker && character.state.behaviour != BehaviourID
            && character.GetZanraBehaviour(ID.AutoDefstance) is { } marking && marking.CanBehaviour())
        {
            Try(BehaviourID);
        }

        base.Update();
    }
}

/// <summary>Sticks to the user.</summary>
public sealed class AutoDefstanceTrainingAI(ID stance) : MarkingTrainingAI(stance);

/// <summary>Guards the user where he stands.</summary>
public sealed class DefstanceTrainingAI(ID stance) : MarkingTrainingAI(stance);
