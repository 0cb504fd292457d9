/// <summary>The window with what the account was given.</summary>
public sealed class PopRewardsWindowWContext(GetRewardType getRewardType) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/PopRewardsWindow.prefab", ["ZanraGame_Main/POP2", "Ko_GameResult/POP"])
{
    public List<RewardData>? list;

    /// <summary>Runs when the window closes.</summary>
    public Action? Close;

    /// <summary>None leaves the title that the window has.</summary>
    public string? title;
    public StoryPartState partState;
    public GetRewardType getRewardType = getRewardType;

    public PopRewardsWindowWContext(
        string? title, List<RewardData> list, GetRewardType getRewardType, StoryPartState partState)
        : this(title, list, null, getRewardType)
    {
        this.partState = partState;
    }

    public PopRewardsWindowWContext(string? title, List<RewardData> list, Action? close, GetRewardType getRewardType)
        : this(getRewardType)
    {
        (this.title, this.list, Close) = (title, list, close);
    }
}
