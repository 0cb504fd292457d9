using System.Globalization;
using Sideline;

/// <summary>
/// What the match tool remembers on this machine: who sits where, with which ratings and skills. A record that cannot be
/// read counts as none.
/// </summary>
public static class GameToolPlayerPrefs
{
    /// <summary>The highest rating that is taken; a character's own end at 100.</summary>
    public const int HighestRating = 999;

    private const string Seat = "TestPlayer";
    private const string Ability = "TestPlayerAbility";
    private const string Skill = "TestPlayerSkill";
    private const char Between = '&';

    public static bool TestPlayerAbilityHasSave(string idAndLevel) => RatingsOf(idAndLevel) is not null;

    public static string GetTestPlayerAbilityData(string idAndLevel) => Preferences.Current.Get(Ability + idAndLevel, "");

    public static void SetTestPlayerAbilityData(string idAndLevel, string value)
        => Preferences.Current.Set(Ability + idAndLevel, value);

    public static bool TestPlayerSkillHasSave(int characterID) => SkillsOf(characterID).Count > 0;

    public static string GetTestPlayerSkillData(int characterID) => Preferences.Current.Get($"{Skill}{characterID}", "");

    public static void SetTestPlayerSkillData(int characterID, string value)
        => Preferences.Current.Set($"{Skill}{characterID}", value);

    public static string GetTestPlayerData(int seat) => Preferences.Current.Get($"{Seat}{seat}", "");

    public static void SetTestPlayerData(int seat, string? value)
        => Preferences.Current.Set($"{Seat}{seat}", value ?? "");

    /// <summary>The character on a seat and his level, or none.</summary>
    internal static (int CharacterID, int Level)? PlayerOn(int seat)
        => GetTestPlayerData(seat).Split('_') is [{ } first, { } second]
            && IsNumber(first, out int id) && IsNumber(second, out int level)
            ? (id, level)
            : null;

    /// <summary>The ratings that were saved for a character at a level, by their names, or none.</summary>
    internal static Dictionary<string, int>? RatingsOf(string idAndLevel)
    {
        Dictionary<string, int> ratings = [];
        foreach (string piece in Pieces(GetTestPlayerAbilityData(idAndLevel)))
        {
            if (piece.Split('=') is not [{ } name, { } text] || !IsNumber(text, out int rating) || rating > HighestRating)
            {
                return null;
            }

            ratings[name] = rating;
        }

        return ratings.Count > 0 ? ratings : null;
    }

    /// <summary>The skills that were chosen for a character, each once.</summary>
    internal static List<int> SkillsOf(int characterID)
    {
        List<int> skills = [];
        foreach (string piece in Pieces(GetTestPlayerSkillData(characterID)))
        {
            if (!IsNumber(piece, out int id))
            {
                return [];
            }

            skills.Add(id);
        }

        return [.. skills.Distinct()];
    }

    /// <summary>Whether a text is a whole number without a sign.</summary>
    internal static bool IsNumber(string text, out int number)
        => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number);

    private static string[] Pieces(string record) => record.Split(Between, StringSplitOptions.RemoveEmptyEntries);
}
