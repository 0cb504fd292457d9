/// <summary>The window with what the account was given.</summary>
public sealed class PopRewardsWindowWContext(GetRewardType getRewardType) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/PopRewardsWindow.prefab", ["ZanraGame_Main/POP2", "Ko_GameResult/POP"]), IExample
{
    /// <summary>
    /// With null or an empty list, ShowRewards returns before it builds cells or stores Close, so
    /// closing the window does not run this context's Close.
    /// </summary>
    public List<RewardData>? list;

    /// <summary>Runs when the window closes.</summary>
    public Action? Close;
    public bool ShowRewardEffect = true;

    /// <summary>None leaves the title that the window has.</summary>
    public string? title;

    // These three are for the window's script.
    public int experienceTime = -1;
    public bool m_IsShowTip;
    public StoryPartState partState;

    /// <summary>Decides on the picture above the title.</summary>
    public GetRewardType getRewardType = getRewardType;

    /// <summary>Has the window's script fill it instead.</summary>
    public LuaTable? luaTable;

    /// <summary>
    /// Builds a new context at each call, with 1250 of each item in bpdataList; more than five
    /// items bring up the long list. The empty title makes the window show the text of "TipInfo36".
    /// </summary>
    public static Context? Example => new PopRewardsWindowWContext(
        "", [.. PublicGameData.bpdataList.Select(item => new RewardData(REWARDTYPE.ITEM, item.id, 1250))],
        GetRewardType.Activity);

    /// <summary>
    /// With a table set, the window's Open hands it to the script and returns, so the window's own
    /// code reads neither title, list nor Close.
    /// </summary>
    public PopRewardsWindowWContext(LuaTable luaTable)
        : this(GetRewardType.Activity)
    {
        this.luaTable = luaTable;
    }

    public PopRewardsWindowWContext(
        string? title, List<RewardData> list, GetRewardType getRewardType, StoryPartState partState)
        : this(title, list, null, getRewardType)
    {
        this.partState = partState;
    }

    public PopRewardsWindowWContext(
        string? title, List<RewardData> list, StoryPartState partState, Action? close, bool isShowTip, bool showEffect,
        GetRewardType getRewardType)
        : this(title, list, close, getRewardType)
    {
        (this.partState, m_IsShowTip, ShowRewardEffect) = (partState, isShowTip, showEffect);
    }

    /// <summary>
    /// The other constructors that take a list end here, and those without a close action pass
    /// null.
    /// </summary>
    public PopRewardsWindowWContext(string? title, List<RewardData> list, Action? close, GetRewardType getRewardType)
        : this(getRewardType)
    {
        (this.title, this.list, Close) = (title, list, close);
    }

    public PopRewardsWindowWContext(string? title, List<RewardData> list, GetRewardType getRewardType)
        : this(title, list, null, getRewardType)
    {
    }

    public PopRewardsWindowWContext(
        string? title, List<RewardData> list, int time, Action? close, GetRewardType getRewardType)
        : this(title, list, close, getRewardType)
    {
        // Stays -1 with every other constructor, so the script can tell that no time was given.
        experienceTime = time;
    }

    /// <summary>
    /// Runs Close directly, not through the window's closing animation; without a Close it does
    /// nothing.
    /// </summary>
    internal override void Skip() => Close?.Invoke();
}
