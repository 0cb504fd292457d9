namespace Zanra;

/// <summary>
/// What panels say of a skill. An action without texts of its own has those of the match and its lesson.
/// </summary>
internal static class SkillWords
{
    public static string NameOf(int id, string keyFormat)
        => Find(string.Format(keyFormat, id)) ?? Localization.Localize($"skill_{id}");

    /// <summary>A star in the text parts how a skill is begun from what it does; here each gets its own line.</summary>
    public static string DescriptionOf(int id, string keyFormat)
        => Find(string.Format(keyFormat, id))?.Replace('*', '\n') ?? Find($"skill_{id}_buttons") ?? "";

    private static string? Find(string key) => Localization.Localize(key) is { } words && words != key ? words : null;
}
