/*
 * Runs as three levels that only move forward: Watching, CuttingOff, InStance. InvokeAction first
 * sends the player to the ring side of his man, then OnGoalEvaluation, called on each tick of
 * Process, moves the level on according to the man's behaviour and whether the stack of moves is
 * empty.
 */
using static Zanra.AIGoal.AIGOALSTATE;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Watches a man who faces up, cuts off his drive, and then holds the stance for two seconds.</summary>
public sealed class AIGoalDefFaceup : AIGoal
{
    private Level level;
    private float startTime;

    public AIGoalDefFaceup() => forceGoal = true;

    private enum Level
    {
        Watching,
        CuttingOff,
        InStance,
    }

    protected override void InvokeAction() => MoveToFaceupDefencePosition();

    protected override AIGOALSTATE OnGoalEvaluation()
    {
        // Process drops a finished move from the stack, so an empty stack here means that the
        // cut-off has been run.
        if (level == Level.CuttingOff && subGoals.Count == 0)
        {
            control.Stop();
            control.DefStance(0);
            (startTime, level) = (now, Level.InStance);
        }

        if (level == Level.InStance)
        {
            // From here the man's behaviour no longer counts: a stance taken at 10.0 lasts through
            // 12.0 and ends on the first tick after it.
            return Until(now - startTime > 2);
        }

        Character? target = AIControlUtil.GetMyTarget(character);
        if (target is { state.behaviour: ID.Drivein })
        {
            RunFree();
            // Aims at where the drive should have led 2.5 seconds from now, since running to his
            // present position would arrive behind him.
            AddSubGoal(new AIGoalMove(target.PredictPosition(GameTime.local + 2.5f)));
            level = Level.CuttingOff;
        }
        else if (target is not { state.behaviour: ID.Faceup })
        {
            // Having no man at all also ends up here, because null fails both patterns.
            return COMPLETE;
        }
        else if (subGoals.Count == 0)
        {
            AIControlUtil.FaceToAttacker(character);
        }

        return INCOMPLETE;
    }

    protected override void OnLeaveGoal() => RunFree();

    private void MoveToFaceupDefencePosition()
    {
        if (AIControlUtil.GetMyTarget(character) is { } target)
        {
            AddSubGoal(new AIGoalMove(target.position + (AIControlUtil.ToRim(target) * 2)));
        }
    }
}
