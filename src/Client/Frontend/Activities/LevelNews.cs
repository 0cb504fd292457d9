/// <summary>What comes with a level of the account, in the player's language.</summary>
internal static class LevelNews
{
    /// <summary>Up to this level the player has been told; 0 until somebody asks.</summary>
    [field: OfAccount]
    public static int Known { get; set; }

    /// <summary>
    /// Up to which level the player has been told, given his present one. A result or the lobby, whichever he sees first, tells
    /// of the others. The level with which he has logged in is no news.
    /// </summary>
    public static int KnownAt(int level)
    {
        Known = Known == 0 ? level : Known;
        return Math.Min(level, Known);
    }

    /// <summary>All of it, for the level's card.</summary>
    public static IEnumerable<string> With(int level) => GivenWith(level).Concat(
        MentorsWith(level).Select(name => string.Format(Localization.Localize("LEVELS_MENTOR"), name)));

    /// <summary>
    /// Tells who has risen from one level to another what he has now, and whom he can hire for a price; "" of nothing. He is told
    /// once.
    /// </summary>
    public static string Since(int before, int level)
    {
        Known = Math.Max(Known, level);
        int[] levels = [.. Enumerable.Range(1, ExpDataManager.instance.levelUpUnlockList.Count).Take(level).Skip(before)];
        (string Key, string[] Names)[] news =
        [
            ("LEVELS_NEW", [.. levels.SelectMany(GivenWith).Distinct()]), ("COACH_NEW", [.. levels.SelectMany(MentorsWith)]),
        ];
        return string.Join('\n', news.Where(each => each.Names.Length > 0)
            .Select(each => string.Format(Localization.Localize(each.Key), Utile.Listed(each.Names))));
    }

    private static IEnumerable<string> GivenWith(int level) => ZanraGame_Main.DoorsOf(level)
        .Concat(Told(level, opened => opened.unlockedfunction))
        .Concat(Enumerable.Repeat("LEVELS_SLOT", ExpDataManager.instance.levelUpUnlockList[level - 1].unlockedcrestslot))
        .Select(Localization.Localize);

    private static IEnumerable<string> MentorsWith(int level)
        => Told(level, opened => opened.unlockedmentor).Select(Localization.Localize);

    private static string[] Told(int level, Func<LevelUpUnlockData, string> keys)
        => ExpDataManager.instance.levelUpUnlockList[level - 1] is { showSelf: true } opened
            ? keys(opened).Split('|', StringSplitOptions.RemoveEmptyEntries)
            : [];
}
