using System.Numerics;

namespace Zanra;

/// <summary>
/// The ball waits for the jump ball: in the referee's hand, or where it was put as long as nobody takes it.
/// </summary>
public sealed class ManualBallControl : BallBehaviour
{
    public override ID ballBehavID => ID.MANUAL;

    public override Vector3 GetPosition(BallState state, float time) => state.position ?? Vector3.Zero;

    protected override void OnEnabled()
    {
        Transform.Position = GetPosition(state, state.time);
        NPCController referee = gameManager.npcController;
        referee.SetUp();
        referee.StartJumpball();
        referee.AttachToHand(Transform);
    }

    protected override void OnDisabled() => ReleaseFromHand();
}
