using Sideline;

/// <summary>Cuts the name in a field to a length in which wide letters count twice.</summary>
public sealed class CheckNameLength : Component
{
    public const int CHARACTER_LIMIT = 13;

    public InputField input = null!;
    public SplitType m_SplitType = SplitType.ASCII;

    /// <summary>Which letters are wide.</summary>
    public enum SplitType
    {
        /// <summary>All beyond ASCII, and the question mark.</summary>
        ASCII = 1,

        /// <summary>Those of several bytes in the system's encoding, which is UTF-8.</summary>
        GB = 2,

        /// <summary>All beyond Latin-1.</summary>
        Unicode = 3,

        /// <summary>All beyond ASCII.</summary>
        UTF8 = 4,
    }

    /// <summary>Cuts what stands in the field.</summary>
    public void Check() => input.Text = GetSplitName(m_SplitType);

    /// <summary>As much of what stands in the field as fits.</summary>
    public string GetSplitName(SplitType type)
    {
        int sum = 0;
        return Enum.IsDefined(type)
            ? string.Concat(input.Text.TakeWhile(letter => (sum += WeightOf(letter, type)) <= CHARACTER_LIMIT))
            : "";
    }

    internal static int WeightOf(char letter, SplitType type)
        => letter > (type == SplitType.Unicode ? 0xFF : 0x7F) || (type == SplitType.ASCII && letter == '?') ? 2 : 1;
}
