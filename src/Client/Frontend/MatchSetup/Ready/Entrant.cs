using Newtonsoft.Json.Linq;

/// <summary>One of the characters of a match between people, as the back end has seated him.</summary>
/// <param name="Uid">The account that plays him, or has the computer do it.</param>
/// <param name="UserName">That account's name.</param>
/// <param name="Stage">That account's stage of the ladder; 0 for a player of the computer.</param>
/// <param name="Team">0 the home team, 1 the away team.</param>
/// <param name="IsComputer">He is a team-mate whom the computer plays.</param>
/// <param name="Skin">Who he is, and in which look.</param>
/// <param name="Level">The level at which he plays.</param>
/// <param name="IsReady">He will not be exchanged any more.</param>
/// <param name="Picker">The account that picks him.</param>
public sealed record Entrant(
    int Uid, string UserName, int Stage, int Team, bool IsComputer, SkinData Skin, int Level, bool IsReady, int Picker)
{
    /// <summary>The club of whoever plays him; empty for none, and for a player of the computer.</summary>
    public string Club { get; init; } = "";

    /// <summary>That club's league, which brings its cheerleader along; 0 for none.</summary>
    public int League { get; init; }

    /// <summary>What his look adds to his ratings; nothing for a player of the computer.</summary>
    public SkinAddAttributeData? Bonus { get; init; }

    /// <summary>Who helps him.</summary>
    public List<int> Mentors { get; init; } = [];

    /// <summary>The place of whoever plays him among the season's best players; 0 for none.</summary>
    public int Rank { get; init; }

    /// <summary>What that account has won this season, and the badge for it.</summary>
    public int Wins { get; init; }
    public int Badge { get; init; }

    /// <summary>The best of his side.</summary>
    public bool IsAce { get; init; }

    /// <summary>The user has picked him.</summary>
    public bool IsOwn => Uid == UsersDataManager.instance.playUserData.uid;

    /// <summary>Reads the "player_list" of a push.</summary>
    public static List<Entrant> ReadAll(JToken detail) => [.. detail.Items("player_list").Select(entry => new Entrant(
        entry.Int("uid"),
        entry.Text("name"),
        entry.Int("stage"),
        entry.Int("team"),
        entry.Int("ai") == 1,
        CharacterDataManager.instance.GetSkinDataByID(entry.Int("skin")) ?? LineUp.FirstSkinOf(entry.Int("playerid")),
        entry.Int("level"),
        entry.Int("ready") == 1,
        entry.Int("picker"))
    {
        Club = entry.Text("guild_name"),
        League = entry.Int("league"),
        Rank = entry.Int("rank", 0),
        Wins = entry.Int("wins", 0),
        Badge = entry.Int("badge", 0),
        IsAce = entry.Int("ace", 0) == 1,
        Bonus = entry.Items("bonus").FirstOrDefault()?.ToObject<SkinAddAttributeData>(),
        Mentors = [.. entry.Items("mentors").Select(mentor => (int)mentor)],
    })];
}
