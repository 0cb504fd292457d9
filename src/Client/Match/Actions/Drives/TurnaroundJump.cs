using System.Numerics;
using ScaleOption = Zanra.AnimationInventory.ScaleOption;

namespace Zanra;

/// <summary>A ball handler turns and hops away from the rim. He keeps the ball, and his dribble is used up.</summary>
public sealed class TurnaroundJump : Footwork
{
    /// <summary>Seconds for which who has just cleared the ball still runs away from the rim.</summary>
    private const float RunningOut = 0.5f;

    private static readonly ActionClips s_clips = new() { Items = ["turnaroundjump"] };

    public Dribble? dribble;
    public string categoryName = nameof(ID.TurnaroundJump);

    public override ID charBehavID => ID.TurnaroundJump;

    public override ActionClips clips => s_clips;

    protected override bool endsInDribble => false;

    /// <summary>His stick is back to clear the ball, and not for a hop that would use up his dribble.</summary>
    private bool isRunningOut
        => GameTime.local < gameManager.GetBehaviour<BallClear>()?.endTime + RunningOut;

    public override bool Initialize()
    {
        dribble = skill.GetZanraBehaviour<Dribble>();
        onExitDelegate -= ResetCharacterState;
        onExitDelegate += ResetCharacterState;
        return base.Initialize();
    }

    public override bool isOffered => CanBehaviour();

    public override bool CanBehaviour()
    {
        bool isSteeredAway = !server
            || (moveInput != Vector3.Zero && !isRunningOut
                && character.input.IsMoveInputBackwardToRim(Define.TURNAROUNDJUMP_ANGLE));
        return isSteeredAway
            && ownsBall
            && gameManager.state.behaviour != GameBehaviour.ID.BallClear
            && (state.behaviour != ID.Keep || dribble is { dribbled: false })
            && IsWithinCorrectArea();
    }

    public override void ProcessSingleBehaviour()
    {
        StartTurnaroundJump();
        Resolve(state);
    }

    public override void ProcessMultiBehaviour() => StartTurnaroundJump();

    public override void Resolve(CharacterState record) => RewardDrive();

    /// <summary>A copy's hop is stretched to end where its player's client says.</summary>
    public override Vec3? GetRootAnimScale()
    {
        if (server)
        {
            float bonus = character.helper.GetApplyBehavValue(MentorBehaviour.ID.TurnaroundJumpRootAnimScaleAbs, 0);
            return new Vector3(Define.TURNAROUNDJUMP_SCALE_VALUE + bonus);
        }

        Vector3 range = new(Define.TURNAROUNDJUMP_PERMITTED_SCALE);
        if (state.stateID == CharacterState.StateID.Collide)
        {
            return animationInventory.CalcScaleValueWithOutEvent(
                prevState.targetPosition.OrZero(), state.targetPosition.OrZero(), range, ScaleOption.XYZ, false);
        }

        return state.targetPosition is { } end
            ? animationInventory.CalcScaleValueWithOutEvent(end, range, ScaleOption.XZ, false)
            : state.rootAnimScale;
    }

    /// <summary>Stops the hop at a contact: he comes down where he is.</summary>
    public void TurnaroundJumpCollision()
    {
        state.stateID = CharacterState.StateID.Collide;
        state.rootAnimScale = Vector3.UnitY;
        state.targetPosition = position;
        positioner.pivotForAnim = position;
        NotifyStateChanged(true);
        SendState();
    }

    private void StartTurnaroundJump()
    {
        animationInventory.SetCategory(categoryName);
        BeginClip(position, VectorEx.Yaw(moveInput));
        FadeInAndCollide();
        state.actionmode = CharacterState.ActionMode.Start;
        state.actiontype = CharacterState.ActionType.Penetration;
        state.autoMove = false;
        state.cancel = false;
        state.ClientDirectionVector = character.m_vDirection;
        state.giveMeTheBall = false;
        state.rootAnimScale = GetRootAnimScale();
        Announce();
        animationInventory.Reset();
    }

    private void ResetCharacterState(ID nextBehaviour) => state.stateID = CharacterState.StateID.None;
}
