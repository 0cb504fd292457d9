using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Turns to the dribbler and grabs at the ball.</summary>
public sealed class AIGoalSteal : AIGoal
{
    protected override void InvokeAction()
    {
        AIControlUtil.FaceToAttacker(character);
        control.Steal();
    }

    protected override AIGOALSTATE OnGoalEvaluation() => While(ID.Steal);
}
