using Sideline;
using Buttons = System.Collections.Generic.OrderedDictionary<
    Zanra.UIControlButton.State, System.Collections.Generic.List<Zanra.CooldownTime.CooldownTaskStruct>>;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Who has to wait, and who can pay not to.</content>
public sealed partial class CooldownTime
{
    /// <summary>Whether an action must wait, and for which cooldown. The first that has a say decides.</summary>
    /// <param name="id">The action.</param>
    /// <param name="waitingIndex">The cooldown that keeps it waiting, or 0.</param>
    /// <param name="bCheckStackCount">A character who can pay need not wait.</param>
    public bool IsWaitingCooldown(ID id, out int waitingIndex, bool bCheckStackCount)
    {
        CooldownTaskStruct task = FindWaiting(id, bCheckStackCount);
        waitingIndex = task.index;
        if (task.characterBehaviourID == ID.None)
        {
            return false;
        }

        onWaitingCooldown?.Invoke(task.characterBehaviourID);
        return true;
    }

    /// <summary>Whether a cooldown is running; one that the character cannot have counts as running for good.</summary>
    public bool IsWaitingCooldownByIndex(int index)
        => !IsReplay
            && (!cooldownTimeDictionary.ContainsKey(index) || GetTaskByIndex(index).characterBehaviourID != ID.None);

    /// <summary>
    /// Whether an action must wait, and the character cannot pay. Unlike <see cref="IsWaitingCooldown"/>, it alerts nobody.
    /// </summary>
    public bool IsResting(ID id) => FindWaiting(id, bCheckStackCount: true).characterBehaviourID != ID.None;

    /// <summary>Whether the character need not wait between an action and the same again.</summary>
    public bool MayRepeat(ID id)
        => !cooldownTimeBinderDictionray.TryGetValue(id, out CooldownTimeBinderStruct binder)
            || HasEnoughIgnoreStack(binder.index) || GetCooldown(id) <= 0;

    /// <summary>Whether the character can pay to act during a cooldown.</summary>
    public bool HasEnoughIgnoreStack(int index)
        => cooldownTimeDictionary.TryGetValue(index, out CooldownTimeStruct? cooldown) && CanPay(cooldown);

    /// <summary>What waits for a cooldown, or nothing.</summary>
    public CooldownTaskStruct GetTaskByIndex(int index)
    {
        foreach ((_, Buttons states) in cooldownTaskDictionary)
        {
            foreach ((_, List<CooldownTaskStruct> tasks) in states)
            {
                foreach (CooldownTaskStruct task in tasks)
                {
                    if (task.index == index)
                    {
                        return task;
                    }
                }
            }
        }

        return default;
    }

    /// <summary>What keeps a disabled button waiting longest, or nothing.</summary>
    public CooldownTaskStruct GetStructLongestRemaining(UIControlButton.ID button, UIControlButton.State state)
    {
        CooldownTaskStruct longest = default;
        float most = 0;
        if (cooldownTaskDictionary.TryGetValue(button, out Buttons? states)
            && states.TryGetValue(state, out List<CooldownTaskStruct>? tasks))
        {
            foreach (CooldownTaskStruct task in tasks)
            {
                float remaining = task.endTime - Now;
                if (remaining > most && cooldownTimeDictionary[task.index].disableButton)
                {
                    longest = task;
                    most = remaining;
                }
            }
        }

        return longest;
    }

    /// <summary>What keeps an action waiting, or nothing.</summary>
    private CooldownTaskStruct FindWaiting(ID id, bool bCheckStackCount)
    {
        if (IsReplay)
        {
            return default;
        }

        foreach ((_, Buttons states) in cooldownTaskDictionary)
        {
            foreach ((_, List<CooldownTaskStruct> tasks) in states)
            {
                foreach (CooldownTaskStruct task in tasks)
                {
                    if (MakesWait(task, id, bCheckStackCount) is { } mustWait)
                    {
                        return mustWait ? task : default;
                    }
                }
            }
        }

        return default;
    }

    /// <summary>What a waiting task says of an action: that it must wait, that it can go ahead, or nothing at all.</summary>
    private bool? MakesWait(CooldownTaskStruct task, ID id, bool bCheckStackCount)
    {
        if (Array.IndexOf(cooldownTimeDictionary[task.index].resetCharacterBehaviourList, id) >= 0)
        {
            return false;
        }

        // On the move the steal button would start the steal on the move.
        bool isMoveSteal = id == ID.Steal && task.characterBehaviourID == ID.MoveSteal
            && character!.IsContainZanraBehaviour(ID.MoveSteal) && character.input.isMoving;
        if (!isMoveSteal && task.characterBehaviourID != id)
        {
            return null;
        }

        return isMoveSteal || !bCheckStackCount || !HasEnoughIgnoreStack(task.index);
    }

    private bool CanPay(CooldownTimeStruct cooldown)
        => cooldown.ignoreMentorBehaviourID != MentorBehaviour.ID.None
            && character.OrNull()?.helper.OrNull() is { } helper
            && helper.GetApplyBehavValue(cooldown.ignoreMentorBehaviourID, 0) >= cooldown.consumeRequireValue;

    /// <summary>An action starts that has to wait: the character pays for it.</summary>
    private void RemoveStack(ID id, CooldownTimeStruct cooldown)
    {
        if (IsReplay || !IsWaitingCooldown(id, out int waitingIndex, false) || !CanPay(cooldown))
        {
            return;
        }

        // Also where a match server counts: until its news came, he would begin another drive that he can't pay for.
        RemoveSchedule(waitingIndex);
        character!.helper.ConsumeAppliedBehaviourValue(cooldown.ignoreMentorBehaviourID, cooldown.consumeRequireValue);
        if (!isSinglePlayer)
        {
            return;
        }

        if (cooldown.restartStackBuffCooldownID != 0)
        {
            int restart = GameModeHelper.isTraining
                ? Define.TRAINING_FAST_COOLDOWNID
                : cooldown.restartStackBuffCooldownID;
            if (!IsWaitingCooldownByIndex(restart))
            {
                Activate(restart);
            }
        }

        if (GameModeHelper.isTraining && TrainingManager.Instance is { } training
            && training.trainingState == TrainingManager.State.SkillPlay
            && training.currentBehaviour == ID.DriveinConnect)
        {
            training.Success(0);
        }
    }
}
