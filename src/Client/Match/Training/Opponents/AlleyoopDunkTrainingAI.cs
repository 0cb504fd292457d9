/*
 * Decides in each frame, from the ball's state, whether this helper dunks, runs to the ring or
 * walks home. While an alley-oop lob flies he heads for the rim, and performed keeps one lob from
 * starting the dunk twice. During a demonstration Update neither starts the dunk nor sends him to
 * the ring.
 */
using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Runs in under the lob that the user throws him, dunks it, and goes back to his place.</summary>
public sealed class AlleyoopDunkTrainingAI(ID behaviour) : TrainingAI(behaviour)
{
    private bool performed;

    private static bool isLobbed
        => ball.state is { behaviour: BallBehaviour.ID.SHOOT, type: BallBehaviour.Type.PASS_ALLEYOOP };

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
        // Stays true through the flight of one lob and falls to false once the ball leaves SHOOT,
        // which readies him for the next.
        performed &= ball.state.behaviour == BallBehaviour.ID.SHOOT;
        if (CanAlleyoopDunk() && !AIController.isPlayingRecord)
        {
            AT_Behaviour();
        }

        bool isWanted = isLobbed && !performed && !AIController.isPlayingRecord;
        Vector3 place = isWanted ? AIControlUtil.Rim : startPosition;
        // A lob may redirect him at once, but the way home waits until he is idle; both need plain
        // movement, so a running dunk is left alone.
        if ((isWanted || isIdle) && character.state.behaviour == ID.CharacterMove && !IsAt(place))
        {
            GoTo(place);
        }

        base.Update();
    }

    public bool CanAlleyoopDunk()
        => isLobbed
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
