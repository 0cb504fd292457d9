/*
 * Shoots as soon as he gets the ball, then holds back for a second. The Loser effect is set once
 * in Initialize, while the drill's flight is fixed before each shot and released when the second
 * is over.
 */
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Shoots whenever he has the ball, and misses on the flight that the drill names.</summary>
public class ShootTrainingAI(ID behaviour) : TrainingAI(behaviour)
{
    private const float DISABLE_TIME = 1;

    private bool isShooted;
    private float elapsedTime;

    protected override bool usesBall => true;

    public override bool Initialize(
        TrainingAIController AIController, TrainingBehaviour traininigBehaviour, int aiIndex)
    {
        base.Initialize(AIController, traininigBehaviour, aiIndex);
        character.stat.statuesEffect.Set(CharacterStatuesEffect.DefaultMode.Loser, 0);
        return true;
    }

    public override void Update()
    {
        if (hasBall && !isShooted)
        {
            AT_Behaviour();
        }

        // The time grows only while isShooted is true, because the second operand is not evaluated
        // otherwise.
        if (isShooted && (elapsedTime += Time.Delta) >= DISABLE_TIME)
        {
            GameManager.Current.animationContainer.EnableBallAnimFind();
            isShooted = false;
        }

        base.Update();
    }

    public override void AT_Behaviour()
    {
        if (!hasBall)
        {
            return;
        }

        base.AT_Behaviour();
        FixFlight();
        // A refused shot leaves isShooted false, so Update tries again in the next frame if he
        // still has the ball.
        if (Force(ID.Shoot))
        {
            isShooted = true;
            elapsedTime = 0;
        }
    }
}
