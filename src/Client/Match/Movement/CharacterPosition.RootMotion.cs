using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Following the way that a clip travels.</content>
public sealed partial class CharacterPosition
{
    /// <summary>The point that the current clip's way is laid from.</summary>
    public Vector3 pivotForAnim;

    private float interpRemainTime;
    private Vector3 rootScale;

    public void UpdateByAnimation()
    {
        float deltaTime = Time.Delta;
        Vector3 from = Transform.Position;
        Vector3 next = StepAlongClip(deltaTime, out float elapsed, out rootScale);
        if (character.server)
        {
            if (!character.m_bOnCollide)
            {
                character.m_bZMoveCollide = false;
            }
            else if (CheckCollisionAni() && !character.m_bReserveMove)
            {
                next = ZMoveCollision(from, next, closedChars, false);
            }
        }

        next = Bound(next);
        if (State.behaviour == ID.Dunk && character.m_fCharacterScale != 0f)
        {
            // Whatever his size, the rim hangs at one height.
            next.Y /= character.m_fCharacterScale;
        }

        Place(next);
        character.m_vCurPos = next;
        character.m_vDirection = VectorEx.Normalize(next - from);
        if (characterAnim is null)
        {
            return;
        }

        if (State.behaviour != ID.JumpShotFakePass)
        {
            FaceClip(deltaTime, elapsed);
            return;
        }

        TurnToward(State.yaw + ClipYaw(character.m_yawRotation ? elapsed : GameTime.local - State.time), deltaTime);
        ApplyFacing();
    }

    public void UpdateByAnimationForSinglePlay(float deltaTime)
    {
        Vector3 from = Transform.Position;
        Vector3 next = StepAlongClip(deltaTime, out float elapsed, out _);
        if (State.collision)
        {
            ID behaviour = State.behaviour;
            Vector3 resolved = ResolveCollision(State.position.OrZero(), next, closedChars);
            if (State.behaviour != behaviour)
            {
                return;
            }

            pivotForAnim += resolved - next;
            next = resolved;
        }

        Place(Bound(next));
        if (!character.server && NeedInterpolation())
        {
            interpRemainTime -= deltaTime;
        }

        if (characterAnim is not null)
        {
            FaceClip(deltaTime, elapsed);
        }
    }

    public void UpdateByAnimationForReplay(float deltaTime)
    {
        Vector3 from = Transform.Position;
        Vector3 next = StepAlongClip(deltaTime, out float elapsed, out _);

        // Over a network only drives are held up, whatever the record says, and their next state tells where.
        if (State.collision && !ReplayManager.isOfNetworkMatch)
        {
            Vector3 resolved = ResolveCollision(State.position.OrZero(), next, closedChars);
            pivotForAnim += resolved - next;
            next = resolved;
        }

        next = Bound(next);
        Place(next);
        State.targetPosition = next;
        if (TurnsAtOnce)
        {
            fCuryaw = FacingYaw();
        }
        else
        {
            TurnToward(FacingYaw() + (characterAnim is null ? 0 : ClipYaw(elapsed)), deltaTime);
        }

        ApplyFacing();
    }

    /// <summary>A drive, which others can stop.</summary>
    public bool CheckCollisionAni() => State.behaviour
        is ID.Drivein or ID.DriveinFakeBack or ID.Crossover or ID.CrossoverBack or ID.TollanDrill or ID.PostSpinFake
        or ID.ReceiveAndRun or ID.MoveSteal or ID.DriveinJumpShot or ID.ReturnDrive or ID.TurnaroundJump
        or ID.DefenseDash
        or ID.DriveinThreePointJumpShot;

    public bool NeedInterpolation() => interpRemainTime > 0f;

    private bool TurnsAtOnce => characterAnim?.clipRealName is { } name && turnInstantClipNameList.Contains(name);

    /// <summary>Where the clip has carried the player by now.</summary>
    private Vector3 StepAlongClip(float deltaTime, out float elapsed, out Vector3 scale)
    {
        CharacterState state = State;
        pivotForAnim += state.velocity.OrZero() * deltaTime;
        bool isShot = CharacterBehaviourEx.GetActionType(state.behaviour)
            is CharacterState.ActionType.Jumpshot or CharacterState.ActionType.Postupshot;

        // A shot's clip may be slowed down until the release, and the body must not run ahead of it.
        elapsed = isShot ? character.animator.GetElapsedTime(state.motionstate) : GameTime.local - state.time;
        scale = state.rootAnimScale is { } stretched ? stretched : Vector3.One;
        Vector3 way = characterAnim!.GetRootPosition(elapsed) * scale;
        float height = state.position.OrZero().Y;
        if (character.downToGround && height > 0f)
        {
            // Some clips are still in the air by then. Added to what is left of the height, that would lift him instead.
            pivotForAnim.Y = (height * (1f - Math.Clamp(Time.Delta * 10f, 0f, 1f))) - way.Y;
        }

        return VectorEx.LocalToWorldPoint(pivotForAnim, state.yaw, way);
    }

    private void FaceClip(float deltaTime, float elapsed)
    {
        if (TurnsAtOnce)
        {
            Rotate(FacingYaw());
        }
        else
        {
            UpdateRotationViaAnimation(deltaTime, elapsed);
        }
    }

    private float FacingYaw() => State is { behaviour: ID.VimorManualChipout, lookTargetPos: { } target }
        ? VectorEx.Yaw((pivotForAnim - target).YZero())
        : State.yaw;
}
