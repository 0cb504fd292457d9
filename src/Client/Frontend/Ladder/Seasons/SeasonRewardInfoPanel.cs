using Sideline;

/// <summary>Shows what a stage gives at the end of a season.</summary>
public sealed class SeasonRewardInfoPanel : KoWINUIBehaviour
{
    /// <summary>The reward is the one that this season would give.</summary>
    public const int OnOffer = 1;

    /// <summary>The reward is the one that the last season has given.</summary>
    public const int Earned = 2;

    public Place rewardGrid = null!;
    public SeasonRewardItem seasonRewardPrefab = null!;
    public Label rewardTip = null!;
    public Label seasonTime = null!;
    public DrawingView rankImg = null!;
    public DrawingView rankNumImg = null!;
    public LuaTarget luatarget = null!;

    /// <summary>Of a reward on offer: 1 it can be had, 0 it was taken, 2 nothing is said.</summary>
    public int rewardType = 1;
    public int stage;
    public int showType;

    private SeasonRewardInfoPanelContext? wcontext;

    public override void Open()
    {
        base.Open();
        wcontext = context as SeasonRewardInfoPanelContext;
        (stage, showType) = (wcontext?.stage ?? 0, wcontext?.showtype ?? 0);
        luatarget.InvokeLuaMethod("Open", showType, stage);
    }

    public void Show(int stage, int showType)
    {
        (this.stage, this.showType, Object.Active) = (stage, showType, true);
        seasonTime.Text = SeasonBattlePanel.Period(UsersDataManager.start, UsersDataManager.end);
        DivisionData? division = DivisionDataManager.instance.GetDivisionDataByStage(stage);
        Utile.AddChild(
            rewardGrid.Transform, seasonRewardPrefab, division?.rewardList, (reward, item) => item.SetData(reward));
        if (division is null)
        {
            return;
        }

        string rank = division.name + Localization.Localize("ko_gameLadder_BattleLog_Rank");
        CommonFunc.ChangeLargeRankIcon(rankImg, rankNumImg, division);
        rewardTip.Text = (showType, rewardType) switch
        {
            (OnOffer, 1) => string.Format(Localization.Localize("当前赛季可获得{0}奖励"), rank),
            (OnOffer, 2) => "",
            (OnOffer, 0) => Localization.Localize("您已经领取过奖励!"),
            (Earned, _) => string.Format(Localization.Localize("SEASON_EARNED"), UsersDataManager.seasonID - 1, rank),
            _ => rewardTip.Text,
        };
    }

    public void OnClose()
    {
        if (LobbyGuard.IsSingleTouch)
        {
            wcontext?.callback?.Invoke();
        }
    }
}
