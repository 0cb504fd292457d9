using System.Numerics;

namespace Zanra;

/// <summary>
/// The special move that takes the ball out of a dribbler's hands without a roll. The authority allows it first; then
/// the stealer measures the dribble, and reaches in.
/// </summary>
public partial class StealAndCatch : CharacterBehaviour
{
    /// <summary>Metres between the two players within which the steal reaches.</summary>
    public const float STEAL_AND_CATCH_LIMIT_DIST = 1.8f;

    public const string anim = "steal_catch_vimor";

    private const string ReadyClip = "steal_catch_vimor_ready";

    /// <summary>Seconds after its clip at which the steal ends even if nobody reports the clip's end.</summary>
    private const float Overtime = 0.15f;

    /// <summary>When the stealer last reached in, on the match clock; 0 before the first time.</summary>
    public float m_fStartTime;

    private static readonly ActionClips s_clips = new()
    {
        ByName = [ReadyClip, new(anim) { Events = [CharAnimEvents.ballIn] }],
    };

    public override ID charBehavID => ID.StealAndCatch;

    public override bool asksFirst => true;

    public override ActionClips clips => s_clips;

    protected override bool endsInDribble => true;

    public override bool CanBehaviour()
        => gameManager.state.behaviour != GameBehaviour.ID.AttackReady
            && ball.owner is { } holder && holder.team != character.team && IsNear(holder);

    public override void ProcessSingleBehaviour() => pending();

    public override void ProcessMultiBehaviour() => pending();

    /// <summary>Asks the authority whether the steal may begin.</summary>
    public void pending() => skill.SendPendingBehaviourPacket(charBehavID);

    public override void OnReceivedPendingBehaviourPacket(PendingActionPacket packet)
    {
        if (packet.actionfailtype > ActionFailType.None)
        {
            return;
        }

        state.behaviour = charBehavID;
        state.time = GameTime.local;
        state.position = position.YZero();
        state.yaw = VectorEx.Yaw(ball.position - position);
        state.velocity = Vector3.Zero;
        ShowClip(ReadyClip);
        state.targetPosition = GetMoveStopPosition();
        character.CharacterStopNow();
        NotifyStateChanged(true);
        if (!GameModeHelper.singlePlay)
        {
            character.SendStopPacket();
        }
    }

    /// <summary>
    /// The steps that he took before he heard that he may steal arrive after his wind-up has begun, which is the dribbler's
    /// only warning.
    /// </summary>
    public override bool CheckSkipMovePacket(ref MovePacket packet)
        => !server && state.motionstate == ReadyClip && character.IsClipPlaying(ReadyClip, character.m_fStartAniTime);

    public void StartSteal_Single()
    {
        BeginSteal();
        if (server)
        {
            Resolve(state);
        }

        Announce();
    }

    public void StartSteal_Multi()
    {
        BeginSteal();
        DisableInputForSeconds(GetAnimLength(anim));
        character.CharacterStopNow();
        AnnounceAndAwaitEcho();
    }

    public override void Resolve(CharacterState record)
    {
        float ballInAt = TimeOf(record, CharAnimEvents.ballIn);
        Vector3 root = RootAt(record, CharAnimEvents.ballIn);
        Vector3 hand = BallAt(record, CharAnimEvents.ballIn);
        Vector3 target = ball.PredictPosition(ballInAt, false);
        Vector3 knock = Vector3.Zero;
        float reach = stat.stealArmLength * stat.global.stealncatchMultiply;
        if (!record.success || !Steal.Determine(character, false, root, hand, target, ref knock, reach, 0))
        {
            return;
        }

        bool concernsUser = character == Character.user || ball.owner == Character.user;
        ball.SendOwnBallRequest(charID, ballInAt, charBehavID);
        if (concernsUser)
        {
            ReportSuccess(charBehavID);
        }
    }

    public override void OnAnimEnd(string animState)
    {
        if (currentAnimation is null)
        {
            return;
        }

        if (animState == anim)
        {
            DribbleOrRunOn();
        }
        else if (animState == ReadyClip)
        {
            m_fStartTime = GameTime.local;
            if (GameModeHelper.singlePlay)
            {
                StartSteal_Single();
            }
            else
            {
                StartSteal_Multi();
            }
        }
    }

    public override void PlayStartFx(bool bVimor)
    {
        if (state.charanim != ReadyClip)
        {
            base.PlayStartFx(bVimor);
        }
    }

    protected override void OnFrame()
    {
        if (server && m_fStartTime > 0 && state.motionstate == anim
            && GameTime.local - m_fStartTime > GetAnimLength(anim) + Overtime)
        {
            DribbleOrRunOn();
        }
    }

    private bool IsNear(Character holder) => Vector3.Distance(holder.position, position) <= STEAL_AND_CATCH_LIMIT_DIST;

    private void BeginSteal()
    {
        BeginClip(position.YZero(), VectorEx.Yaw(ball.position - position), anim);
        state.success = ball.owner is { } holder && IsNear(holder) && holder.state.behaviour switch
        {
            ID action when Array.IndexOf(Define.STEAL_AND_CATCH_EXCEPT_BEHAVIOURS, action) >= 0 => false,
            ID.Pass => false,
            ID.Receive => !GameModeHelper.singlePlay && Steal.HasLandedWithBall(holder),
            _ => true,
        };
    }
}
