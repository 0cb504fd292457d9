using System.Collections;
using Newtonsoft.Json.Linq;
using Sideline;
using static UsersDataManager;

/// <content>What is shown of the account's standing, and what the player is told of its changes.</content>
public sealed partial class Ko_GameLadderTournamentMain
{
    private const int PeopleOfMatch = 6;
    private const string SeriesBall = "assets/zanralobby/res2/images/gamerankstar/ball_";
    private const string Star = "assets/zanralobby/res/images/common/button/starIon_";

    private static readonly Wait s_untilCountedAgain = Wait.RealSeconds(5);

    public DrawingView divisionIcon = null!;
    public DrawingView divisionNum = null!;
    public Label myDivision = null!;
    public Label divisionRewardDesc = null!;
    public Label seasonTime = null!;
    public Label winLabel = null!;
    public Label totalLabel = null!;
    public Label loseLabel = null!;
    public Label maxStayWinLabel = null!;
    public Label gameTitleText = null!;
    public Label myScore = null!;

    /// <summary>Holds the row of stars.</summary>
    public SceneObject placement = null!;
    public Place levelGroup = null!;

    /// <summary>The resting star that is copied.</summary>
    public DrawingView levelObj = null!;

    /// <summary>Counts the stars of the top stage, which has no end of them.</summary>
    public SceneObject finalstageObj = null!;
    public Label finalStageText = null!;
    public SceneObject winningStreak = null!;
    public Label curStayWinLabel = null!;
    public SceneObject rewardBtnObj = null!;

    /// <summary>Says what the account lacks while the start buttons are grey, or that too few people are there.</summary>
    public Label ClosedTip = null!;

    private static DivisionDataManager Divisions => DivisionDataManager.instance;

    private static GameRankUser Standing => rankUser ??= new();

    private static bool IsInSeries => Standing.IsInSeries;

    /// <summary>What the reward of a stage's metal is called.</summary>
    public static string RewardTierOf(int stage)
    {
        if (Divisions.GetDivisionDataByStage(stage) is not { } division)
        {
            Log.Error("ch_game_rank config error");
            return "";
        }

        return division.phase is >= 1 and <= 6
            ? Localization.Localize($"LADDERTOURNAMENTINFO{13 - division.phase}")
            : "";
    }

    /// <summary>Shows a match of a series: won, lost or still to come.</summary>
    internal static void ShowMatch(string series, int index, DrawingView cell)
    {
        string? result = series.Split(',', StringSplitOptions.RemoveEmptyEntries).ElementAtOrDefault(index);
        cell.Drawing = AssetBundleLoader.LoadSprite(
            SeriesBall + (result is null ? "background" : result == "1" ? "win" : "lose") + ".png");
    }

    public void UpdateUI()
    {
        if (last_rank > 0)
        {
            AudioManager.Instance.PlayClip("Reward2");
            OpenSeasonRewardInfo(last_rank, SeasonRewardInfoPanel.Earned);
        }

        DivisionData? division = Divisions.GetDivisionDataByStage(Standing.stage);
        CommonFunc.ChangeLargeRankIcon(divisionIcon, divisionNum, division);
        if (division is not null)
        {
            TellOfChanges(division);
            myScore.Text = $"<color=#FFFFFFFF>{Standing.score}</color>/{division.upGradeScore}";
            curStayWinLabel.Text = $"{Standing.stayWin}/{division.starWin}";
        }

        myDivision.Text = division?.name ?? Localization.Localize("USERINFO10");
        divisionRewardDesc.Text = RewardTierOf(division?.stage ?? BRONZE_PHASE);
        CommonFunc.SetGrey(rewardBtnObj, division is null);
        winningStreak.Active = division is not null && !IsInSeries;
        gameTitleText.Text = Localization.Localize(IsInSeries ? "LADDERTOURNAMENTINFO13" : "TROPHYTITLE1");
        ShowSeasonRecord();
        ShowStars(division);
    }

    /// <summary>Each change is told once: telling it makes the earlier state the present one.</summary>
    private static void TellOfChanges(DivisionData division)
    {
        void Tell(string key) => KoPOPWINMgr.ShowPOPWin(
            new PopRankWinWContext(string.Format(Localization.Localize(key), division.name), "", division.stage));

        if (Standing.upgrade_status == 0)
        {
            if (Standing.star == 0 && division.stage <= DivisionData.LowestAtRisk && lastStageStar >= 1)
            {
                lastStageStar = 0;
                Tell("QualifyingTip");
            }

            if (laststage > stage)
            {
                laststage = stage;
                Tell("LADDERTOURNAMENTINFO3");
            }
            else if (laststage != 0 && laststage < stage && division.stage <= DivisionData.LowestAtRisk)
            {
                laststage = stage;
                Tell("很遗憾,你在排位赛里已被降级至{0}");
            }
        }
        else if (IsInSeries && Standing.upgrade_win + Standing.upgrade_lose == 0 && lastUpgradeStatus == 0)
        {
            lastUpgradeStatus = upgradeStatus;
            Tell("您已经获取了参加晋级赛的资格.您的下几场比赛将决定您是否晋级.祝你好运");
        }
    }

    private static void ShowCell(int index, DrawingView cell)
    {
        if (IsInSeries)
        {
            ShowMatch(Standing.upgrade_list, index, cell);
        }
        else
        {
            AssetBundleLoader.LoadSprite(Star + (index < Standing.star ? "00.png" : "01.png"), cell);
        }
    }

    private void ShowSeasonRecord()
    {
        seasonTime.Text = SeasonBattlePanel.Period(start, end);
        bool isOpen = Divisions.CheckLadderTournament() && Divisions.OpenRule();
        CommonFunc.SetGrey(singleStartGame.Object, !isOpen);
        CommonFunc.SetGrey(teamStartGame.Object, !isOpen);
        _count?.Stop();
        _count = isOpen && Object.ActiveInScene ? Run(KeepCounting()) : null;
        if (!isOpen)
        {
            ClosedTip.Text = string.Format(
                Localization.Localize(Divisions.OpenRule() ? "LADDER_NO_SEASON" : "LADDER_OPENS"),
                DivisionDataManager.open_grade,
                DivisionDataManager.open_players);
        }

        (winLabel.Text, loseLabel.Text) = ($"{Standing.totalWin}", $"{Standing.totalLose}");
        (totalLabel.Text, maxStayWinLabel.Text) = ($"{Standing.total}", $"{Standing.maxStayWin}");
    }

    private IEnumerator KeepCounting()
    {
        while (true)
        {
            Ask(Http.GetSameProfessionData(Sid), TellOfFewPeople);
            yield return s_untilCountedAgain;
        }
    }

    /// <summary>Nobody should wait for six people where there are fewer.</summary>
    private void TellOfFewPeople(JToken detail)
        => ClosedTip.Text = detail.Int("online", PeopleOfMatch) is < PeopleOfMatch and int online
            ? string.Format(Localization.Localize("LADDER_FEW"), PeopleOfMatch, online)
            : "";

    private void ShowStars(DivisionData? division)
    {
        finalstageObj.Active = division is not null && !IsInSeries && Standing.stage <= DivisionData.TopStage;
        placement.Active = !finalstageObj.Active;
        finalStageText.Text = $"X{Standing.star}";
        int? cells = division is null ? Divisions.GetDivisionDataByStage(BRONZE_PHASE)?.star
            : IsInSeries ? division.upGradeGame
            : division.star;
        if (cells is { } count)
        {
            Utile.AddChild(
                levelGroup.Transform, levelObj, [.. Enumerable.Range(0, count)], (Action<int, DrawingView>)ShowCell);
        }
    }
}
