using System.Numerics;

namespace Zanra;

/// <summary>The referee holds the ball until he tosses it up.</summary>
public sealed class ManualBallControl : BallBehaviour
{
    public override ID ballBehavID => ID.MANUAL;

    public override Vector3 GetPosition(BallState state, float time) => state.position ?? Vector3.Zero;

    protected override void OnEnabled()
    {
        NPCController referee = gameManager.npcController;
        referee.SetUp();
        referee.StartJumpball();
        referee.AttachToHand(Transform);
    }

    protected override void OnDisabled() => ReleaseFromHand();
}
