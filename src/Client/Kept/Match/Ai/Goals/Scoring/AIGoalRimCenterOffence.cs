/*
 * Plays in rounds that the field level tells apart. MakeSubGoal queues the moves of a round, and
 * OnGoalEvaluation then raises level to 2 and completes, so a later entry on the same object may
 * use the ball.
 */
using Sideline;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>
/// First sets out for the player's own place; entered again with the ball, finishes inside or passes.
/// </summary>
public sealed class AIGoalRimCenterOffence : AIGoal
{
    private int level = 1;

    protected override void MakeSubGoal()
    {
        // Level is tested first, so the first round draws no number; later about half the entries
        // finish and the rest pass.
        bool finishes = level == 2 && Chance.Play.Range(0, 100) >= 50;
        // Without the ball he is sent to his place again, in later rounds too.
        if (level == 1 || !AIControlUtil.IsBallOwner(Ball.Current, character.charID))
        {
            CourtMapInfo info = AIDataWarehouse.Instance.GetCourtMapByGamePosition(character.gamePosition)
                ?? CourtMapInfo.Blank;
            AddSubGoal(new AIGoalMove(info.GetSuitablePosition()));
            return;
        }

        // The -1 marks a pass and stays outside the dunk's range. A draw of 20 adds the dunk and,
        // being below 70, the layup as well; 50 adds the layup alone, 80 the shot.
        int finish = finishes ? Chance.Play.Range(0, 100) : -1;
        if (finish is >= 0 and < 30)
        {
            AddSubGoal(new AIGoalInsideDunk());
        }

        AddSubGoal(
            !finishes ? new AIGoalChestPass(null) : finish < 70 ? new AIGoalInsideLayup() : new AIGoalInsideShoot());
    }

    protected override AIGOALSTATE OnGoalEvaluation()
    {
        level = 2;
        return COMPLETE;
    }
}
