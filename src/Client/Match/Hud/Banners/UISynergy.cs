using Sideline;

namespace Zanra;

/// <summary>A row with the user's synergies: what the players of a team do for each other. Only Korea has it.</summary>
public partial class UISynergy : Component
{
    /// <summary>The first icon, which the others are copied from.</summary>
    public UISynergyElement original = null!;

    /// <summary>The icons by the ids of their synergies.</summary>
    public Dictionary<uint, UISynergyElement> dictionary = [];

    /// <summary>Answers whether the row is shown.</summary>
    public bool Initialize(List<uint>? synergies)
    {
        if (synergies is not [uint first, ..] || Define.m_CountryCode != Define.CountryCodeEnum.KOR)
        {
            Object.Active = false;
            return false;
        }

        dictionary = new Dictionary<uint, UISynergyElement> { [first] = original };
        foreach (uint id in synergies.Distinct().Skip(1))
        {
            dictionary[id] = original.CopyUnder(Object);
            dictionary[id].Initialize(id);
        }

        original.Initialize(first);
        Object.Active = true;
        return true;
    }
}
