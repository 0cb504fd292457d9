using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>A basket: what it means for the score is said and called as the ball drops through.</summary>
public sealed class GoalIn : GameBehaviour
{
    private const float LastSeconds = 30f;

    private List<Character>? characterList;

    public override ID gameBehavID => ID.GoalIn;

    public override IEnumerator OnEnterRoutine()
    {
        float wait = 0f;
        if (BallAnimation.Find(ball.state.animation)?.FindEvent("GoalIn") is { } goal)
        {
            wait = Math.Max(0f, ball.state.time + goal.time - GameTime.local);
        }

        yield return Wait.Seconds(wait);
        ProcessGoalIn(wait);
        if (GameModeHelper.isBasicTraining)
        {
            BasicTrainingManager.Invoke(BasicTrainingBehaviour.BasicTrainingEvents.OnGoalIn);
        }
        else if (GameModeHelper.isTutorial)
        {
            TutorialManager.Invoke(TutorialBehaviour.TutorialEvent.OnGoalIn);
        }
    }

    public void ProcessGoalIn(float delayedTime)
    {
        characterList = [.. Character.GetAll()];
        foreach (Character character in characterList)
        {
            if (character.currentBehaviour is { } action && !action.IsDoingCeremony())
            {
                character.input.SetControlEnable(true, true, false, true, true, true);
                (action as CharacterMove)?.Unwind();
            }
        }

        SoundManager.Instance?.Gallery_Play("CrowdGoal");
        Scene.Find<Benches>()?.Cheer();
        BallState shot = ball.state;
        Character? shooter = Character.GetByID(shot.charID).OrNull();
        gameManager.analyzer.AnalyzeScore(
            state, out GameAnalyzer.ScoreState scoreState, out int scoreDiff, out int myTeamScoreDiff);
        RecoverVimorByScore(myTeamScoreDiff);
        if (!GameModeHelper.isNotMainMode && VoiceOf(scoreState) is { } voice)
        {
            Run(WaitForVoiceDuration(voice));
        }

        if (shooter != null)
        {
            ReplayManager.HighlightSectionType highlight = HighlightOf(scoreState) ?? HighlightOf(shot);
            ReplayManager.Current.AddHighlightMomentData(highlight, shooter.state, shot, delayedTime);
        }

        if (scoreState == GameAnalyzer.ScoreState.BuzzerBeater)
        {
            announcer.PlaySoundMore(nameof(ID.GoalIn), MCU.Voice.Type.YourBuzzerBeater, true, false);
            InvokeBuzzerBeater(scoreState);
        }
        else
        {
            gameManager.ui.commons.scoreText.OrNull()?.Show(shooter, scoreState, scoreDiff);
        }
    }

    /// <summary>The team that conceded gains gauge, more so when it is behind.</summary>
    /// <param name="scoreDifference">The user's team's score less the other's.</param>
    public void RecoverVimorByScore(int scoreDifference)
    {
        if (BallState.GetBallState() is not { } shot || Character.GetByID(shot.charID).OrNull() is not { } scorer)
        {
            return;
        }

        if (GameModeHelper.isMatchServer)
        {
            // Both teams are a user's here.
            scoreDifference = state.scores[scorer.opponentTeam] - state.scores[scorer.team];
        }

        int receivingTeam = Viewer.Team ?? (GameModeHelper.isMatchServer ? scorer.opponentTeam : scorer.team);
        if (scorer.team == receivingTeam)
        {
            return;
        }

        float gain = scoreDifference < 0
            ? Define.VIMOR_RECOVER_VAL_LOSING
            : Define.VIMOR_RECOVER_VAL_WINNING_OR_TIED;
        foreach (Character character in Character.GetAllByTeam(receivingTeam))
        {
            float bonus = character.GetApplySpecificStat(MentorBehaviour.ID.PP_VimorGainShoot, 0f);
            character.skill.OrNull()?.vimor?.Restore(gain + bonus, false, true);
        }
    }

    public void InvokeBuzzerBeater(GameAnalyzer.ScoreState scoreState)
    {
        if (scoreState == GameAnalyzer.ScoreState.BuzzerBeater)
        {
            notifies?.Show("BuzzerBeater", true);
        }
    }

    protected override void OnEnabled()
    {
        if (gameManager.isSlowMotionEnabled)
        {
            Time.Scale = 1f;
            gameManager.isSlowMotionEnabled = false;
            gameManager.manual = false;
            ArcadeTargetInfo.cameraMovement?.StopSlowMotion();
        }
    }

    protected override void OnDisabled()
    {
        if (!IsOnScene)
        {
            return;
        }

        foreach (Character character in characterList ?? [])
        {
            character.OrNull()?.input.OrNull()?.SetControlEnable(true, true, true, true, true, true);
        }
    }

    private static MCU.Voice.Type? VoiceOf(GameAnalyzer.ScoreState scoreState) => scoreState switch
    {
        GameAnalyzer.ScoreState.None or GameAnalyzer.ScoreState.FirstScore => MCU.Voice.Type.TwoPoint,
        GameAnalyzer.ScoreState.Tie => MCU.Voice.Type.YourTieScore,
        GameAnalyzer.ScoreState.ThreePoint => MCU.Voice.Type.ThreePoint,
        GameAnalyzer.ScoreState.Reversal => MCU.Voice.Type.Reversal,
        GameAnalyzer.ScoreState.BuzzerBeater => MCU.Voice.Type.YourBuzzerBeater,
        _ => null,
    };

    /// <summary>A basket may be worth remembering for what it did to the score.</summary>
    private ReplayManager.HighlightSectionType? HighlightOf(GameAnalyzer.ScoreState scoreState) => scoreState switch
    {
        GameAnalyzer.ScoreState.Reversal when state.matchRemainTime <= LastSeconds
            => ReplayManager.HighlightSectionType.Reversal,
        GameAnalyzer.ScoreState.BuzzerBeater => ReplayManager.HighlightSectionType.BuzzerBeaterWithReversal,
        _ => null,
    };

    /// <summary>The highlight that a basket is remembered as when only its kind of shot counts.</summary>
    private static ReplayManager.HighlightSectionType HighlightOf(BallState shot)
    {
        CharacterState.ActionType type = shot.charBehaviour == CharacterBehaviour.ID.TipIn
            ? CharacterState.ActionType.Jumpshot
            : CharacterBehaviourEx.GetActionType(shot.charBehaviour);
        return type switch
        {
            CharacterState.ActionType.Dunk => ReplayManager.HighlightSectionType.Dunk,
            CharacterState.ActionType.Layup => ReplayManager.HighlightSectionType.Layup,
            CharacterState.ActionType.Jumpshot when shot.threePoint => ReplayManager.HighlightSectionType.Jumpshot3,
            _ => ReplayManager.HighlightSectionType.Jumpshot2,
        };
    }

    private IEnumerator WaitForVoiceDuration(MCU.Voice.Type type)
    {
        while (announcer.IsSpeaking)
        {
            yield return Wait.FixedStep;
        }

        if (state.behaviour == ID.GoalIn)
        {
            announcer.PlaySoundMore(nameof(ID.GoalIn), type, false, false);
        }
    }
}
