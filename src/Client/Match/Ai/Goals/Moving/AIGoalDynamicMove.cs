/*
 * Walks to a point through one AIGoalMove, or through two when somebody blocks the way. With the
 * point occupied it adds no move.
 */
using System.Numerics;

namespace Zanra;

/// <summary>Goes to a point that is free, round whoever stands in the way.</summary>
public sealed class AIGoalDynamicMove(Vector3 targetPostion) : AIGoal
{
    private string lineKey => $"dynamicmove{character.charID}";

    protected override void MakeSubGoal()
    {
        if (AIControlUtil.IsOccupied(character, targetPostion))
        {
            return;
        }

        AddSubGoal(new AIGoalMove(targetPostion));
        // A zero vector counts as no detour. The detour is added after the final move because the
        // sub-goal added last runs first.
        if (AIControlUtil.GetCloseBlockCharacter(character, targetPostion) is { } blocker
            && AIControlUtil.GetAlternativePoint(character, blocker.position) is Vector3 detour
            && detour != Vector3.Zero)
        {
            AddSubGoal(new AIGoalMove(detour));
        }
    }

    protected override void InvokeAction()
        => DebugUI.Line(lineKey, character.position with { Y = 0.2f }, targetPostion with { Y = 0.2f });

    protected override void Finally() => DebugUI.RemoveLine(lineKey);
}
