/*
 * Takes the notices about the ball's state, flight and collisions and about the characters, and
 * answers none of them: each method here has an empty body. No state is kept between calls, so
 * their order does not matter and ShowTrail changes nothing.
 */
using Sideline;
using Zanra;

/// <summary>The trail behind the ball.</summary>
[StandIn("The ball leaves no trail.")]
public partial class InGameBallTrail : Component
{
    public void InitializeTrailEffects()
    {
    }

    public void OnProcessBallPacket(BallState state)
    {
    }

    public void OnBallStateChanged(BallState state)
    {
    }

    public void OnBallAnimEvent(string name)
    {
    }

    public void OnCharacterStateChanged(CharacterBehaviour.ID id)
    {
    }

    public void OnCharacterAnimEvent(string name, CharacterBehaviour.ID id)
    {
    }

    public void OnPhysicsBallControlEnable(BallState state)
    {
    }

    public void OnShootBallControlEnable(BallState state, BallAnimation flight)
    {
    }

    public void OnShootBallControlDisable(SceneObject ball)
    {
    }

    public void OnGroundCollision()
    {
    }

    public void ShowTrail(bool show, int rowIndex)
    {
    }
}
