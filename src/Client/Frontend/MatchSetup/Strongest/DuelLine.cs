using Newtonsoft.Json.Linq;

/// <summary>Somebody in a list of the duels' contest, with what is said before and after him.</summary>
public sealed record DuelLine(JToken Person, string Before, string After)
{
    public int Uid => Person.Int("uid");

    /// <summary>A place of the ranking.</summary>
    public static DuelLine OfRank(JToken entry, int index) => new(
        entry, $"{index + 1}", string.Format(Localization.Localize("DUELS_WON"), entry.Int("win"), entry.Int("total")));

    /// <summary>One of the user's own duels.</summary>
    public static DuelLine OfDuel(JToken entry)
    {
        string result = Localization.Localize(
            entry.Int("win") == 1 ? "DUELS_WIN" : entry.Int("own") == entry.Int("other") ? "DUELS_DRAW" : "DUELS_LOSS");
        int medals = entry.Int("get_pos_coin");
        return new(
            entry, result,
            $"{entry.Int("own")} : {entry.Int("other")}{(medals == 0 ? "" : $"   {DuelContest.Medals(medals)}")}");
    }
}
