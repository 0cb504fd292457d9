/// <summary>What a band of ranks gets in the duels of a position.</summary>
public sealed class StrongestRankRewardData
{
    public int rank_start;
    public int rank_end;
    public int pos;
    public List<RewardData> rewardList = [];
}
