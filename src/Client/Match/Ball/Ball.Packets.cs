using Sideline;

namespace Zanra;

/// <content>
/// Records as they come in from the authority: each is put at the time that this client's animations call for.
/// </content>
public sealed partial class Ball
{
    /// <summary>Seconds between the referee's taking the ball and the toss.</summary>
    private const float TossDelay = 3;

    /// <summary>Whether a shot gets its shooter's rage, and from which action and buff.</summary>
    public RageShotState rageShot;

    /// <summary>No defender is close to the shooter.</summary>
    public bool nomark_shoot;

    public bool wideopen_shoot;
    public float shoot_percent;
    public bool shootcancel;
    public uint passiveSkillId;

    /// <summary>The defender who is close to the shooter.</summary>
    public Character? marker;

    /// <summary>A shooter's rage.</summary>
    public struct RageShotState
    {
        public bool IsActivated;
        public CharacterBehaviour.ID BehaviourID;
        public CharacterBuff.ID BuffID;

        public void Reset() => this = default;
    }

    /// <summary>Whether a shot from where the shooter stands burns.</summary>
    public static bool IsInRage(Character shooter) => shooter.GetRageShotBuff() is not null
        && Stage.Current.DistanceToRim(shooter.Transform.Position) < Define.SHOOT_RESTRICTED_DIST_TORIM;

    /// <summary>
    /// Takes a record from the authority and files it under its time. A replay knows the ball's way: what its players ask
    /// for, such as a pass that was intercepted, changes nothing.
    /// </summary>
    public void ProcessPacket(BallState pkt)
    {
        if (pkt.behaviour == BallBehaviour.ID.NONE || ReplayManager.isReplayingMode)
        {
            return;
        }

        rageShot.Reset();
        if (pkt.behaviour == BallBehaviour.ID.SHOOT)
        {
            if (GameModeHelper.decides)
            {
                CheckRage(pkt);
            }

            Character.GetByID(state.charID)?.currentBehaviour.OrNull()?.StopShootSmoother();
        }

        if (CharacterBehaviourEx.IsAction(pkt.charBehaviour, CharacterState.ActionType.Block))
        {
            Character.GetByID(state.charID)?.effect.StopAffection();
        }

        if (pkt.behaviour == BallBehaviour.ID.SHOOT && !pkt.IsLob())
        {
            OnAffected(pkt.marked, pkt.wideopen, pkt.charID);
        }

        if (!GameModeHelper.decides)
        {
            TakeShotFacts(pkt);
        }

        if (!GameModeHelper.singlePlay)
        {
            SetArrivalTime(pkt);
        }

        m_ballTrail?.OnProcessBallPacket(pkt);
        if (pkt.behaviour == BallBehaviour.ID.OWNED)
        {
            TakeOwner(pkt);
        }

        if (pkt is { behaviour: BallBehaviour.ID.PHYSICS, charBehaviour: CharacterBehaviour.ID.Intercept })
        {
            CharacterManager.Current.m_fStartInterCeptTime = GameTime.local;
        }

        if (pkt is { behaviour: BallBehaviour.ID.SHOOT, type: BallBehaviour.Type.JUMPBALL })
        {
            DelayToss(pkt);
        }

        if (!FitPass(pkt))
        {
            return;
        }

        InsertBallState(pkt);
        if (pkt.behaviour == BallBehaviour.ID.MANUAL && state.behaviour != BallBehaviour.ID.PHYSICS)
        {
            ApplyNow(pkt);
        }
    }

    /// <summary>Makes a record the only one, from this moment on.</summary>
    private void ApplyNow(BallState record)
    {
        ballEffectController?.Stop();
        record.time = GameTime.local;
        nextStates.Clear();
        ManualUpdate(record);
    }

    private void CheckRage(BallState pkt)
    {
        Character? shooter = Character.GetByID(pkt.charID);
        if (shooter?.GetRageShotBuff() is not { } buff)
        {
            return;
        }

        rageShot.IsActivated = IsInRage(shooter);
        TakeRage(buff);
    }

    private void TakeRage(CharacterBuff buff)
    {
        rageShot.BehaviourID = EnumUtil.SafeParse(buff.Data?.charBehaviour ?? "", CharacterBehaviour.ID.None, false);
        rageShot.BuffID = buff.identifier;
    }

