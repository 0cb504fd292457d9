using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Dribbles a metre to the side and pulls up for a jump shot.</summary>
public sealed class DriveInJumpShotBlockTrainingAI(ID behaviour) : TrainingAI(behaviour)
{
    private const float DISABLE_TIME = 3;

    private static readonly Vector3 s_departure = new(-4, 0, 8);
    private static readonly Vector3 s_destination = new(-3, 0, 8);

    private bool isShoot;
    private float elapsedTime;

    public override bool Initialize(
        TrainingAIController AIController, TrainingBehaviour traininigBehaviour, int aiIndex)
    {
        base.Initialize(AIController, traininigBehaviour, aiIndex);
        EquipCharacterBehaviour(character, ID.DriveinJumpShot);
        return true;
    }

    public override void Update()
    {
        if (!hasBall)
        {
            if (!IsAt(s_departure))
            {
                GoTo(s_departure);
            }
            else if (isShoot)
            {
                GetReady();
            }

            return;
        }

        if (isShoot && (elapsedTime += Time.Delta) >= DISABLE_TIME)
        {
            GetReady();
        }

        if (!IsAt(s_destination))
        {
            GoTo(s_destination);
        }
        else if (!isShoot)
        {
            AT_Behaviour();
        }
    }

    public override void AT_Behaviour()
    {
        base.AT_Behaviour();
        FixFlight();
        Try(ID.DriveinJumpShot);
        elapsedTime = 0;
        isShoot = true;
    }

    private void GetReady()
    {
        GameManager.Current.animationContainer.EnableBallAnimFind();
        isShoot = false;
    }
}
