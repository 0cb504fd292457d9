/*
 * Runs a cycle of fetching the ball, stepping aside and shooting. Without the ball he waits at
 * s_departure; with it he goes to s_destination and shoots once elapsedTime reaches 3 seconds, or
 * on arrival during a demonstration. AT_Behaviour fixes the ball's flight and sets isShoot, and
 * GetReady undoes both before the next round.
 */
using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Dribbles a metre to the side, gives the user time to come, and pulls up for a jump shot.</summary>
public sealed class DriveInJumpShotBlockTrainingAI(ID behaviour) : TrainingAI(behaviour)
{
    private const float DISABLE_TIME = 3;

    private static readonly Vector3 s_departure = new(-4, 0, 8);
    /// <summary>
    /// One metre from the departure, so with a Gap of 0.3 he can't count as standing on both spots.
    /// </summary>
    private static readonly Vector3 s_destination = new(-3, 0, 8);

    private bool isShoot;

    /// <summary>Seconds since he got the ball, or shot.</summary>
    private float elapsedTime;

    protected override bool usesBall => true;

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
            elapsedTime = 0;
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

        elapsedTime += Time.Delta;
        // Reached when he still holds the ball 3 seconds after the attempt; elapsedTime is not
        // reset here, so at the destination he tries again in this same frame.
        if (isShoot && elapsedTime >= DISABLE_TIME)
        {
            GetReady();
        }

        if (!IsAt(s_destination))
        {
            GoTo(s_destination);
        }
        else if (!isShoot && (elapsedTime >= DISABLE_TIME || AIController.isPlayingRecord))
        {
            AT_Behaviour();
        }
    }

    public override void AT_Behaviour()
    {
        base.AT_Behaviour();
        // Must come before the action, so that the shot finds the fixed flight.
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
