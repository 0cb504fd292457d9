using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Stands as the partner who lifts the user to the ring, and goes back to his place afterwards.</summary>
public sealed class CoupleLiftDunkTrainingAI(ID behaviour) : TrainingAI(behaviour)
{
    private readonly Disguise _disguise = new();

    public override bool Initialize(
        TrainingAIController AIController, TrainingBehaviour traininigBehaviour, int aiIndex)
    {
        base.Initialize(AIController, traininigBehaviour, aiIndex);
        _disguise.PutOn(character, Disguise.Lifter);
        EquipCharacterBehaviour(character, ID.CoupleLiftStand);
        return true;
    }

    public override void Update()
    {
        if (isIdle && character.state.behaviour != ID.CoupleLiftStand && !IsAt(startPosition))
        {
            GoTo(startPosition);
        }
    }

    public override void OnExit()
    {
        base.OnExit();
        _disguise.TakeOff(character);
    }
}
