using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Walks to and fro as the partner beside whom the user can run: she screens while he has the ball.</summary>
public sealed class CoupleRunAI(ID behaviour) : PatrolAI(behaviour)
{
    private readonly Disguise _disguise = new();

    public override bool Initialize(
        TrainingAIController AIController, TrainingBehaviour traininigBehaviour, int aiIndex)
    {
        base.Initialize(AIController, traininigBehaviour, aiIndex);
        _disguise.PutOn(character, Disguise.Runner);
        EquipCharacterBehaviour(character, ID.CoupleRun);
        EquipCharacterBehaviour(character, ID.VimorMovingScreen);
        return true;
    }

    public override void Update()
    {
        base.Update();
        if (ball.IsOwner(user.charID) && character.state.behaviour == ID.CharacterMove)
        {
            Force(ID.VimorMovingScreen);
        }
    }

    public override void OnExit()
    {
        _disguise.TakeOff(character);
        base.OnExit();
    }
}
