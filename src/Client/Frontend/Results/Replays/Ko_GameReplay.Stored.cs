/*
 * Keeps the replay list in the preferences as one JSON array, beside a number that tells which
 * version its model ids belong to. GetReplaysList parses the array, has ReadEntry and ReadRow
 * rebuild each replay with its players, and converts the model ids if the stored version is older
 * than ReplayFile.SavedVersion. SetReplaysList writes the whole list together with the current
 * version. Nothing is cached here, so a change means reading the list, altering it and writing it
 * back, as OnDeleteReplay does.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Sideline;
using Zanra;
using Row = GameResultHeroSlot.GameResultHeroSlotData;

/// <content>The list as the preferences hold it, the oldest first.</content>
public sealed partial class Ko_GameReplay
{
    /// <summary>The most replays that are kept.</summary>
    public const int LIMIT_GAMEREPLAY = 20;

    private const string ListKey = "ReplaysList";

    /// <summary>The version of the files whose models the stored list names; none for the first.</summary>
    private const string VersionKey = "ReplaysListVersion";

    /// <summary>Reads the list anew. What is no JSON array counts as an empty one.</summary>
    public static List<Ko_GameReplayData> GetReplaysList()
    {
        JArray? stored = null;
        try
        {
            stored = JsonUtil.Parse(Preferences.Current.Get(ListKey, "[]")) as JArray;
        }
        catch (JsonException error)
        {
            Log.WarnOnce($"The list of replays cannot be read: {error.Message}");
        }

        List<Ko_GameReplayData> list = [.. (stored ?? []).Select(ReadEntry)];
        // A missing version reads as 1. Only the list in memory is converted: the stored text
        // keeps its old ids until SetReplaysList is called, and until then each read converts them
        // afresh.
        if (Preferences.Current.Get(VersionKey, 1) < ReplayFile.SavedVersion)
        {
            foreach (Ko_GameReplayData entry in list)
            {
                entry.CharID = ReplayFile.ModelOf(entry.CharID);
                entry.Herolist.ForEach(row => row.charID = ReplayFile.ModelOf(row.charID));
            }
        }

        return list;
    }

    /// <summary>
    /// Expects model ids of the current version, as GetReplaysList returns them: the list is
    /// stamped with SavedVersion, so later reads leave its ids alone.
    /// </summary>
    public static void SetReplaysList(List<Ko_GameReplayData> list)
    {
        Preferences.Current.Set(ListKey, JsonConvert.SerializeObject(list));
        Preferences.Current.Set(VersionKey, (int)ReplayFile.SavedVersion);
    }

    /// <summary>
    /// The keys must match the field names of Ko_GameReplayData, because JsonConvert writes the
    /// list under those. An absent user name or path stays null.
    /// </summary>
    private static Ko_GameReplayData ReadEntry(JToken entry) => new()
    {
        replayID = entry.Int("replayID", 0),
        userName = entry.Has("userName") ? entry.Text("userName") : null,
        userIcon = entry.Int("userIcon", 0),
        repalytype = entry.Int("repalytype", 0),
        win = entry.Int("win", 0),
        dt = entry.Long("dt", 0),
        replayPath = entry.Has("replayPath") ? entry.Text("replayPath") : null,
        mainScore = entry.Int("mainScore", 0),
        unMainScore = entry.Int("unMainScore", 0),
        relayMode = (ZanraLobby2Game.GameMode)entry.Int("relayMode", 0),
        IsRank = CommonFunc.ParseBoolFromString(entry, "IsRank"),
        CharID = entry.Int("CharID", 0),
        Herolist = [.. entry.Items("Herolist").Select(ReadRow)],
    };

    private static Row ReadRow(JToken row) => new()
    {
        uid = row.Int("uid"),
        charID = row.Int("charID"),
        headIcon = row.Text("headIcon"),
        playerName = row.Text("playerName"),
        model = row.Int("model"),
        score = row.Int("score"),
        three_score = row.Int("three_score"),
        total_score = row.Int("total_score"),
        assists = row.Int("assists"),
        block = row.Int("block"),
        rebound = row.Int("rebound"),
        steal = row.Int("steal"),
        loose = row.Int("loose"),
        dribble = row.Int("dribble"),
        level = row.Int("level"),
        team = row.Int("team"),
        grade = CommonFunc.ParseFloatFromString(row, "grade"),
        addexp = row.Int("addexp"),
        isMVP = row.Int("isMVP"),
        isMechine = CommonFunc.ParseBoolFromString(row, "isMechine"),
        isControl = CommonFunc.ParseBoolFromString(row, "isControl"),
    };
}
