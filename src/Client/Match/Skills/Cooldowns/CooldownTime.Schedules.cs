using System.Collections;
using Sideline;
using Buttons = System.Collections.Generic.OrderedDictionary<
    Zanra.UIControlButton.State, System.Collections.Generic.List<Zanra.CooldownTime.CooldownTaskStruct>>;

namespace Zanra;

/// <content>Cooldowns that are running.</content>
public sealed partial class CooldownTime
{
    /// <summary>What waits, under every button and meaning of a button that it concerns.</summary>
    private readonly OrderedDictionary<UIControlButton.ID, Buttons> cooldownTaskDictionary = [];

    private readonly Dictionary<int, Routine> m_delayedRemoveSchedule = [];

    /// <summary>Starts a cooldown, which ends with its time even where a match server decides.</summary>
    public void Activate(int index)
    {
        if (!cooldownTimeDictionary.ContainsKey(index))
        {
            return;
        }

        if (m_delayedRemoveSchedule.Remove(index, out Routine? running))
        {
            running.Stop();
        }

        AddSchedule(index);
        m_delayedRemoveSchedule[index] = Run(DelayedRemoveSchedule(index));
    }

    /// <summary>Starts a cooldown of which so many seconds are left. The authority will also end it.</summary>
    public void ActivateByServer(int index, float remaining) => AddSchedule(index, remaining);

    /// <summary>Seconds after every modifier, none of which can turn them negative.</summary>
    public float CorrectCooldownTime(IReadOnlyList<MentorBehaviour.ID> mentorBehaviours, float seconds)
    {
        foreach (MentorBehaviour.ID id in mentorBehaviours)
        {
            seconds = MathF.Max(0, seconds + character!.GetApplySpecificStat(id, 0));
        }

        return seconds;
    }

    /// <summary>Begins a cooldown, or begins it anew.</summary>
    public bool AddSchedule(int index, float remaining = float.PositiveInfinity)
    {
        if (IsReplay || !cooldownTimeDictionary.TryGetValue(index, out CooldownTimeStruct? cooldown))
        {
            return false;
        }

        float duration = MathF.Min(CorrectCooldownTime(cooldown.mentorBehaviourList, cooldown.cooldownTime), remaining);
        foreach (UIControlButton.ID button in cooldown.buttonTypeList)
        {
            foreach (UIControlButton.State state in cooldown.buttonConditionList)
            {
                foreach (CharacterBehaviour.ID id in cooldown.characterBehaviourList)
                {
                    CooldownTaskStruct task = new(index, id, Now, duration);
                    AddOrReplaceCooldownTask(cooldownTaskDictionary[button][state], task);
                    Show("CooldownTaskStart", id, task.startTime, task.endTime);
                    onScheduleAdded?.Invoke(task);
                    if (cooldown.disableButton)
                    {
                        onButtonAdded?.Invoke(character!.charID, button, state, task);
                    }
                }
            }
        }

        return true;
    }

    /// <summary>Ends a cooldown.</summary>
    public void RemoveSchedule(int index)
    {
        if (!IsReplay)
        {
            EndTasks(index);
        }
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (!isSinglePlayer)
        {
            return;
        }

        foreach ((UIControlButton.ID button, Buttons states) in cooldownTaskDictionary)
        {
            foreach ((UIControlButton.State state, List<CooldownTaskStruct> tasks) in states)
            {
                EndExpired(button, state, tasks);
            }
        }
    }

    private static void AddOrReplaceCooldownTask(List<CooldownTaskStruct> tasks, CooldownTaskStruct task)
    {
        int running = FindTask(tasks, task.characterBehaviourID, task.index);
        if (running < 0)
        {
            tasks.Add(task);
        }
        else
        {
            tasks[running] = task;
        }
    }

    /// <summary>The place of an action that waits for a cooldown, or for any; -1 when it doesn't.</summary>
    private static int FindTask(List<CooldownTaskStruct> tasks, CharacterBehaviour.ID id, int? index = null)
    {
        for (int i = 0; i < tasks.Count; i++)
        {
            if (tasks[i].characterBehaviourID == id && (index is null || tasks[i].index == index))
            {
                return i;
            }
        }

        return -1;
    }

    private static void Show<T>(string key, T what, float time, float? end = null)
    {
        if (DebugUI.isOn)
        {
            DebugUI.Text(key, end is null ? $"{what}\t{time}" : $"{what}\t{time}:{end}", false);
        }
    }

    private void PrepareTasks(CooldownTimeStruct cooldown)
    {
        foreach (UIControlButton.ID button in cooldown.buttonTypeList)
        {
            if (!cooldownTaskDictionary.TryGetValue(button, out Buttons? states))
            {
                states = [];
                cooldownTaskDictionary.Add(button, states);
            }

            foreach (UIControlButton.State state in cooldown.buttonConditionList)
            {
                states.TryAdd(state, []);
            }
        }
    }

    private IEnumerator DelayedRemoveSchedule(int index)
    {
        if (GetTaskByIndex(index) is { characterBehaviourID: not CharacterBehaviour.ID.None } task)
        {
            float seconds = task.endTime - Now;
            if (seconds > 0)
            {
                yield return Wait.Seconds(seconds);
            }

            EndTasks(index);
        }
    }

    private void EndTasks(int index)
    {
        if (!cooldownTimeDictionary.TryGetValue(index, out CooldownTimeStruct? cooldown))
        {
            return;
        }

        foreach (UIControlButton.ID button in cooldown.buttonTypeList)
        {
            foreach (UIControlButton.State state in cooldown.buttonConditionList)
            {
                foreach (CharacterBehaviour.ID id in cooldown.characterBehaviourList)
                {
                    EndTask(cooldown, index, id, button, state);
                }
            }
        }
    }

    /// <summary>Lets one action go. Nobody is told while an older cooldown still keeps it waiting.</summary>
    private void EndTask(
        CooldownTimeStruct cooldown, int index, CharacterBehaviour.ID id, UIControlButton.ID button,
        UIControlButton.State state)
    {
        List<CooldownTaskStruct> tasks = cooldownTaskDictionary[button][state];
        int own = FindTask(tasks, id, index);
        if (own < 0)
        {
            return;
        }

        CooldownTaskStruct task = tasks[own];
        if (own == FindTask(tasks, id))
        {
            onScheduleRemoved?.Invoke(task);
            if (cooldown.disableButton)
            {
                onButtonRemoved?.Invoke(character!.charID, button, state, task);
            }
        }

        tasks.RemoveAt(own);
        Show("CooldownTaskEnd", id, Now);
    }

    private void EndExpired(UIControlButton.ID button, UIControlButton.State state, List<CooldownTaskStruct> tasks)
    {
        for (int i = 0; i < tasks.Count; i++)
        {
            CooldownTaskStruct task = tasks[i];
            if (Now > task.endTime)
            {
                tasks.RemoveAt(i--);
                onScheduleRemoved?.Invoke(task);
                onButtonRemoved?.Invoke(character!.charID, button, state, task);
            }
        }
    }
}
