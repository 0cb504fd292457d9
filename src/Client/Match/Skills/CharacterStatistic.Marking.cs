using System.Numerics;

namespace Zanra;

/// <content>Who guards whom.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>The authority has been asked who marks whom and hasn't answered.</summary>
    public bool m_bOnServerMarkCheck;

    /// <summary>
    /// The opponents in a sector that points from one place to another. The list is filled anew by every call.
    /// </summary>
    public List<Character> GetMarkingCharacters(Vector3 characterPosition, Vector3 targetPosition, float angle, float radius)
        => throw new NotImplementedException();
}
