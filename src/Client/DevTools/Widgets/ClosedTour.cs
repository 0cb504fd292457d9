using Sideline;

/// <summary>Opens what waits for its feature, and plays its scripts.</summary>
public sealed class ClosedTour : Component
{
    private static readonly List<QuestData> s_quests =
    [
        new() { questID = 1, complete = 1, getreward = 1, rewardList = [new(REWARDTYPE.COIN, 0, 100)] },
        new() { questID = 2, complete = 1, rewardList = [new(REWARDTYPE.COIN, 0, 100), new(REWARDTYPE.CASH, 0, 5)] },
        new() { questID = 3, rewardList = [new(REWARDTYPE.CASH, 0, 10)] },
    ];

    public Label Achievements = null!;
    public Place Balls = null!;
    public QuestFinishedBall Ball = null!;
    public QuestSubmitInfo Info = null!;
    public QuestRewardWin Won = null!;

    public void OpenClub() => UIContextMgr.Push(new GameClubContext());

    public void OpenCrests() => UIContextMgr.Push(new GameCrestContext());

    public void OpenEmblem() => KoPOPWINMgr.ShowPOPWin(new GameChangeClubIconContext("ball"));

    public void OpenNews()
        => KoPOPWINMgr.ShowPOPWin(new GameChangeClubNoticeWinContext(Localization.Localize("MARQUEE_TRIAL_1")));

    public void OpenDivision() => KoPOPWINMgr.ShowPOPWin(new GameClubRankListWinContext(12));

    public void OpenCrest() => KoPOPWINMgr.ShowPOPWin(new GameCrestSlotResolvedContext());

    public void OpenCards() => Utile.OpenCard();

    public void ShowQuest() => Info.ShowQuestInfo(s_quests[1]);

    public void ShowReward() => Won.SetData(s_quests[1].rewardList);

    protected override void OnStart()
    {
        List<AchievementData> achievements =
        [
            new() { name = "TOUR_PRACTICE", schedul = 0.5f }, new() { name = "TOUR_WATCH", schedul = 0.2f },
        ];
        achievements.Sort();
        Achievements.Text = string.Join(
            '\n', achievements.Select(each => $"{each.schedul:P0}  {Localization.Localize(each.name)}"));
        Utile.AddChild(
            Balls.Transform, Ball, [.. s_quests.Order()], (QuestData quest, QuestFinishedBall ball) => ball.SetData(quest));
    }
}
