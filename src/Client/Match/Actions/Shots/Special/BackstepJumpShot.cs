using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// A special move in two starts: the first calls for the ball and waits, the second, which the catch asks for, steps
/// back and shoots. Only the shot costs anything.
/// </summary>
public class BackstepJumpShot : CharacterBehaviour
{
    /// <summary>Seconds after the call from which the stick gives the move up.</summary>
    private const float vimorCancelTime = 1;

    /// <summary>Seconds that he waits for the pass.</summary>
    private const float vimorReceiveDuration = 3;

    private const float WaitAfterRefusal = 0.3f;
    private const string Left = "vimor_backstep_jumpshot_left";
    private const string Right = "vimor_backstep_jumpshot_right";
    private const string Call = "backstep_quickjumpshot_passreq";

    private static readonly ActionClips s_clips = new()
    {
        Items =
        [
            new(Left, Left) { Events = [CharAnimEvents.jump, CharAnimEvents.ballOut] },
            new(Right, Right) { Events = [CharAnimEvents.jump, CharAnimEvents.ballOut] },
            new(Call, Call),
        ],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Hand)
    {
        ThreePointFrom = ShotPoint.Jump,
        HasCancelTime = false,
    };

    public ActionMode mode;

    /// <summary>When he last called for the ball, in played seconds; 0 once the move has been given up.</summary>
    public float passReqStartTime;

    /// <summary>Played seconds after a call until he may call again.</summary>
    public float passReqWait;

    private Routine? _waiting;

    public enum ActionMode
    {
        None = 0,
        PassReq = 1,
        ReceiveWait = 2,
        Shoot = 3,
    }

    public override ID charBehavID => ID.BackstepJumpShot;

    public override ActionClips clips => s_clips;

    protected override bool outlastsClip => mode == ActionMode.ReceiveWait;

    private float secondsSinceCall => (float)Time.Played - passReqStartTime;

    public override bool CanBehaviour()
        => server && character.IsAttackTeam()
            && (getsBall ? mode == ActionMode.ReceiveWait : ball.state.behaviour == BallBehaviour.ID.OWNED)
            && gameManager.state.behaviour is not (GameBehaviour.ID.BallClear or GameBehaviour.ID.AttackReady)
            && IsWithinCorrectArea();

    public override void ProcessSingleBehaviour()
    {
        if (server)
        {
            StartBackstepJumpShot();
        }
    }

    public override void ProcessMultiBehaviour() => ProcessSingleBehaviour();

    public void StartBackstepJumpShot()
    {
        if (mode != ActionMode.ReceiveWait || secondsSinceCall > vimorReceiveDuration + vimorCancelTime)
        {
            SendPassReq();
            return;
        }

        Shoot();
        mode = ActionMode.None;
    }

    /// <summary>Calls for the ball, unless he has only just done so.</summary>
    public void SendPassReq()
    {
        if (secondsSinceCall < passReqWait)
        {
            return;
        }

        passReqWait = vimorReceiveDuration;
        passReqStartTime = (float)Time.Played;
        OnPassReq();
        if (character.charType == CharacterType.USER_ORIGINAL)
        {
            character.input.DisableForSeconds(
                vimorReceiveDuration, moveEnable: true, false, false, false, false, false);
        }
    }

    public void OnPassReq()
    {
        mode = ActionMode.PassReq;
        character.vimor_start = true;
        animationInventory.SetCategory(Call);
        bool isAlone = GameModeHelper.singlePlay;
        BeginClip(position.YZero(), VectorEx.Yaw(ball.Transform.Position - position), isAlone ? Call : "");
        state.actionmode = CharacterState.ActionMode.Prepare;
        state.targetPosition = position;
        character.CharacterStopNow();
        NotifyStateChanged(dontNotify: !isAlone);

        // Only now, for the run that he has just left takes its own call for the ball back.
        WantBall(true);
        if (!isAlone)
        {
            // The clip plays when the match server sends the record back.
            ShowClip(Call);
            character.SendStopPacket();
            SendForEcho();
        }

        _waiting?.Stop();
        _waiting = Run(ReceiveWaitTime(vimorReceiveDuration));
    }

    /// <summary>
    /// A routine that gives the move up after so many seconds, or as soon as nobody can pass to him any more.
    /// </summary>
    public IEnumerator ReceiveWaitTime(float time)
    {
        mode = ActionMode.ReceiveWait;
        for (double end = Time.Played + time; Time.Played < end && MayStillReceive();)
        {
            yield return null;
        }

        CancelVimor();
    }

