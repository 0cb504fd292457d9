using Sideline;

namespace Zanra;

/// <content>What the match tells all players.</content>
public sealed partial class CharacterManager
{
    public void OnGameStateChanged(GameState state)
    {
        foreach (Character character in allCharacters)
        {
            character.mark.OrNull()?.OnGameStateChanged(state);
            character.Object.Send(nameof(OnGameStateChanged), state);
            if (state.behaviour == GameBehaviour.ID.GoalIn)
            {
                CountGoal(character.stat);
            }
        }
    }

    public void OnBallStateChanged(BallState state)
    {
        foreach (Character character in allCharacters)
        {
            character.OnBallStateChanged(state);
            character.mark.OrNull()?.OnBallStateChanged(state);
        }
    }

    public void RefreshMentorBehavs(bool forceReset)
    {
        foreach (Character character in allCharacters)
        {
            character.helper.RefreshMentorBehavs(forceReset);
        }
    }

    /// <summary>Series of goals go on, series of misses are over.</summary>
    private static void CountGoal(CharacterStatistic stat)
    {
        stat.dunkFailedCounter.Reset(false);
        stat.layupFailedCounter.Reset(false);
        stat.nomark2pointShotFailedCounter.Reset(false);
        stat.nomark3pointShotFailedCounter.Reset(false);
        stat.marked2pointShotSuccessCounter.Count();
        stat.marked3pointShotSuccessCounter.Count();
        stat.threepointShotSuccessCounter.Count();
    }
}
