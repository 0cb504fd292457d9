using Newtonsoft.Json.Linq;

/// <summary>The rewards for a newcomer's first days, and when their window opens by itself.</summary>
public sealed class GameProfitLoginCtrl
{
    [OfAccount]
    public static int curDay;

    /// <summary>Empty before the first reply, and once those days are over.</summary>
    [OfAccount]
    public static List<ProfigLoginDto> profitLoginList = [];

    /// <summary>Its window has not been offered in this run.</summary>
    public static bool IfShowProfitLoginTwice = true;

    /// <summary>The window of the puzzle has not been offered in this run.</summary>
    public static bool IfShowPuzzleDrawTwice = true;

    public static List<ProfigLoginDto> ProfigLofinList
    {
        get => profitLoginList is { Count: > 0 } days
            ? days
            : throw new InvalidOperationException("ProfitLoginDto has error!");
        set => profitLoginList = value;
    }

    /// <summary>Nothing is left to take.</summary>
    public static bool IfProfitLoginAll => profitLoginList.TrueForAll(day => day.IfPreTime || day.Status != 0);

    /// <summary>Asks what there is to take. A reply that makes no sense leaves all as it was.</summary>
    public static void GetProfitLoginInfo(Action? afterCall = null) => View.Present?.Ask(
        HttpModule.instance.CommonAccess("GetLoginRewardInfo", "{}"),
        detail =>
        {
            Read(detail);
            afterCall?.Invoke();
        });

    public static void ProfitLogin() => GetProfitLoginInfo(() => KoPOPWINMgr.ShowPOPWin(new GameProfitLoginContext()));

    /// <summary>Opens the window by itself, once in a run and only if there is something to take.</summary>
    public static void GetProfigLogin() => Offer(
        IfShowProfitLoginTwice, UsersDataManager.IsShowActivityProfitLoginNew, FunTag.Function_ProfitLogin,
        new GameProfitLoginContext());

    /// <summary>Opens one window at most: the puzzle, or else the rewards of the first days.</summary>
    public static void ShowPuzzleDraw()
    {
        if (!Offer(
            IfShowPuzzleDrawTwice, UsersDataManager.IsShowActivityPuzzleDrawNew, FunTag.Function_Fortune,
            new PuzzleDrawContext()))
        {
            GetProfigLogin();
        }
    }

    public static void UpdateMainProfitLoginNewMark()
        => ZanraGame_Main.instance?.profitLoginNewMark?.Active = UsersDataManager.IsShowActivityProfitLoginNew == 1;

    /// <summary>Leads to a character or a look that a day gives.</summary>
    public static void ClickRewardToJump(RewardData reward, object? root, Action? afterCall)
    {
        if (reward.RewardType is REWARDTYPE.CHARACTER or REWARDTYPE.SKIN)
        {
            afterCall?.Invoke();
            UIContextMgr.Push(new KoGameMyCharacterContext(reward.RewardKey));
        }
    }

    internal static void Read(JToken detail)
    {
        curDay = detail.Int("curDay");
        profitLoginList = [.. detail.Items("rewards").Select(entry =>
        {
            RewardData.ParseRewardJsonList(entry.Field("rewards"), out List<RewardData> rewards);
            RewardData.ParseRewardJsonList(entry.Field("currency"), out List<RewardData> costs);
            return new ProfigLoginDto
            {
                Id = entry.Int("id"),
                Day = entry.Int("day"),
                Name = entry.Text("name"),
                Status = entry.Int("status"),
                Rewards = rewards,
                Costs = costs,
                CurDay = curDay,
                Date = entry.Long("dt"),
            };
        })];
        ZanraGame_Main.instance?.ShowProfitLogin();
    }

    private static bool Offer(bool isUnseen, int news, FunTag feature, WUIContext window)
    {
        bool isDue = isUnseen && news == 1 && !CommonData.FindFunTag(feature);
        if (isDue)
        {
            // What opens is the only greeting of this run.
            IfShowPuzzleDrawTwice = IfShowProfitLoginTwice = false;
            KoPOPWINMgr.ShowPOPWin(window);
        }

        return isDue;
    }
}
