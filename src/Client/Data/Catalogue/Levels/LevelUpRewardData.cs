/// <summary>What an account gets for reaching a level.</summary>
public sealed class LevelUpRewardData
{
    public int level;
    public RewardData rewardData = new();
}
