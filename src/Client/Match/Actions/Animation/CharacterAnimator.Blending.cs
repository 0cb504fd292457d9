using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>What the body is told every frame, so that it can walk, turn and look as the character does.</content>
public sealed partial class CharacterAnimator
{
    /// <summary>Seconds over which a value that may jump is smoothed.</summary>
    private const float Damping = 0.1f;

    private const float TurnDamping = 0.01f;

    /// <summary>How near the nearest player seems when there is none.</summary>
    private const float NobodyNear = 1.1f;

    private float _velocityRealZ;

    /// <summary>How fast the character really moves forward.</summary>
    public float velocityRealZ => _velocityRealZ;

    /// <summary>The match server leads the characters; their bodies have only its destinations to go by.</summary>
    private static bool IsLedByServer => !GameModeHelper.singlePlay && !ReplayManager.isReplayingMode;

    public void UpdateBlendingParameters(float deltaTime)
    {
        ID action = character.state.behaviour;
        if (!animator.IsRunning || !animator.IsInitialized || action == ID.StuckBoxOut)
        {
            return;
        }

        Vector3 velocity = character.state.velocity ?? Vector3.Zero;
        velocity = Vector3.Transform(velocity, Quaternion.Inverse(character.Transform.Rotation));
        SetForward(action, velocity.Z);
        animator.SetFloat("MoveRight", velocity.X);
        float turn = IsStandingForServer(action) ? 0 : positioner.yawVelocity / CharacterPosition.YAW_SPEED;
        animator.SetFloat("Turn", turn, TurnDamping, deltaTime);

        Vector3 real = Vector3.Transform(positioner.realVelocity, Quaternion.Inverse(character.Transform.Rotation));
        _velocityRealZ = real.Z;
        animator.SetFloat("velocityReal.z", _velocityRealZ, Damping, deltaTime);
        ShowNearest(action, deltaTime);
        if (Ball.Instance is { } ball && !ball.IsOwner(character.charID))
        {
            ShowBallAndTarget(ball.position);
        }
    }

    private void SetForward(ID action, float forward)
    {
        bool isLed = IsLedByServer
            && action is ID.CharacterMove or ID.Dribble or ID.AutoDefstance or ID.Defstance or ID.VimorMovingScreen;
        if (isLed)
        {
            forward = character.m_vDirection == Vector3.Zero ? 0 : DistanceToDestination() * 100;
            if (action is not (ID.AutoDefstance or ID.Defstance)
                && character.m_fBoundMoveSpeed <= Define.CIRCLE_MOVE_SPEED)
            {
                forward = 100;
            }
        }
        else if (action == ID.Receive)
        {
            return;
        }

        character.m_fFowardMove = forward;
        animator.SetFloat("MoveForward", Math.Clamp(forward, -1, 1));
    }

    private bool IsStandingForServer(ID action)
        => IsLedByServer && action is ID.CharacterMove or ID.Dribble
            && (DistanceToDestination() < Define.MOVE_STOP_SCOPE || character.m_vDirection == Vector3.Zero);

    private float DistanceToDestination() => Vector3.Distance(character.position, character.m_vDest);

    private void ShowNearest(ID action, float deltaTime)
    {
        Character? nearest = positioner.closestChar;
        if (nearest == null)
        {
            animator.SetFloat("ClosestCharDistance", NobodyNear, Damping, deltaTime);
            return;
        }

        Vector3 place = VectorEx.WorldToLocalPoint(character.position.YZero(), character.yaw, nearest.position.YZero());
        if (action is not (ID.Defstance or ID.StuckDefence or ID.CharacterMove))
        {
            animator.SetFloat("ClosestCharDistance", place.Length(), Damping, deltaTime);
        }

        animator.SetFloat("ClosestChar.x", place.X, Damping, deltaTime);
        animator.SetFloat("ClosestChar.z", place.Z, Damping, deltaTime);
    }

    private void ShowBallAndTarget(Vector3 ballPosition)
    {
        Vector3 ball = VectorEx.WorldToLocalPoint(character.position, positioner.fCuryaw, ballPosition);
        animator.SetFloat("Ball.z", ball.Z);
        animator.SetFloat("Ball.y", ball.Y);
        animator.SetFloat("Ball.x", ball.X);

        if (character.state.lookTargetPos is { } look)
        {
            target = look;
        }

        animator.SetFloat(
            "TargetAngle", VectorEx.Yaw(VectorEx.WorldToLocalPoint(character.position, positioner.fCuryaw, target)));
    }
}
