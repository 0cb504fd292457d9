using System.Collections;
using System.Numerics;
using Sideline;
using ActionType = Zanra.CharacterState.ActionType;
using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <content>What a block that is in reach and on time does to the ball and to the shooter.</content>
public partial class ShotBlock
{
    /// <summary>Seconds for which a blocker holds the ball that he taps to a team-mate.</summary>
    private const float PassLead = 0.05f;

    /// <summary>Seconds that a shot has flown, at least, when it is knocked away in flight.</summary>
    private const float ShortestFlight = 0.005f;

    /// <summary>When the hand meets the ball, on the match clock.</summary>
    private float _blockTime;

    private Vector3 _hand;
    private bool _keepsBall;

    /// <summary>Whoever gets the ball that was knocked away last has a rebound.</summary>
    private bool isReboundable
        => PhysicsPreset.Current.physicsPreset.ElementAtOrDefault(selectedPhysicsPresetIndex).canRebound;

    /// <summary>The ball's state may lag a frame behind the moment of the block, which played time measures.</summary>
    private bool isBallKnockedAway
        => ball.state.behaviour == BallBehaviour.ID.PHYSICS || ball.nextState?.behaviour == BallBehaviour.ID.PHYSICS;

    public override void Resolve(CharacterState record)
    {
        // In single play the start has rolled already, because a block that is lost looks different.
        if (!record.success || !(GameModeHelper.singlePlay || JudgeClaim(record)))
        {
            return;
        }

        if (_keepsBall)
        {
            Run(SendOwnedBallReq(_blockTime, _hand));
        }
        else if (!hasTenacity)
        {
            Run(m_BlockAndPassBehaviour?.CanBlockAndPass(charBehavID) == true
                ? SendPassBallReq(_blockTime, _hand)
                : SendBlockedBallReq(_blockTime, _hand, GetForceToAdd(out ballAnimation, record.yaw)));
        }

        if (!gameManager.m_bMyObserverMode && trainedAction != ID.TenacityBlock)
        {
            Run(FalldownCoroutine(SecondsTo(record, CharAnimEvents.ballIn), shooter));
        }
    }

    /// <summary>Draws the force for a ball that a blocker who faces a way knocks away.</summary>
    public virtual Vector3 GetForceToAdd(out BallAnimation? ballAnimation, float yaw)
    {
        ballAnimation = null;
        PhysicsPreset presets = PhysicsPreset.Current;
        return presets.SelectPreset(charBehavID, (int)currentType, out selectedPhysicsPresetIndex) is { } preset
            ? presets.GetForceToAdd(preset, yaw)
            : Vector3.Zero;
    }

    /// <summary>A routine that takes the ball at a time on the match clock.</summary>
    public IEnumerator SendOwnedBallReq(float ballInTime, Vector3 handPosition)
    {
        yield return WaitForGameTime(GameTime.local + WATCH_TIME);
        yield return Run(WaitForShot());
        ball.SendOwnBallRequest(charID, ballInTime, charBehavID);
    }

    /// <summary>A routine that taps the ball to the team-mate who has been chosen.</summary>
    public virtual IEnumerator SendPassBallReq(float blockTime, Vector3 hand)
    {
        if (m_BlockAndPassBehaviour is not { } pass)
        {
            yield break;
        }

        if (GameModeHelper.isTraining)
        {
            gameManager.animationContainer.EnableBallAnimFind();
        }

        yield return WaitForGameTime(blockTime - PassLead);
        yield return Run(WaitForShot());
        ball.SendOwnBallRequest(charID, blockTime - PassLead, charBehavID);
        yield return WaitForGameTime(blockTime);
        Character.GetByID(pass.PassReceiverID)?.m_bReceiveFail = false;
        ball.SendPassBallRequest(
            charID,
            receiverID: pass.PassReceiverID,
            startPosition: hand,
            startTime: blockTime,
            animation: pass.passAnimationName,
            passType: BallBehaviour.PassType.CHEST,
            isLongPass: pass.IsLongPass,
            id: ID.BlockAndPass,
            nicePass: pass.IsNicePass,
            nicePassPercent: pass.NicePassPercentage,
            nicePassDuration: pass.NicePassDuration,
            interceptResistPassActivated: pass.interceptResistPassActivated);
    }

    /// <summary>A routine that knocks the ball away at a time on the match clock.</summary>
    public virtual IEnumerator SendBlockedBallReq(float ballInTime, Vector3 hand, Vector3 velocity)
    {
        yield return WaitForGameTime(GameTime.local + WATCH_TIME);
        yield return Run(WaitForShot());
        if (ball.owner?.state.behaviour is ID.Tenacity or ID.CenterTenacity)
        {
            yield break;
        }

        if (ballAnimation is { } flight)
        {
            ball.SendShootRequest(
                charBehavID,
                flight.type,
                charID,
                time: ballInTime,
                animation: flight.name,
                goalIn: flight.goalIn,
                loseballTime: flight.GetLooseBallTime(),
                shootMarked: false,
                threePoint: false,
                position: flight.startPosition,
                cancelTime: 0);
            yield break;
        }

        // The authority lets a shot that could have been called off be blocked only once it has left the hands.
        float time = FlyingShot() is { cancelTime: not 0 } released
            ? MathF.Max(ballInTime, released.time + ShortestFlight)
            : ballInTime;
        BallBehaviour.Type kind = isReboundable ? BallBehaviour.Type.SHOTBLOCK : BallBehaviour.Type.RANGE_SHOOT;
        ball.SendPhysicsBallRequest(charID, time, charBehavID, hand, velocity, kind);
    }

