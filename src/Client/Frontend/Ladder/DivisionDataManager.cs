using Newtonsoft.Json.Linq;

/// <summary>The stages of the ladder, and who may climb it.</summary>
public sealed class DivisionDataManager
{
    /// <summary>The level at which ranked play opens.</summary>
    public static int open_grade;

    /// <summary>How many characters an account needs for it.</summary>
    public static int open_players;

    /// <summary>The stages from the lowest to the highest.</summary>
    public readonly List<DivisionData> divisionList = [];

    public static DivisionDataManager instance { get; } = new();

    public void LoadDivisionData() => LobbyTable.LoadText("ch_game_rank.txt", Read);

    public void ClearAll() => divisionList.Clear();

    public DivisionData? GetDivisionDataByStage(int stage) => divisionList.Find(division => division.stage == stage);

    /// <summary>Whether the account has come far enough for ranked play.</summary>
    public bool OpenRule() => UsersDataManager.instance.playUserData.level >= open_grade
        && UsersDataManager.instance.playerList.Count >= open_players;

    /// <summary>Whether the season runs.</summary>
    public bool CheckLadderTournament()
        => UsersDataManager.start / 1000 <= UsersDataManager.now_dt
            && UsersDataManager.now_dt <= UsersDataManager.end / 1000;

    private void Read(string text)
    {
        JToken ladder = JsonUtil.Parse(text);
        open_grade = ladder.Int("open_grade");
        open_players = ladder.Int("open_players");
        ClearAll();
        foreach (JToken entry in ladder.Items("stages"))
        {
            DivisionData division = new()
            {
                stage = entry.Int("stage"),
                phase = entry.Int("phase"),
                icon = entry.Int("icon"),
                rank_list = entry.Int("rank_list"),
                star = entry.Int("star"),
                upGradeScore = entry.Int("upgrade_score"),
                upGradeGame = entry.Int("upgrade_game"),
                starWin = entry.Int("stay_win"),
            };
            RewardData.ParseRewardJsonList(entry.Field("season_rewards"), out division.rewardList);
            divisionList.Add(division);
        }
    }
}
