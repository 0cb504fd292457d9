using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Dunks the lob that the user throws him, and goes back to his place.</summary>
public sealed class AlleyoopDunkTrainingAI(ID behaviour) : TrainingAI(behaviour)
{
    private bool performed;

    public override bool Initialize(
        TrainingAIController AIController, TrainingBehaviour traininigBehaviour, int aiIndex)
    {
        base.Initialize(AIController, traininigBehaviour, aiIndex);
        character.stat.statuesEffect.Set(CharacterStatuesEffect.DefaultMode.Winner, 0);
        EquipCharacterBehaviour(character, ID.AlleyoopDunk);
        return true;
    }

    public override void Update()
    {
        performed &= ball.state.behaviour == BallBehaviour.ID.SHOOT;
        if (CanAlleyoopDunk() && !AIController.isPlayingRecord)
        {
            AT_Behaviour();
        }

        if (isIdle && character.state.behaviour == ID.CharacterMove && !IsAt(startPosition))
        {
            GoTo(startPosition);
        }

        base.Update();
    }

    public bool CanAlleyoopDunk()
        => ball.state is { behaviour: BallBehaviour.ID.SHOOT, type: BallBehaviour.Type.PASS_ALLEYOOP }
            && character.skill.CanZanraBehaviour(ID.AlleyoopDunk)
            && character.skill.GetZanraBehaviour<AlleyoopDunk>() is { Succees: true };

    public override void AT_Behaviour()
    {
        base.AT_Behaviour();
        if (!performed)
        {
            performed = true;
            character.skill.GetZanraBehaviour<AlleyoopDunk>()?.ProcessSingleBehaviour();
        }
    }
}
