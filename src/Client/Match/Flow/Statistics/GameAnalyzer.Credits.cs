using Sideline;
using ActionType = Zanra.CharacterState.ActionType;
using HighlightType = Zanra.ReplayManager.HighlightSectionType;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>
/// Credits what happens to the players. Alone this client counts everything; otherwise the match server sends the box
/// score and only the rest is counted here.
/// </content>
public sealed partial class GameAnalyzer
{
    private const int AdviceOnSuccess = 200;
    private const int AdviceOnKnockedBall = 201;
    private const int AdviceOnStealPastTheArc = 202;
    private const int AdviceOnUsersShotBlocked = 302;
    private const float LastSeconds = 30f;

    private uint recordedTurn;

    /// <summary>The record of whoever the ball is with.</summary>
    public ZanraLobby2Game.PlayerResult? latestBallHandledPlayerResult => ResultOf(Ball.Current.state.charID);

    private static GameManager Manager => GameManager.Current;

    private static UIPlayHelper? Advice => Manager.ui.plays.playHelper;

    /// <summary>Credits a goal, once however often it is told.</summary>
    public void OnGameStateChanged(GameState state)
    {
        if (state.behaviour != GameBehaviour.ID.GoalIn
            || latestBallHandledPlayerResult is not { } result
            || recordedTurn == state.turn)
        {
            return;
        }

        recordedTurn = state.turn;
        BallState shot = Ball.Current.state;
        Character shooter = Character.GetByID(shot.charID)!;
        CreditGoal(result, shot.threePoint);
        if (shot.threePoint)
        {
            shooter.input.SetControlEnable(false, false, false, false, false, false);
        }

        shooter.currentBehaviour?.Ceremony();
        Announce(PointType.Score);
        if (!shot.marked)
        {
            Advice?.Show(shooter.charID, UIPlayHelper.Category.Shoot, AdviceOnSuccess);
        }

        result.highlightTurn = state.turn;
        CheckAssist(shooter);
        UpdateStoryQuests();
        Manager.OnScoreChanged();
    }

    /// <summary>Credits the pass before a goal.</summary>
    public void CheckAssist(Character shooter)
    {
        if (FindAssistant().OrNull() is not { } assistant || assistant.team != shooter.team)
        {
            return;
        }

        ZanraLobby2Game.PlayerResult? result = GetCharacterResult(assistant);
        if (GameModeHelper.decides && result is not null)
        {
            result.assist++;
        }

        if (assistant.earnsGauge && !assistant.IsSelfDeepLearningAI)
        {
            assistant.skill.OrNull()?.vimor?.Restore(Vimor.Action.Assist);
        }

        Announce(PointType.Assist);
        DebugUI.Text("assist", result?.assist ?? 0, false);
    }

    /// <summary>Credits what a player did to the ball.</summary>
    public void OnBallStateChanged(BallState ballState)
    {
        if (latestBallHandledPlayerResult is not { } result)
        {
            return;
        }

        Character? character = Character.GetByID(ballState.charID).OrNull();
        switch (ballState.behaviour)
        {
            case BallBehaviour.ID.PHYSICS or BallBehaviour.ID.OWNED:
                // Nobody catches a ball that somebody holds: online he has lost the race for it by a moment.
                if (ballState.charBehaviour == ID.TipIn || WinOf(ballState.charBehaviour) is Win.Rebound or Win.LooseBall)
                {
                    ForgetWinBefore();
                }

                CreditTouch(result, character, ballState);
                break;
            case BallBehaviour.ID.SHOOT when !ballState.IsLob():
                CreditAttempt(result, character, ballState);
                break;
            case BallBehaviour.ID.PASS:
                result.pass += Counted;
                break;
        }

        UpdateStoryQuests();
        Manager.OnScoreChanged();
    }

    /// <summary>What a player has won by an action that has brought him the ball, or has knocked it out of another's hands.</summary>
    internal static Win WinOf(ID action) => (CharacterBehaviourEx.GetActionType(action), action) switch
    {
        (ActionType.Block, _) => Win.Block,
        (ActionType.Steal or ActionType.Intercept, _) or (_, ID.DefstancePickup) => Win.Steal,
        (ActionType.Rebound, _) or (_, ID.TabDunk or ID.VimorTabDunk or ID.VimorChargeRebound) => Win.Rebound,
        (_, ID.Pickup or ID.Divingcatch or ID.DivingSmash or ID.FastCatch) => Win.LooseBall,
        _ => Win.None,
    };

    /// <summary>Takes a player's box score from the match server.</summary>
    public void UpdatePlayerResult(ScoreboardPacket scoreboardPacket)
    {
        if (ResultOf(scoreboardPacket.charID) is not { } result || Character.GetByID(scoreboardPacket.charID) == null)
        {
            return;
        }

        ZanraLobby2Game.PlayerResult before = Copy(result);
        result.assist = scoreboardPacket.assist;
        result.block = scoreboardPacket.block;
        result.loose = scoreboardPacket.loose;
        result.points = scoreboardPacket.points;
        result.rebound = scoreboardPacket.rebound;
        result.score = scoreboardPacket.score;
        result.steal = scoreboardPacket.steal;
        result.threepoints = scoreboardPacket.threepoints;
        foreach (PointType type in Enum.GetValues<PointType>())
        {
            if (PointsOf(result, type) > PointsOf(before, type) && EvaluatePoint(type) is { } leader && !Manager.isCatchingUp)
            {
                uiLeadingPlayer.OrNull()?.Show(leader);
            }
        }

        Manager.OnScoreChanged();
    }

    /// <summary>1 where this process counts, and 0 where the match server does, or once the match is over.</summary>
    private static uint Counted
        => GameModeHelper.decides && Manager.state.behaviour != GameBehaviour.ID.MatchResult ? 1u : 0u;

