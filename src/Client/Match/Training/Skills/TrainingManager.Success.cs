using System.Collections;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>What counts as having done it.</content>
public sealed partial class TrainingManager
{
    private const string HOME = "HOME";
    private const string SuccessTrigger = "Success";

    private Routine? successCoroutine;

    /// <summary>An action reports that it has succeeded.</summary>
    public bool OnCharacterStateChanged(ID ID)
    {
        if (_trainingState != State.SkillPlay || ID != currentBehaviour)
        {
            return false;
        }

        Success(0);
        return true;
    }

    /// <summary>The user has gone from one state to another: for many skills, to begin is to succeed.</summary>
    public bool OnCharacterStateChanged(CharacterState prevState, CharacterState state)
    {
        ID taught = currentBehaviour;
        if (_trainingState != State.SkillPlay || ReportsItself(taught))
        {
            return false;
        }

        if (state.behaviour == taught)
        {
            Success(0);
            return true;
        }

        if (state.behaviour != ActionOf(taught)
            && SkillCommonTable.Find_skill_id((int)state.behaviour) is { isDerived: true })
        {
            StopSuccess();
        }

        return false;
    }

    /// <summary>A styled action reports that it will have succeeded after so many seconds.</summary>
    public void VimorStyleSuccess(uint id, float delay)
    {
        if (_trainingState == State.SkillPlay && id == (uint)currentBehaviour
            && currentTraining is { isVimorStyle: true })
        {
            Success(delay);
        }
    }

    public void Success(float delay) => successCoroutine = Run(ShowSuccess(delay));

    public void StopSuccess() => successCoroutine?.Stop();

    /// <summary>No pass is intercepted while the player learns to block and pass.</summary>
    public bool IgnoreIntercept() => currentBehaviour == ID.BlockAndPass;

    /// <summary>Whether a skill can fail once it has begun, so that only its own report counts.</summary>
    private static bool ReportsItself(ID skill) => skill
        is (>= ID.BlockAndCatch and <= ID.VimorExBlockAndCatch)
        or ID.StealAndCatch or ID.DefenseSteal or ID.MoveSteal or ID.VimorDashSteal
        or ID.VimorMovingScreen or ID.OnemanAlleyoop or ID.TipIn or ID.VimorChargeShot or ID.Divingcatch
        or ID.Chipout or ID.PowerRebound;

    /// <summary>The ordinary action that a style is a variant of; any other skill is its own.</summary>
    private static ID ActionOf(ID skill)
        => SkillCommonTable.Find_skill_id((int)skill) is null
            && SkillVimorStyleTable.Find_id((int)skill) is { } style
            && Enum.TryParse(style.behaviour, ignoreCase: true, out ID action)
                ? action
                : skill;

    private IEnumerator ShowSuccess(float delay)
    {
        yield return Wait.Seconds(delay);
        yield return Wait.Seconds(currentTraining?.table?.successCondition ?? 0);
        animator?.Object.Active = true;
        animator?.SetTrigger(SuccessTrigger);
    }
}
