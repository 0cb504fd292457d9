using Sideline;

/// <summary>Lists the seasons that the player has played to their end.</summary>
[NeedsTweens(
    "SeasonBattlePanelListIn", "SeasonBattlePanelTopIn", "SeasonBattlePanelListOut", "SeasonBattlePanelTopOut")]
public sealed class SeasonBattlePanel : LadderList
{
    /// <summary>What its own request has brought. It lists the ladder's, which came from the same one.</summary>
    public readonly List<SeasonHistoryData> historyDataList = [];

    public SeasonBattleSlot recentSlot = null!;

    /// <summary>The days of two moments, which are given in the server's milliseconds.</summary>
    public static string Period(long start, long end) => string.Format(
        "{0:yyyy.MM.dd} ~ {1:yyyy.MM.dd}",
        TimeManager.GetConvertTime(start / 1000),
        TimeManager.GetConvertTime(end / 1000));

    /// <summary>Fills a list with the seasons of a reply.</summary>
    public static void Read(string reply, List<SeasonHistoryData> seasons)
    {
        seasons.Clear();
        seasons.AddRange(Reply.Details(reply).SelectMany(detail => detail.Items("history_list")).Select(
            entry => new SeasonHistoryData(
                entry.Long("start_dt"), entry.Long("end_dt"), entry.Int("stage"), entry.Int("useful_player"))));
    }

    public override void Refresh() => luatarget.InvokeLuaMethod("Open", [(context as SeasonBattlePanelContext)?.table]);

    public void ShowSeasonInfo() => Ask(Http.GetSeasonHistory(callBack: OnSuccessSeasonHistory));

    public void OnSuccessSeasonHistory(string reply)
    {
        Read(reply, historyDataList);
        UpdateUI();
    }

    public void UpdateUI() => Fill(
        recentSlot, Ko_GameLadderTournamentMain.historyDataList, (season, row) => row.SetData(season));

    /// <summary>A past season.</summary>
    /// <param name="start_dt">Its start in milliseconds since 1970.</param>
    /// <param name="end_dt">Its end in milliseconds since 1970.</param>
    /// <param name="stage">The stage at which the player ended it.</param>
    /// <param name="useful_player">The character that he played most.</param>
    public sealed record SeasonHistoryData(long start_dt, long end_dt, int stage, int useful_player);
}
