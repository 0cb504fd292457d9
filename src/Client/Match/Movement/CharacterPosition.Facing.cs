using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Which way the player faces.</content>
public sealed partial class CharacterPosition
{
    /// <summary>Replaces <see cref="UpdateRotationViaAnimation"/>, as hooks do.</summary>
    public static LuaFunction? m_Hook_UpdateRotationViaAnimation;

    /// <summary>
    /// Chooses how a clip turns the player, unlike other fixes: true for
    /// <see cref="UpdateRotationViaAnimation_New"/>, false for <see cref="UpdateRotationViaAnimation_Old"/>.
    /// </summary>
    public static LuaFunction? m_Fix_UpdateRotationViaAnimation;

    /// <summary>Seconds in which a body turns into a new clip: long enough for a half turn.</summary>
    private const float TurnInTime = 0.25f;

    /// <summary>The clip whose own way moves the player, or none.</summary>
    private CharacterAnimation? characterAnim;

    /// <summary>When the running clip was last given another way.</summary>
    private float clipTurnTime;

    /// <summary>
    /// Looks up the clip of a new state. A post-up names its walk as one, but goes where it is steered; who is stuck names
    /// his pose, and goes on as soon as nobody is in his way.
    /// </summary>
    public void OnCharacterStateChanged(CharacterState state)
    {
        bool isPose = state.charanim == Postup.Clip || state.behaviour == ID.Stuck;
        characterAnim = isPose ? null : character.FindClip(state.charanim);
        if (state.behaviour is ID.BlockedJumpshot or ID.Stun or ID.Fallback or ID.Falldown or ID.Ceremony)
        {
            // These begin on the floor, wherever he is hit.
            BreakOffJump(Transform.Position.Y);
        }
    }

    /// <summary>Faces a direction at once.</summary>
    public void Rotate(float yaw)
    {
        fCuryaw = yaw;
        ApplyFacing();
    }

    /// <summary>Has the running clip go on another way. The player turns to it.</summary>
    public void TurnClip(float yaw)
    {
        State.yaw = yaw;
        clipTurnTime = GameTime.local;
    }

    /// <summary>Turns one frame's worth toward the direction that the state asks for.</summary>
    public void UpdateRotation()
    {
        TurnToward(LookYaw(out _), Time.Delta);
        ApplyFacing();
    }

    /// <summary>
    /// Faces as the clip turns the body. Whoever begins a shot with his back to the ring turns round first, and takes
    /// the ball along, instead of standing the other way from one frame to the next.
    /// </summary>
    public void UpdateRotationViaAnimation(float deltaTime, float elapsedTime)
    {
        if (m_Hook_UpdateRotationViaAnimation is { } hook)
        {
            hook.Call(this, deltaTime, elapsedTime);
            return;
        }

        bool isTurningIn = elapsedTime < TurnInTime || GameTime.local - clipTurnTime is >= 0 and < TurnInTime;
        bool turnsAtOnce = m_Fix_UpdateRotationViaAnimation is { } choice
            ? HookCall.Result<bool>(choice.Call(this, deltaTime, elapsedTime) ?? [], 0)
            : !isTurningIn;
        if (turnsAtOnce)
        {
            UpdateRotationViaAnimation_New(deltaTime, elapsedTime);
        }
        else
        {
            UpdateRotationViaAnimation_Old(deltaTime, elapsedTime);
        }
    }

    public void UpdateRotationViaAnimation_New(float deltaTime, float elapsedTime)
    {
        float target = State.yaw + ClipYaw(elapsedTime);
        yawVelocity = MathEx.Approximately(target, fCuryaw) || deltaTime <= 0f
            ? 0f
            : Approach.AngleBetween(fCuryaw, target) / deltaTime;
        fCuryaw = target;
        ApplyFacing();
    }

    /// <summary>Turns the player with his animation, at the pace of a body that turns by itself.</summary>
    public void UpdateRotationViaAnimation_Old(float deltaTime, float elapsedTime)
    {
        TurnToward(State.yaw + ClipYaw(elapsedTime), deltaTime);
        ApplyFacing();
    }

    private float ClipYaw(float time)
        => VectorEx.Yaw(Vector3.Transform(Vector3.UnitZ, characterAnim!.GetRootRotation(time)));

    /// <summary>The yaw that the state asks for: its own, or that toward the player whom he looks at.</summary>
    private float LookYaw(out bool isLooking)
    {
        CharacterState state = State;
        Character? target = state.lookTarget == 0 ? null : Character.GetByID(state.lookTarget);
        isLooking = target != null && target != character;
        return !isLooking ? state.yaw
            : state.motionstate == CharacterMove.StandingCheck && Ball.Current.owner is { } holder && holder != target
                ? YawToSee(target!, holder)
            : VectorEx.Yaw(target!.position - state.position.OrZero());
    }

    /// <summary>
    /// Who guards a man without the ball has both before his eyes, and rather the ball when they are far apart.
    /// </summary>
    private float YawToSee(Character man, Character holder)
    {
        const float WeightOfBall = 1.5f;
        Vector3 place = character.position;
        return VectorEx.Yaw(
            VectorEx.Normalize((man.position - place).YZero())
            + (VectorEx.Normalize((holder.position - place).YZero()) * WeightOfBall));
    }

    private void TurnToward(float yaw, float deltaTime)
    {
        float turned = Approach.Turn(fCuryaw, yaw, deltaTime * YAW_SPEED);
        if (turned == fCuryaw)
        {
            yawVelocity = 0f;
        }
        else if (deltaTime > 0f)
        {
            yawVelocity = Approach.AngleBetween(fCuryaw, turned) / deltaTime;
        }

        fCuryaw = turned;
    }

    private void ApplyFacing() => Transform.Rotation = QuaternionEx.Euler(0f, fCuryaw, 0f, Transform.Rotation);
}