    public void Shoot()
    {
        StopWaiting();
        mode = ActionMode.Shoot;
        animationInventory.SetCategory(stickAngle < 0 ? Left : Right);
        BeginClip(position.YZero(), animationInventory.CalcYaw(rim.Position), animationInventory.name);
        DescribeShot(PointOf(state, ShotPoint.Hand), PointOf(state, ShotPoint.Jump));
        state.isLongPass = CountsThree(state, s_shot);
        state.success = true;
        state.actionmode = CharacterState.ActionMode.Start;
        state.targetPosition = GetMoveStopPosition();
        character.CharacterStopNow();
        NotifyStateChanged(true);
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
            skill.vimor?.Consume(charBehavID);
        }
        else
        {
            character.SendCharacterStateImmediately(state);
        }

        DisableInputForSeconds(GetAnimLength(state.motionstate));
    }

    /// <summary>The run that a copy has just left took the call for the ball back, too.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        state.giveMeTheBall |= !server && state.actionmode == CharacterState.ActionMode.Prepare;
    }

    /// <summary>Of the call for the ball nothing comes.</summary>
    public override void Resolve(CharacterState record)
    {
        if (record.actionmode == CharacterState.ActionMode.Start)
        {
            // Those who watch stretch the clip to where he lands; it is he who lands where the clip ends.
            record.rootAnimScale = null;
            RequestDeferredShot(record, s_shot);
        }
    }

    /// <summary>Ends the move, with or without its shot.</summary>
    public void CancelVimor()
    {
        character.vimor_start = false;
        WantBall(false);
        mode = ActionMode.None;
        passReqStartTime = 0;

        // A short lock replaces the long one of the call.
        DisableInputForSeconds(0.01f);
        if (!server || state.behaviour != charBehavID)
        {
            return;
        }

        if (state.actionmode == CharacterState.ActionMode.Prepare)
        {
            character.CharacterStopNow();
        }

        DribbleOrRunOn();
    }

    public override void OnActionFail(CharacterState state)
    {
        StopWaiting();

        // Running would wait for the end of a clip that has never begun.
        ShowClip("");
        CancelVimor();
        passReqWait = WaitAfterRefusal;
    }

    public override void OnAnimEnd(string animState)
    {
        if (animState is Left or Right)
        {
            CancelVimor();
        }
    }

    public override void PlayStartFx(bool bVimor)
    {
        if (mode != ActionMode.PassReq && state.charanim != Call && state.behaviour == charBehavID)
        {
            base.PlayStartFx(bVimor);
        }
    }

    /// <summary>A shooter who is played elsewhere lands where he does there.</summary>
    public override Vec3? GetRootAnimScale()
    {
        if (server || state.actionmode != CharacterState.ActionMode.Start || state.targetPosition is not { } landing)
        {
            return null;
        }

        float way = Vector3.Distance(Transform.Position, GetEndAniPosition());
        float stretch = way > 0 ? Vector3.Distance(Transform.Position, landing) / way : 1;
        return new Vector3(stretch, 1, stretch);
    }

    protected override void OnFrame()
    {
        bool isBallComing = ball.state.behaviour == BallBehaviour.ID.PASS && ball.state.passReceiver == charID;
        if (moveInput.Length() > 0.1f && secondsSinceCall > vimorCancelTime && !isBallComing
            && mode is ActionMode.ReceiveWait or ActionMode.None)
        {
            StopWaiting();
            CancelVimor();
        }
    }

    /// <summary>The wait goes on while the pass is caught.</summary>
    protected override void OnDisabled()
    {
        if (Object.ActiveInScene && state.behaviour is not (ID.Receive or ID.BackstepJumpShot))
        {
            mode = ActionMode.None;
        }
    }

    /// <summary>Out of some catches no shot comes: then he has the ball, and does something else.</summary>
    private bool MayStillReceive() => getsBall
        ? state.behaviour is ID.Receive or ID.BackstepJumpShot
        : ball.state.behaviour is BallBehaviour.ID.OWNED or BallBehaviour.ID.PASS
            && Character.GetByID(ball.state.charID)?.team == character.team;

    private void WantBall(bool isWanted) => state.giveMeTheBall = character.giveMeTheBall_Pass = isWanted;

    private void StopWaiting()
    {
        _waiting?.Stop();
        StopSendShootReqeust();
    }
}
