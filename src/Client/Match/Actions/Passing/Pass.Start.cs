using System.Numerics;
using PassType = Zanra.BallBehaviour.PassType;

namespace Zanra;

/// <content>Throwing the ball.</content>
public partial class Pass
{
    /// <summary>Below this speed the passer stands.</summary>
    private const float RunningSpeed = 1;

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

        PassData pass = Prepare(receiver!);
        Announce(pass, receiver!);
        state.motionstate = pass.charAnim;
        state.charanim = pass.charAnim;
        state.rootAnimScale = characterStateRootAnimScale;
        state.targetPosition = GetMoveStopPosition();
        if (!m_bIsMovePass)
        {
            state.velocity = Vector3.Zero;
            state.targetVelocity = Vector3.Zero;
        }

        bool isNice = NameIntercepterOrPraise(receiver!);
        float percent = 0;
        float duration = 0;
        if (isNice)
        {
            SendNicePass(out isNice, out percent, out duration);
        }

        if (state.isLongPass && pass.type == PassType.OVERHEAD && InterCepterID == 0)
        {
            receiver!.m_bReceiveFail = !(CheckLongPassSuccess(receiver) || GameModeHelper.isTraining);
        }

        CalculateLooseBallVelocity(receiver!, true);
        ball.SendPassBallRequest(
            charID,
            receiver!.charID,
            pass.startPos,
            pass.startTime,
            pass.ballAnim,
            pass.type,
            state.isLongPass,
            ID.Pass,
            isNice,
            percent,
            duration,
            interceptResistPassActivated);
        NotifyStateChanged(false);
        HandControlOver(receiver, character.charType == CharacterType.USER_ORIGINAL);
        ReduceLongPassSynergyStack();
    }

    /// <summary>Throws where a match server decides: the state says everything.</summary>
    public void StartMultiPass(Character? receiver)
    {
        if (!CheckNextBallState() || receiver == null || !ownsBall || !server)
        {
            return;
        }

        Vector3 before = state.position.OrZero();
        state.shootmarked = false;
        PassData pass = Prepare(receiver!);
        Announce(pass, receiver!);
        character.m_nReceiverID = receiver!.charID;
        state.receiver = receiver.charID;
        state.markTarget = receiver.charID;
        state.ballanimation = pass.ballAnim;
        state.ballPos = pass.startPos;
        state.balltime = pass.startTime;
        state.shootfutureposition = before;
        state.velocity = Vector3.Zero;
        state.targetVelocity = Vector3.Zero;
        NameIntercepterOrPraise(receiver);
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
        HandControlOver(receiver, true);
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

    private void Announce(PassData pass, Character receiver)
    {
        BeginState(characterStatePosition, pass.lookYaw);
        state.lookTarget = pass.isTurn ? receiver.charID : 0;
        state.passType = pass.type;
        state.isLongPass = pass.isLongPass;
        m_bIsMovePass &= pass.type != PassType.OVERHEAD;
    }

    /// <summary>Names the opponent who gets a hand on the pass; otherwise answers whether it is a nice one.</summary>
    private bool NameIntercepterOrPraise(Character receiver)
    {
        if (isFoundIntercepter)
        {
            state.intercepter = InterCepterID;
            state.ColideTarget = (uint)IntercepterBehavID;
            return false;
        }

        ForgetIntercepter();
        bool isNice = !state.isLongPass && CheckNicePass(receiver);
        state.shootmarked |= isNice;
        return isNice;
    }

    private void ForgetIntercepter()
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
        state.targetPosition = positioner.GetPredictedPosition(position, velocity, velocity, 1f);
    }

    /// <summary>Who plays a whole team goes on with the receiver.</summary>
    private void HandControlOver(Character receiver, bool isUsers)
    {
        if (GameModeHelper.isTeamControl && isUsers && server && !isFoundIntercepter)
        {
            CharacterManager.Current.ChangeUserControlPlayerManual(charID, receiver.charID);
        }
    }
}
