/*
 * Orders the dive on entry and then lasts as long as the player's behaviour is Divingcatch.
 */
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Dives for a loose ball.</summary>
public sealed class AIGoalDivingCatch : AIGoal
{
    public AIGoalDivingCatch() => goalName = nameof(ID.Divingcatch);

    protected override void InvokeAction() => control.Divingcatch(character);

    protected override AIGOALSTATE OnGoalEvaluation() => While(ID.Divingcatch);
}
