using System.Collections;
using Newtonsoft.Json.Linq;
using Sideline;

/// <content>
/// What runs out or ripens while the player looks on: doubled gains, the timed reward, the boxes for wins.
/// </content>
public sealed partial class ZanraGame_Main
{
    private const int TabOfTimedLogin = 3;

    public DoubleProperty? DoubleInfo;
    public SceneObject? TimedLoginBtn;

    /// <summary>Says that the timed reward can be taken.</summary>
    public SceneObject? CanReceiveImg;

    /// <summary>Says that it is still to be waited for.</summary>
    public SceneObject? ReceiveImg;

    /// <summary>Seconds until it can be taken.</summary>
    public long RemainTime;
    public int CurrentDay;

    /// <summary>1 when it can be taken now, 2 or 3 while it is waited for.</summary>
    public int Result;
    public long ServerTime;

    /// <summary>The time of day at which it ends.</summary>
    public string TimeTo = "";

    public SceneObject? firstWinBtn;
    public Label? firstStatusLabel;
    public Label? firstWinLabel;

    /// <summary>Shown while a box needs more wins.</summary>
    public SceneObject? normalEffect;

    /// <summary>Shown while a box can be taken.</summary>
    public SceneObject? matchEffect;

    private Routine? _doubleCoins;
    private Routine? _doubleExperience;
    private Routine? _timedLogin;

    private static FirstWinBoxRewardHanlder Boxes => FirstWinBoxRewardHanlder.instance;

    /// <summary>Shows the badges of doubled gains, and watches for their ends.</summary>
    public void CheckDoubleCoinExp()
    {
        bool coinsRun = UsersDataManager.double_coint_dt > UsersDataManager.now_dt;
        bool experienceRuns = UsersDataManager.double_exp_dt > UsersDataManager.now_dt;
        if (coinsRun || experienceRuns || UsersDataManager.double_coint_count > 0
            || UsersDataManager.double_exp_count > 0)
        {
            DoubleInfo?.ShowDouble(false);
        }

        if (coinsRun)
        {
            Restart(ref _doubleCoins, WatchDoubling(() => UsersDataManager.double_coint_dt));
        }

        if (experienceRuns)
        {
            Restart(ref _doubleExperience, WatchDoubling(() => UsersDataManager.double_exp_dt));
        }
    }

    public void GetTimedLogin() => Ask(Http.GetLimitLoginRewardsInfo(Sid, callBack: OnSuccessGetTimedLogin));

    public void OnSuccessGetTimedLogin(string reply)
    {
        ServerTime = RemainTime = CurrentDay = Result = 0;
        try
        {
            JToken detail = Reply.Detail(reply);
            ServerTime = detail.Long("serverTime");
            TimeTo = detail.StrictField("config").Text("time_to");
            RemainTime = detail.Long("remain");
            CurrentDay = detail.Int("day");
            Result = detail.Int("result");
        }
        catch (Exception error) when (Reply.IsMalformed(error))
        {
            Log.Info("data error is " + error.Message);
        }

        ShowUpdateStatus();
    }

    /// <summary>Shows the button of the timed reward. It bears marks only while the reward's page is closed.</summary>
    public void ShowUpdateStatus()
    {
        bool hasMarks = CommonData.FindFunTag(FunTag.Activity_TimeLimited);
        TimedLoginBtn?.Active = true;
        ReceiveImg?.Active = false;
        CanReceiveImg?.Active = hasMarks && Result == 1;
        _timedLogin?.Stop();
        if (hasMarks && Result is 2 or 3 && RemainTime >= 1)
        {
            UpdateStatus();
            Restart(ref _timedLogin, WaitForTimedReward());
        }
    }

    /// <summary>Shows that the timed reward is still to be waited for.</summary>
    public void UpdateStatus()
    {
        ReceiveImg?.Active = true;
        CanReceiveImg?.Active = false;
    }

    public void OnShowTimedLogin()
    {
        PublicDataManager.ActivityTabIndex = TabOfTimedLogin;
        OnEnterActivity();
    }

    /// <summary>Shows how far the next box for wins is.</summary>
    public void UpdateFirstWinRewardsInfo()
    {
        FirstWinBoxRewardDto next = Boxes.NearestTowardsCanReceive();
        bool isOver = Boxes.IfReceiveAll();
        bool isReady = !isOver && next.IsCanReceive;
        bool isOnTheWay = !isOver && !isReady;
        firstWinBtn.OrNull()?.Active = Boxes.firstWinRewardList.Count > 0;
        normalEffect.OrNull()?.Active = isOnTheWay;
        matchEffect.OrNull()?.Active = isReady;
        firstWinBtn.OrNull()?.GetInChildren<Animator>()?.Enabled = isReady;
        firstWinBtn.OrNull()?.Find("Collider")?.Get<Touchable>()?.Enabled = !isOver;
        firstStatusLabel.OrNull()?.Text = Localization.Localize(
            isOver ? "storyinfo17" : isReady ? "ReceiveReward" : TitleOf(next));
        firstWinLabel.OrNull()?.Text = $"{next.Cur}/{next.Win}";
        firstWinLabel.OrNull()?.Object.Active = isOnTheWay;
    }

    /// <summary>Takes the next box for wins, or shows what it holds.</summary>
    public void OnShowFirstWinReward()
    {
        FirstWinBoxRewardDto next = Boxes.NearestTowardsCanReceive();
        if (next.IsCanReceive)
        {
            Ask(
                Boxes.CompleteFirstWinReward(Boxes.NearestCanReceive().Id, UpdateFirstWinRewardsInfo),
                asker: firstWinBtn?.Find("Collider")?.Get<Touchable>());
        }
        else
        {
            KoPOPWINMgr.ShowPOPWin(new FirstWinRewardInfoContext(Localization.Localize(TitleOf(next)), next.Rewards));
        }
    }

    private static string TitleOf(FirstWinBoxRewardDto box) => box.IsFirstWin ? "FirstWinReward" : "BattleWinReward";

    /// <summary>Drawing the badges anew also closes their tip.</summary>
    private IEnumerator WatchDoubling(Func<long> end)
    {
        while (end() > UsersDataManager.now_dt)
        {
            yield return Wait.Seconds(1);
        }

        DoubleInfo?.ShowDouble(false);
    }

    private IEnumerator WaitForTimedReward()
    {
        while (RemainTime >= 1)
        {
            RemainTime--;
            yield return Wait.Seconds(1);
        }

        ReceiveImg?.Active = false;
        CanReceiveImg?.Active = true;
    }
}
