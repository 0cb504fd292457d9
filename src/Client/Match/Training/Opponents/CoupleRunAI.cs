using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Walks to and fro as the partner with whom the user can run.</summary>
public sealed class CoupleRunAI(ID behaviour) : PatrolAI(behaviour)
{
    private readonly Disguise _disguise = new();

    public override bool Initialize(
        TrainingAIController AIController, TrainingBehaviour traininigBehaviour, int aiIndex)
    {
        base.Initialize(AIController, traininigBehaviour, aiIndex);
        _disguise.PutOn(character, Disguise.Runner);
        EquipCharacterBehaviour(character, ID.CoupleRun);
        return true;
    }

    public override void OnExit()
    {
        _disguise.TakeOff(character);
        base.OnExit();
    }
}
