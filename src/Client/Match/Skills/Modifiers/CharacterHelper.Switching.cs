using Sideline;
using ID = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <content>Switching mentors, buffs and cards, and the stacks that drives are paid with.</content>
public sealed partial class CharacterHelper
{
    /// <summary>Asks every mentor's conditions again.</summary>
    public void RefreshMentorBehavs(bool forceReset)
    {
        if (ReplayManager.isReplayingMode)
        {
            return;
        }

        foreach (MentorBase mentor in mentorList)
        {
            mentor.RefreshBehavs(forceReset);
        }

        foreach (MentorBase mentor in customList)
        {
            mentor.RefreshBehavs(forceReset);
        }
    }

    /// <summary>The match server switches a mentor.</summary>
    public void SetMentorEnabled(int mentorID, bool bEnable)
    {
        if (ReplayManager.isReplayingMode)
        {
            return;
        }

        foreach (MentorBase mentor in mentorList)
        {
            if (mentor.id == mentorID)
            {
                mentor.SetForceEnabled(bEnable, true);
            }
        }
    }

    /// <summary>Prepares what buffs can change. Buffs that change the same share a source.</summary>
    public void CreateBuffList(int[] additiveEffectIDs)
    {
        ClearBuffs();
        foreach (int id in additiveEffectIDs)
        {
            if (id >= 0 && !buffList.ContainsKey(id))
            {
                MentorBase source = MakeSource(id, "!Helper Mentor");
                source.AddBehavs(id, false);
                buffList.Add(id, source);
            }
        }
    }

    public bool SetEnableBuff(int effectID, bool bEnable)
    {
        MentorBase? source = GetMentorBuff(effectID);
        source?.SetForceEnabled(bEnable, false);
        return source is not null;
    }

    public MentorBase? GetMentorBuff(int additiveEffectID) => buffList.GetValueOrDefault(additiveEffectID);

    /// <summary>Switches one group of a source, also of another character's.</summary>
    public bool SetActiveMentorElement(MentorBase? source, int additiveEffectID, bool value, bool add)
        => source != null && source.SetActiveEffectGroup(additiveEffectID, value, add);

    /// <summary>Whether something is counted here rather than switched.</summary>
    public bool IsManagedMentorBehaviourID(ID id) => id == ID.DriveinStack;

    public void SetManagedMentorBehaviourValue(ID id, float value)
    {
        if (managedBuff == null || !IsManagedMentorBehaviourID(id))
        {
            return;
        }

        if (managedBuff.GetMentorBehaviourList(id) is { } list)
        {
            list[0].SetValue(value);
        }
        else
        {
            managedBuff.AddBehav(id, value, 0, 0, true);
        }
    }

    /// <summary>Pays with what is counted; more than there is takes all of it.</summary>
    public void ConsumeAppliedBehaviourValue(ID id, float consumeValue)
    {
        if (managedBuff != null && IsManagedMentorBehaviourID(id))
        {
            SetManagedMentorBehaviourValue(id, MathF.Max(0, managedBuff.GetValueSum(id, 0) - consumeValue));
        }
    }

    public bool GetEnabledManagedBehaviour(ID id) => managedBuff != null && managedBuff.GetEnabledBehaviour(id);

    private void ClearBuffs()
    {
        foreach (MentorBase buff in buffList.Values)
        {
            buff.Clear();
        }

        buffList.Clear();
        _buffsFor.Clear();
    }
}