    private void TakeShotFacts(BallState pkt)
    {
        nomark_shoot = !pkt.marked;
        wideopen_shoot = pkt.wideopen;
        shoot_percent = pkt.nicepassPercent;
        shootcancel = pkt.shootcancel;
        passiveSkillId = pkt.passiveSkillId;
        rageShot.IsActivated = pkt.isRageShot;
        if (pkt.isRageShot && Character.GetByID(pkt.charID)?.GetRageShotBuff() is { } buff)
        {
            TakeRage(buff);
        }
    }

    /// <summary>
    /// In a network match the record counts from its arrival, but a shot never leaves later than the hand lets it go.
    /// </summary>
    private static void SetArrivalTime(BallState pkt)
    {
        pkt.time = pkt.reservedtime + GameTime.local;
        if (pkt.behaviour != BallBehaviour.ID.SHOOT)
        {
            return;
        }

        CharacterManager.Current.m_fLastShootReceiveTime = GameTime.local;
        if (Character.GetByID(pkt.charID) is not { } shooter || !CheckShootBehavior(pkt.charBehaviour))
        {
            return;
        }

        bool isChipout = pkt.charBehaviour == CharacterBehaviour.ID.Chipout;
        if (!shooter.server)
        {
            FitAnimation(shooter, pkt, isChipout);
        }
        else if (!isChipout)
        {
            pkt.time = MathF.Min(pkt.time, shooter.m_fRealBallOutTime);
        }
        else if (shooter.m_fRealBallInTime > GameTime.local)
        {
            pkt.time = MathF.Min(pkt.time, shooter.m_fRealBallInTime);
        }
    }

    /// <summary>Has a shooter that another client plays release the ball when it flies.</summary>
    private static void FitAnimation(Character shooter, BallState pkt, bool isChipout)
    {
        if (isChipout)
        {
            shooter.m_fBallInTime = pkt.reservedtime;
            shooter.m_fRealBallInTime = pkt.time;
        }
        else
        {
            shooter.m_fBallOutTime = pkt.reservedtime;
            shooter.m_fRealBallOutTime = pkt.time;
        }
    }

    private void TakeOwner(BallState pkt)
    {
        predictOwner = Character.GetByID(pkt.charID);
        if (pkt.charBehaviour is CharacterBehaviour.ID.Rebound or CharacterBehaviour.ID.PowerRebound
            && predictOwner is { } rebounder && rebounder.m_fRealBallInTime >= GameTime.local)
        {
            pkt.time = MathF.Min(pkt.time, rebounder.m_fRealBallInTime);
        }

        if (pkt.charBehaviour == CharacterBehaviour.ID.StealAndCatch)
        {
            foreach (Character character in CharacterManager.Current.GetAll())
            {
                character.m_bOwner = false;
            }

            if (predictOwner is { } stealer)
            {
                stealer.m_bOwner = true;
            }
        }
    }

    /// <summary>The toss follows the referee's taking of the ball.</summary>
    private void DelayToss(BallState pkt)
    {
        BallState? held = state.behaviour == BallBehaviour.ID.MANUAL ? state : nextState;
        if (held is { behaviour: BallBehaviour.ID.MANUAL })
        {
            pkt.time = held.time + TossDelay;
        }
    }

    /// <summary>
    /// Has passes leave and arrive with the hands that throw and catch them. False for a pass from or to nobody.
    /// </summary>
    private static bool FitPass(BallState pkt)
    {
        bool isReceive = pkt.reservedCharBehaviour == CharacterBehaviour.ID.Receive;
        if (pkt.behaviour == BallBehaviour.ID.PASS)
        {
            return Character.GetByID(pkt.charID) is { } passer && (!isReceive || FitThrow(pkt, passer));
        }

        // After a moment without news the receiver may not have reckoned this catch yet, and still know the time of his last one.
        if (pkt.behaviour == BallBehaviour.ID.OWNED && isReceive
            && Character.GetByID(pkt.passReceiver) is { currentBehaviour: Receive receive } receiver
            && receive.m_fRealBallInTime >= receiver.state.time)
        {
            pkt.time = MathF.Min(pkt.time, receive.m_fRealBallInTime);
        }

        return true;
    }

    private static bool FitThrow(BallState pkt, Character passer)
    {
        if (!GameModeHelper.singlePlay && pkt.passReceiver != 0)
        {
            if (Character.GetByID(pkt.passReceiver) is not { } receiver)
            {
                return false;
            }

            receiver.m_bReceiveFail = !pkt.goalIn;
        }

        if (passer.isUsersOwn)
        {
            pkt.time = MathF.Min(pkt.reservedtime + GameTime.local, passer.m_fRealBallOutTime);
        }

        return true;
    }
}
