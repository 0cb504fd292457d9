using Newtonsoft.Json.Linq;
using Sideline;

/// <content>What lies behind the standing: past matches, past seasons, friends, and the season's reward.</content>
public sealed partial class Ko_GameLadderTournamentMain
{
    private const double FadeSeconds = 0.5;

    public static readonly List<GameRankUser> friendList = [];

    /// <summary>The player's last ranked matches, the latest first.</summary>
    public static readonly List<GameRankUser> recnetBattleList = [];

    /// <summary>The seasons that he has played to their end.</summary>
    public static readonly List<SeasonBattlePanel.SeasonHistoryData> historyDataList = [];

    public Label recentBattleResultLabel = null!;

    /// <summary>Covers the screen while the reward's window comes and goes.</summary>
    public Shade BlackImage = null!;

    private Tween? _fade;

    public void ShowRecnet()
    {
        UIContextMgr.Push(new RecentBattlePanelContext());
        SceneData.LayoutOperation = "2009003";
    }

    public void ShowSeason() => Ask(Http.GetSeasonHistory(callBack: OnSuccessSeasonHistory));

    public void ShowRewardInfo()
        => OpenSeasonRewardInfo(Standing.stage, SeasonRewardInfoPanel.OnOffer);

    public void OpenSeasonRewardInfo(int stage, int showType) => FadeIn(() =>
    {
        KoPOPWINMgr.ShowPOPWin(new SeasonRewardInfoPanelContext(stage, showType, CloseRewardInfo), FadeOut);
        SceneData.LayoutOperation = "2009005";
    });

    public void CloseRewardInfo() => FadeIn(() =>
    {
        KoPOPWINMgr.ClosePOPWIN(new SeasonRewardInfoPanelContext());
        FadeOut();
        SceneData.LayoutOperation = "2009008";
    });

    public void OnSuccessGetUserRankGames(string reply)
    {
        Log.Info(reply);
        recnetBattleList.Clear();
        recnetBattleList.AddRange(
            Reply.Details(reply).SelectMany(detail => detail.Items("game_list")).Select(ReadGame));
        recentBattleResultLabel.Text = recnetBattleList is [{ } last, ..] ? Summary(last) : "";
    }

    public void OnSuccessSeasonHistory(string reply)
    {
        Log.Info(reply);
        SeasonBattlePanel.Read(reply, historyDataList);
        UIContextMgr.Push(new SeasonBattlePanelContext());
        SceneData.LayoutOperation = "2009004";
    }

    public void OnSuceessRankFriendInfo(string reply)
    {
        Log.Info(reply);
        friendList.Clear();
        friendList.AddRange(DivisionRankPanel.Read(Reply.Detail(reply).Items("friend_list")));
    }

    private static GameRankUser ReadGame(JToken game) => new()
    {
        win = game.Text("win"),
        HasLeft = game.Int("left", 0) == 1,
        dTime = game.Long("dt"),
        score = game.Int("score"),
        rebound = game.Int("rebound"),
        threepointShot = game.Int("three_points"),
        block = game.Int("block"),
        assists = game.Int("assists"),
        steals = game.Int("steals"),
        playerid = game.Int("playerid", 1),
        floorball = game.Int("floor_ball"),
        thisteamscore = game.Int("this_team_score"),
        thatteamscore = game.Int("that_team_score"),
    };

    private static string Summary(GameRankUser game)
    {
        string day = string.Format(
            Localization.Localize("DAY_BY_UTC9"), $"{TimeManager.GetConvertTime(game.dTime / 1000):yyyy'/'M'/'d}");
        string result = Localization.Localize(
            game.win == "1" ? "fe_gameRegularSeason_WinState"
            : game.HasLeft ? "LADDER_LEFT"
            : "fe_gameRegularSeason_LoseState");
        return $"{day}  {result}  {game.thisteamscore:d2}:{game.thatteamscore:d2}";
    }

    private void FadeIn(Action then)
    {
        (BlackImage.Object.Active, BlackImage.Alpha) = (true, 0);
        Fade(1, then);
    }

    private void FadeOut() => Fade(0, () => BlackImage.Object.Active = false);

    private void Fade(float alpha, Action then)
    {
        _fade?.Kill();
        _fade = Tween.To(
            BlackImage,
            FadeSeconds,
            new TweenSettings { Ease = EaseType.Linear, Completed = then }.Add(nameof(Shade.Alpha), alpha));
    }
}
