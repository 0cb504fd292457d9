/// <summary>What a step of the tutorial gives.</summary>
public sealed class GuideRewardData
{
    public int step;
    public List<RewardData> Rewards = [];

    /// <summary>1 once it is taken.</summary>
    public int status;
}