    private static void Remember(HighlightType type, Character? character, BallState ballState)
    {
        if (character != null)
        {
            ReplayManager.Current.AddHighlightMomentData(type, character.state, ballState, 0f);
        }
    }

    /// <summary>Has no highlight show how the ball came to its last holder, if he had won it.</summary>
    private static void ForgetWinBefore()
    {
        if (Ball.Current.prevState is { behaviour: BallBehaviour.ID.OWNED } held)
        {
            HighlightType type = WinOf(held.charBehaviour) switch
            {
                Win.Rebound => HighlightType.Rebound,
                Win.LooseBall => HighlightType.LooseballCatch,
                Win.Steal => HighlightType.Steal,
                _ => HighlightType.None,
            };
            ReplayManager.Current.RemoveLastHighlightMomentData(type, held.charID);
        }
    }

    private static Character? FindAssistant()
    {
        if (GameModeHelper.decides)
        {
            return Ball.Current.GetLastCharacterToPass();
        }

        BallState shot = Ball.Current.state;
        return shot.passReceiver == shot.charID ? null : Character.GetByID(shot.passReceiver);
    }

    private static void CreditGoal(ZanraLobby2Game.PlayerResult result, bool isThreePoint)
    {
        if (isThreePoint)
        {
            result.threepoints += Counted;
            result.score += 3 * Counted;
        }
        else
        {
            result.points += Counted;
            result.score += 2 * Counted;
        }
    }

    /// <summary>Names the leader, where the figure has just been counted; else he is named as the box score comes.</summary>
    private void Announce(PointType type)
    {
        if (GameModeHelper.decides)
        {
            uiLeadingPlayer.OrNull()?.Show(EvaluatePoint(type));
        }
    }

    private void CreditTouch(ZanraLobby2Game.PlayerResult result, Character? character, BallState ballState)
    {
        switch (WinOf(ballState.charBehaviour))
        {
            case Win.Block:
                CreditBlock(result, character, ballState);
                break;
            case Win.Steal:
                CreditSteal(result, character, ballState);
                break;
            case Win.Rebound:
                CreditRebound(result, character, ballState);
                break;
            case Win.LooseBall:
                CreditLooseBall(result, character, ballState);
                break;
        }
    }

    private void CreditBlock(ZanraLobby2Game.PlayerResult result, Character? character, BallState ballState)
    {
        result.block += Counted;
        Announce(PointType.Block);
        BallState? shot = Ball.Current.prevState;
        if (character != null)
        {
            if (shot?.charID == Character.userCharID)
            {
                Advice?.Show(shot.charID, UIPlayHelper.Category.Shoot, AdviceOnUsersShotBlocked);
            }
            else
            {
                Advice?.Show(character.charID, UIPlayHelper.Category.Block, AdviceOnSuccess);
            }

            Remember(HighlightOfBlock(character, shot), character, ballState);
        }
    }

    /// <summary>A block counts for more when the shot would have turned the match in its last seconds.</summary>
    private static HighlightType HighlightOfBlock(Character blocker, BallState? shot)
    {
        GameState state = Manager.state;
        int own = ScoreOf(state, blocker.team);
        int other = ScoreOf(state, blocker.opponentTeam);
        int value = shot is { threePoint: true } ? 3 : 2;
        bool isClose = other <= own && own <= other + value;
        return (isClose, state.matchRemainTime) switch
        {
            (true, <= 0f) => HighlightType.BuzzerBeaterWithReversal_Block,
            (true, <= LastSeconds) => HighlightType.ReversalBlock,
            _ => HighlightType.Block,
        };
    }

    private void CreditSteal(ZanraLobby2Game.PlayerResult result, Character? character, BallState ballState)
    {
        result.steal += Counted;
        Announce(PointType.Steal);
        Advice?.Show(
            ballState.charID,
            UIPlayHelper.Category.Steal,
            ballState.behaviour == BallBehaviour.ID.PHYSICS ? AdviceOnKnockedBall
                : character?.IsThreePoint() == true ? AdviceOnStealPastTheArc
                : AdviceOnSuccess);
        Remember(HighlightType.Steal, character, ballState);
    }

    private void CreditAttempt(ZanraLobby2Game.PlayerResult result, Character? character, BallState ballState)
    {
        // Who tips the ball in has no rebound to remember: it is one move.
        if (ballState.charBehaviour is ID.TipIn or ID.TabDunk)
        {
            uiLeadingPlayer.OrNull()?.Stop();
            ForgetWinBefore();
        }

        if (ballState.threePoint)
        {
            result.threepointstry += Counted;
        }
        else
        {
            result.pointstry += Counted;
        }
    }

    private void CreditLooseBall(ZanraLobby2Game.PlayerResult result, Character? character, BallState ballState)
    {
        result.loose += Counted;
        if (character != null && character.earnsGauge)
        {
            character.skill.OrNull()?.vimor?.Restore(Vimor.Action.LooseBall);
        }

        Remember(HighlightType.LooseballCatch, character, ballState);
        if (Ball.Current.prevState is { behaviour: BallBehaviour.ID.SHOOT } shot && !shot.IsJumpball())
        {
            Advice?.ExplainLooseBall(ballState.charID);
        }
    }

    private void CreditRebound(ZanraLobby2Game.PlayerResult result, Character? character, BallState ballState)
    {
        result.rebound += Counted;
        Announce(PointType.Rebound);
        if (character?.currentBehaviour is Rebound { isLongDistance: true })
        {
            Advice?.Show(character.charID, UIPlayHelper.Category.Rebound, AdviceOnSuccess);
        }

        if (Ball.Current.prevState?.IsJumpball() != true)
        {
            Remember(HighlightType.Rebound, character, ballState);
        }
    }
}