    /// <summary>A routine that has the shooter react after so many played seconds.</summary>
    public IEnumerator FalldownCoroutine(float seconds, Character? victim)
    {
        waitTime = (float)Time.Played + seconds;
        while (Time.Played < waitTime)
        {
            yield return Wait.EndOfFrame;
        }

        if ((!hasTenacity && ball.Find(BallBehaviour.ID.PHYSICS) is null) || victim.OrNull() is not { } blocked)
        {
            yield break;
        }

        ID action = blocked.state.behaviour;
        if (!CharacterBehaviourEx.IsAction(action, ActionType.Dunk))
        {
            if (blocked.skill.CanZanraBehaviour(ID.BlockedJumpshot))
            {
                blocked.skill.GetZanraBehaviour<BlockedJumpshot>()?.StartBlockedJumpshot();
            }
        }
        else if (hasTenacity)
        {
            LetHangOn(blocked);
        }
        else if (type == Type.dunkgood && isBallKnockedAway && blocked.skill.CanZanraBehaviour(ID.FalldownAir))
        {
            blocked.skill.GetZanraBehaviour<FalldownAir>()?.StartFalldownAir();
        }
    }

    /// <summary>
    /// A jump shot is handed to the ball only just before its release; until then there is none to block.
    /// </summary>
    private IEnumerator WaitForShot()
    {
        float release = GetShootTime();
        while (FlyingShot() is null && ball.owner == ballOwner && GameTime.local < release)
        {
            yield return null;
        }
    }

    /// <summary>A match server rolls a block that its player found in reach and on time.</summary>
    private bool JudgeClaim(CharacterState record)
    {
        if (!GameModeHelper.decides || !FindShooter() || shooter.team == character.team)
        {
            return record.success = false;
        }

        mode = ReadMode();
        type = Enum.TryParse(record.category, out Type claimed) ? claimed : Type.shootgood;
        _blockTime = TimeOf(record, CharAnimEvents.ballIn);
        _hand = BallAt(record, CharAnimEvents.ballIn);
        LookForPass();
        WritePass(record);
        Contest();
        return record.success = success;
    }

    /// <summary>
    /// Rolls the block and who ends up with the ball. Answers the roll, which a training may overrule.
    /// </summary>
    private bool Contest()
    {
        float percent = GetPercent(mode, 0, 0, 0, 0);
        bool isWon = RandomEx.Percent(percent);
        success = isWon || ownLesson is not null || (trainedAction == charBehavID && character == Character.user)
            || trainedAction is ID.VimorDivingDunk or ID.BlockAndPass or ID.Tenacity;
        if (success)
        {
            hasTenacity = RollTenacity();
            _keepsBall = RandomEx.Percent(100 * Modifier(Mentor.BlockOwnPrb));
            if (_keepsBall && server && animationInventory.Contains(nameof(Type.owned)))
            {
                SelectCategory(Type.owned);
            }
        }

        TypeDebug.dbgFormat(
            TypeDebug.LogType.Block,
            "Player {0} against {1} of {2}, at {3:0.#} %: {4}",
            charID,
            shooter.state.behaviour,
            shooter.charID,
            percent,
            !success ? "no block" : hasTenacity ? "blocked, but the ball stays in his hands" : _keepsBall ? "caught" : "blocked");
        return isWon;
    }

    /// <summary>Only a dunker has the ball in his hands still, and can hang on to it.</summary>
    private bool RollTenacity()
    {
        bool dives = shooter.state.behaviour == ID.VimorDivingDunk;
        if (!CharacterBehaviourEx.IsAction(shooter.state.behaviour, ActionType.Dunk)
            || (!dives && shooter.GetZanraBehaviour(ID.Tenacity) == null))
        {
            return false;
        }

        ID gift = dives ? ID.VimorDivingDunk : ID.Tenacity;
        return GameModeHelper.isTraining
            ? trainedAction == gift
            : SkillProbTable.Find_ZanraMessage((int)gift) is { } row
                && RandomEx.Percent(100 * (row.activityProb + (dives ? 0 : Modifier(Mentor.TenacityPrb))));
    }

    private void LookForPass()
    {
        if (m_BlockAndPassBehaviour?.ProcessBlockAndPass(shooterYaw) == true)
        {
            character.m_fRealBallOutTime = _blockTime;
        }
    }

    private void WritePass(CharacterState record)
    {
        if (m_BlockAndPassBehaviour is { } pass)
        {
            record.receiver = pass.PassReceiverID;
            record.intercepter = pass.IntercepterID;
            record.ColideTarget = pass.IntercepterBehaviourID;
            record.ballanimation = pass.passAnimationName;
            record.shootmarked |= pass.IsNicePass;
        }
    }

    /// <summary>The blocked dunker holds on to the ball and shoots on his way down.</summary>
    private void LetHangOn(Character dunker)
    {
        hasTenacity = false;
        StopSendShootReqeust();
        Messenger.Send(Message.Channel.BALL_SERVER, new ShootCancelReq { charID = dunker.charID });
        dunker.currentBehaviour?.animationInventory.Reset();
        ID answer = dunker.state.behaviour == ID.VimorDivingDunk ? ID.DivingDunkTenacity : ID.Tenacity;
        if (dunker.skill.ProcessZanraTransition(answer))
        {
            GameAnalyzer.LeadPlayerData? leader = gameManager.analyzer.EvaluatePoint(GameAnalyzer.PointType.Block);
            gameManager.ui.plays.leadingPlayer?.Show(leader);
        }
    }
}
