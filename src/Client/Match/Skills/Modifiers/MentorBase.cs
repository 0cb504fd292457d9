using Sideline;
using ID = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>
/// Everything that one source changes of a character's play: a mentor, a rune, a buff, a synergy. A mentor is switched
/// by its conditions, the others by whoever owns them.
/// </summary>
public sealed partial class MentorBase : Component
{
    /// <summary>The modifiers by what they change, in the order in which they came.</summary>
    public readonly Dictionary<ID, List<MentorBehaviour>> behavs = [];

    public Character? character;

    /// <summary>Names the kind of source in logs.</summary>
    public string logPrefix = "!Helper Mentor";

    /// <summary>What the table says of a mentor.</summary>
    public MentorTable.Row? table;

    /// <summary>A mentor's or a buff's number; 0 for the others.</summary>
    public int id { get; private set; }

    public void SetData(int mentorId, Character character)
    {
        id = mentorId;
        this.character = character;
        table ??= MentorTable.Find_rune_id(mentorId);
    }

    /// <summary>Adds what the mentor brings, switched off.</summary>
    public void AddBehavs()
    {
        table ??= MentorTable.Find_rune_id(id);
        if (table is not null)
        {
            AddBehavs(table.effect_group_id, false);
        }
    }

    /// <summary>Adds a group of modifiers.</summary>
    public void AddBehavs(int effect_group_id, bool bEnable)
    {
        foreach (EffectSlots.Slot slot in EffectSlots.Of(effect_group_id))
        {
            AddBehav(slot.ID, slot.Value, slot.Percent, slot.Duration, bEnable);
        }
    }

    public void AddBehav(ID behavID, float value, int percent, float duration, bool bEnable)
    {
        if (behavID <= ID.None)
        {
            return;
        }

        MentorBehaviour added = Object.Add<MentorBehaviour>(made =>
        {
            made.SetData(behavID, value, percent, duration);
            made.Enabled = bEnable;
            made.RanOut += ShowMentor;
        });
        if (!behavs.TryGetValue(behavID, out List<MentorBehaviour>? list))
        {
            list = [];
            behavs.Add(behavID, list);
        }

        list.Add(added);
        character.OrNull()?.helper.OrNull()?.Learn(behavID);
    }

    public void RemoveBehavs(int effect_group_id, bool bEnable)
    {
        foreach (EffectSlots.Slot slot in EffectSlots.Of(effect_group_id))
        {
            RemoveBehav(slot.ID);
        }
    }

    /// <summary>Takes away everything that changes the same, whichever group brought it.</summary>
    public void RemoveBehav(ID behavID)
    {
        if (behavs.Remove(behavID, out List<MentorBehaviour>? removed))
        {
            Destroy(removed);
        }
    }

    public void Clear()
    {
        foreach (List<MentorBehaviour> list in behavs.Values)
        {
            Destroy(list);
        }

        behavs.Clear();
        table = null;
    }

    /// <summary>A number with what this source adds to it. Its chance decides about all of it together.</summary>
    public float GetValueSum(ID behavID, float inValue, bool logEnable = false)
    {
        if (character == null)
        {
            return inValue;
        }

        float sum = GetValueSumInternal(behavID, 0, out int percent);
        return percent == 0 || (percent > 0 && RandomEx.Percent(percent)) ? sum + inValue : inValue;
    }

    /// <summary>
    /// The modifiers' sum without a roll. The chance is that of the first one that is on; -1 without one.
    /// </summary>
    public float GetValueSumInternal(ID behavID, float inValue, out int outPercent)
    {
        outPercent = -1;
        if (!behavs.TryGetValue(behavID, out List<MentorBehaviour>? list))
        {
            return inValue;
        }

        foreach (MentorBehaviour behaviour in list)
        {
            if (behaviour.Enabled)
            {
                outPercent = outPercent < 0 ? behaviour.percent : outPercent;
                inValue = behaviour.ApplyValue(inValue);
            }
        }

        return inValue;
    }

    public bool GetEnabledBehaviour(ID id)
        => character != null && behavs.TryGetValue(id, out List<MentorBehaviour>? list)
            && list.Exists(each => each.Enabled);

    /// <summary>Whether the source can change something, on or off.</summary>
    public bool ContainsMentorBehaviour(ID id) => behavs.ContainsKey(id);

    public List<MentorBehaviour>? GetMentorBehaviourList(ID id) => behavs.GetValueOrDefault(id);

    private static void Destroy(List<MentorBehaviour> removed)
    {
        foreach (MentorBehaviour behaviour in removed)
        {
            behaviour.Destroy();
        }
    }
}
