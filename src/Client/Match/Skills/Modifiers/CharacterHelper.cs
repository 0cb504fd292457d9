using Sideline;
using ID = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>
/// Gathers whatever changes a character's numbers (mentors, learned skills, runes, trophies, buffs, synergies, styles
/// and cards) and answers the one question that everybody asks: what does a number come to after all of it?
/// </summary>
public sealed partial class CharacterHelper : Component
{
    /// <summary>What buffs bring, by the group's number.</summary>
    public readonly OrderedDictionary<int, MentorBase> buffList = [];

    /// <summary>What is or was ever changed. Most questions are about something that nothing changes.</summary>
    private readonly HashSet<ID> _changed = [];

    /// <summary>By what is asked for, the few buffs that can change it.</summary>
    private readonly Dictionary<ID, MentorBase[]> _buffsFor = [];

    private readonly List<MentorBase> customList = [];
    private Character? _character;
    private MentorBase? managedBuff;
    private MentorBase? rune;
    private MentorBase? skillup;
    private MentorBase? teamTrophy;
    private MentorBase? vimorStyle;

    public Character? character => _character ??= Get<Character>();

    public List<MentorBase> mentorList { get; } = [];

    public MentorBase? cardEffect { get; private set; }

    public MentorBase? synergy { get; private set; }

    public MentorBase? potential { get; private set; }

    /// <summary>A number with everything added that the character's modifiers add to it.</summary>
    public float GetApplyBehavValue(ID id, float inValue)
    {
        if (!_changed.Contains(id) || ReplayManager.isReplayingMode)
        {
            return inValue;
        }

        return Sum(mentorList, id) + inValue
            + Sum(skillup, id) + Sum(rune, id) + Sum(teamTrophy, id) + SumOfBuffs(id) + Sum(managedBuff, id)
            + Sum(customList, id) + Sum(synergy, id) + Sum(potential, id) + Sum(vimorStyle, id) + Sum(cardEffect, id);
    }

    /// <summary>Whether a buff changes something at the moment.</summary>
    public bool IsMentorBehaviourEnabled(ID id)
    {
        foreach (MentorBase buff in buffList.Values)
        {
            if (buff.GetEnabledBehaviour(id))
            {
                return true;
            }
        }

        return false;
    }

    public void OnCharStateChanged(CharacterState state)
    {
        // Modifiers ask for the state when they need it: this is a place for scripts.
    }

    /// <summary>A source has something new to change.</summary>
    internal void Learn(ID id)
    {
        _changed.Add(id);
        _buffsFor.Remove(id);
    }

    private static float Sum(MentorBase? source, ID id) => source?.GetValueSum(id, 0) ?? 0;

    private static float Sum(List<MentorBase> sources, ID id)
    {
        float sum = 0;
        foreach (MentorBase source in sources)
        {
            sum = source.GetValueSum(id, sum);
        }

        return sum;
    }

    private float SumOfBuffs(ID id)
    {
        float sum = 0;
        foreach (MentorBase buff in _buffsFor.GetValueOrDefault(id) ?? FindBuffs(id))
        {
            sum = buff.GetValueSum(id, sum);
        }

        return sum;
    }

    private MentorBase[] FindBuffs(ID id)
        => _buffsFor[id] = [.. buffList.Values.Where(buff => buff.ContainsMentorBehaviour(id))];
}
