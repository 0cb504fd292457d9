using System.Numerics;
using PassType = Zanra.BallBehaviour.PassType;

namespace Zanra;

/// <content>Throwing the ball.</content>
public partial class Pass
{
    /// <summary>Below this speed the passer stands.</summary>
    private const float RunningSpeed = 1;

    /// <summary>From this height on the passer is in the air.</summary>
    private const float JumpHeight = 0.1f;

    public virtual void StartPass(Character? receiver)
    {
        if (GameModeHelper.singlePlay)
        {
            StartSinglePass(receiver);
        }
        else
        {
            StartMultiPass(receiver);
        }
    }

    /// <summary>Decides whether the passer goes on running.</summary>
    public virtual void CheckMovePass()
        => m_bIsMovePass = charBehavID is not (ID.ReboundPass or ID.OverDribbleAndPass or ID.PostupPass)
            && state.behaviour is not (ID.Keep or ID.ReboundPass or ID.PostupPass)
            && (GameModeHelper.singlePlay
                ? animator.velocityRealZ > RunningSpeed
                : !forceStopBehaviours.Contains(state.behaviour)
                    && Vector3.Distance(position, state.targetPosition.OrZero()) > 0.01f);

    /// <summary>Notes when the ball leaves the hands.</summary>
    public virtual void SetPassBallState(PassData passData, Character receiver)
    {
        if (CheckNextBallState())
        {
            character.m_fRealBallOutTime = character.m_fBallOutTime + GameTime.local;
        }
    }

    /// <summary>Throws where this client decides, and asks the ball's authority for the flight.</summary>
    public void StartSinglePass(Character? receiver)
    {
        mode = Mode.Pass;
        if (receiver == null)
        {
            return;
        }

        PassData pass = Prepare(receiver);
        BeginPass(pass, receiver);
        ShowClip(pass.charAnim);
        state.rootAnimScale = characterStateRootAnimScale;
        state.targetPosition = GetMoveStopPosition();
        if (!m_bIsMovePass)
        {
            state.velocity = Vector3.Zero;
            state.targetVelocity = Vector3.Zero;
        }

        NameIntercepter();
        Resolve(state);
        NotifyStateChanged(false);
        if (character == Character.user)
        {
            // The firm pass has no throw of its own: who has the skill shows it with any pass.
            ReportSkill(ID.ReinforcedPass);
        }

        HandControlOver(receiver);
    }

    /// <summary>Throws where a match server decides: the state says everything.</summary>
    public void StartMultiPass(Character? receiver)
    {
        if (!CheckNextBallState() || receiver == null || !ownsBall)
        {
            return;
        }

        if (!server)
        {
            // A copy throws nothing, but must know whether he runs on.
            CheckMovePass();
            return;
        }

        Vector3 before = state.position.OrZero();
        state.shootmarked = false;
        PassData pass = Prepare(receiver);
        BeginPass(pass, receiver);
        character.m_nReceiverID = receiver.charID;
        state.markTarget = receiver.charID;
        state.balltime = pass.startTime;
        state.shootfutureposition = before;
        state.velocity = Vector3.Zero;
        state.targetVelocity = Vector3.Zero;
        NameIntercepter();
        Praise(state, receiver);
        CalculateLooseBallVelocity(receiver, false);
        state.motionstate = pass.charAnim;
        if (m_bIsMovePass)
        {
            GoOnRunning();
        }
        else
        {
            if (charBehavID != ID.OverDribbleAndPass)
            {
                character.CharacterStopNow();
            }

            state.charanim = pass.charAnim;
            state.rootAnimScale = characterStateRootAnimScale;
            state.targetPosition = GetMoveStopPosition();
        }

        SetPassBallState(pass, receiver);
        character.m_fStartPassTime = GameTime.local;
        SendState();
        NotifyStateChanged(false);
        HandControlOver(receiver);
        ReduceLongPassSynergyStack();
    }

    private PassData Prepare(Character receiver)
    {
        mode = Mode.Pass;
        CheckMovePass();
        ForgetIntercepter();
        isFoundIntercepter = CheckInterCept(receiver, out interceptResistPassActivated);
        return GetPassData(receiver);
    }

    /// <summary>
    /// Writes into the state that the pass begins, and all that <see cref="Resolve"/> reads but the clip.
    /// </summary>
    protected void BeginPass(PassData pass, Character receiver)
    {
        BeginState(characterStatePosition, pass.lookYaw);

        // Who passes out of a jump flies on over whoever stands there.
        state.collision = characterStatePosition.Y < JumpHeight;
        state.lookTarget = pass.isTurn ? receiver.charID : 0;
        state.receiver = receiver.charID;
        state.ballanimation = pass.ballAnim;
        state.ballPos = pass.startPos;
        state.passType = pass.type;
        state.isLongPass = pass.isLongPass;
        m_bIsMovePass &= pass.type != PassType.OVERHEAD;
    }

    /// <summary>Writes into the state which opponent gets a hand on the pass, if any.</summary>
    protected void NameIntercepter()
    {
        if (isFoundIntercepter)
        {
            state.intercepter = InterCepterID;
            state.ColideTarget = (uint)IntercepterBehavID;
        }
        else if (!state.isLongPass)
        {
            ForgetIntercepter();
        }
    }

    protected void ForgetIntercepter()
    {
        InterCepterID = 0;
        state.intercepter = 0;
        state.ColideTarget = 0;
    }

    private void GoOnRunning()
    {
        Vector3 velocity = moveInput * stat.GetMovementSpeed();
        state.charanim = "";
        state.position = position;
        state.yaw = character.input.isMoving ? VectorEx.Yaw(moveInput) : state.yaw;
        state.velocity = velocity;
        state.targetVelocity = velocity;

        // A plain pass finds its way anew in every frame. Who aims one keeps to the way that he was on.
        state.targetPosition = charBehavID == ID.DirectPass
            ? character.m_vDest
            : positioner.GetPredictedPosition(position, velocity, velocity, 1f);
    }

    /// <summary>
    /// Who plays a whole team goes on with the receiver, whatever hand this client sees on the pass: the server rolls anew.
    /// </summary>
    protected void HandControlOver(Character receiver)
    {
        if (GameModeHelper.isTeamControl)
        {
            CharacterManager.Current.ChangeUserControlPlayerManual(charID, receiver.charID);
        }
    }
}
