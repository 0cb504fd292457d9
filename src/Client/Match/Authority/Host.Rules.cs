using Sideline;

namespace Zanra;

/// <content>The rules of play: clocks, baskets, possession.</content>
public sealed partial class Host
{
    private const string jumpball = "jumpball";
    private const string Chipout = "chipout";
    private const float LongestSilence = 1f;
    private const float BuzzerBeaterTime = 5f;

    /// <summary>A miss has reset the shot clock already, for the shot that is in the air.</summary>
    private bool isResetAttackTimeByRimhit;

    /// <summary>Runs the ball, and while there is play the rules.</summary>
    /// <param name="time">The match clock.</param>
    public void Update(float time)
    {
        float delta = time - state.time;
        state.time = time;
        ball?.Update(time);
        if (state.behaviour == GameBehaviour.ID.ShotclockViolation)
        {
            DropBall();
        }

        if (!GameManager.Current.isDuringGame)
        {
            return;
        }

        if (state.behaviour == GameBehaviour.ID.Playing)
        {
            TranslateToGoalIn();
        }

        if (GameModeHelper.isNotMainMode)
        {
            return;
        }

        ProcessGameTimes(delta);
        TranslateToBallClearOrPlaying(GetCurrentAttackTeam());
        if (state.attackRemainTime <= 0f && !IsShotInTheAir() && !IsAboutToScore())
        {
            Enter(GameBehaviour.ID.ShotclockViolation);
        }

        if (state.time - lastSyncTime > LongestSilence)
        {
            SyncGameState();
        }
    }

    private void ProcessGameTimes(float deltaTime)
    {
        state.attackRemainTime = Math.Max(0f, state.attackRemainTime - deltaTime);
        state.matchRemainTime = Math.Max(0f, state.matchRemainTime - deltaTime);
    }

    /// <summary>Counts a basket when the shot's flight is over, or gives a miss a new shot clock, once.</summary>
    private void TranslateToGoalIn()
    {
        BallState shot = ball.state;
        if (shot.behaviour != BallBehaviour.ID.SHOOT)
        {
            isResetAttackTimeByRimhit = false;
        }
        else if (shot.loseballTime > state.time)
        {
            return;
        }
        else if (shot.goalIn)
        {
            state.scores[state.attackTeam == 0 ? 0 : 1] += shot.threePoint ? 3 : 2;
            Enter(GameBehaviour.ID.GoalIn);
        }
        else if (!isResetAttackTimeByRimhit && state.attackRemainTime != GameTime.ATTACK_DURATION)
        {
            isResetAttackTimeByRimhit = true;
            state.attackRemainTime = GameTime.ATTACK_DURATION;
            SyncGameState();
        }
    }

    /// <summary>The team of whoever holds or has shot the ball; otherwise the attack stays where it is.</summary>
    private int GetCurrentAttackTeam()
    {
        BallState held = ball.state;
        bool isDecided = held.time <= state.time
            && (held.behaviour == BallBehaviour.ID.OWNED
                || (held.behaviour == BallBehaviour.ID.SHOOT
                    && !held.animation.Contains(jumpball)
                    && !held.animation.Contains(Chipout)));
        return isDecided ? GetTeam(held.charID) : state.attackTeam;
    }

    private int GetTeam(uint charID)
    {
        if (characterInfos is null)
        {
            return 0;
        }

        foreach (CharacterInfo info in characterInfos.charInfos)
        {
            if (info.charID == charID)
            {
                return (int)info.team;
            }
        }

        return Character.GetByID(charID).OrNull()?.team ?? 0;
    }

    /// <summary>Who wins the ball from the other team has to clear it first.</summary>
    private void TranslateToBallClearOrPlaying(int currentAttackTeam)
    {
        if (currentAttackTeam == state.attackTeam)
        {
            return;
        }

        bool isFree = currentAttackTeam == -1 || state.attackTeam == -1;
        if (!isFree)
        {
            ball.state.goalIn = false;
            ForgetEarlierClears();
        }

        state.attackTeam = currentAttackTeam;
        state.attackRemainTime = GameTime.ATTACK_DURATION;
        Enter(isFree ? GameBehaviour.ID.Playing : GameBehaviour.ID.BallClear);
    }

    /// <summary>A request that the end of its attack overtook must not clear the ball of the next one.</summary>
    private static void ForgetEarlierClears()
    {
        while (Messenger.Receive<BallClearReq>(Message.Channel.GAME_SERVER) is not null)
        {
        }
    }

    /// <summary>Whoever holds the ball after the whistle lets it go. A pass is his only when he has caught it.</summary>
    private void DropBall()
    {
        if (ball.state.behaviour == BallBehaviour.ID.OWNED && ball.state.time <= state.time)
        {
            ResetBallPosition(Ball.Current.position, state.time, new Vec3());
        }
    }

    private bool IsShotInTheAir()
    {
        BallState shot = ball.state;
        return shot.behaviour == BallBehaviour.ID.SHOOT
            && shot.time <= state.time
            && state.time <= shot.loseballTime;
    }

    private bool IsAboutToScore() => ball.state.goalIn;

    /// <summary>A shot is in the air, and there may be no time left when it arrives.</summary>
    private bool IsBuzzerBitter(GameState current, BallState shot)
        => current.matchRemainTime <= BuzzerBeaterTime
            && current.behaviour != GameBehaviour.ID.ExtraTimeAttack
            && shot.behaviour == BallBehaviour.ID.SHOOT
            && current.time <= shot.loseballTime
            && !shot.IsLob();
}
