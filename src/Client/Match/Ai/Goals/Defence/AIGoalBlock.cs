namespace Zanra;

/// <summary>Turns to the shooter and jumps.</summary>
public sealed class AIGoalBlock : AIGoal
{
    protected override void InvokeAction()
    {
        AIControlUtil.FaceToAttacker(character);
        control.Block();
    }
}
