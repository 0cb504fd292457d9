using Newtonsoft.Json.Linq;

/// <summary>What a band of ranks gets in the duels of a position.</summary>
public sealed class StrongestRankRewardData
{
    public int rank_start;
    public int rank_end;
    public int pos;
    public List<RewardData> rewardList = [];

    public static StrongestRankRewardData Read(JToken entry)
    {
        RewardData.ParseRewardJsonList(entry.Field("rewards"), out List<RewardData> rewards);
        return new()
        {
            rank_start = entry.Int("rank_start"),
            rank_end = entry.Int("rank_end"),
            pos = entry.Int("pos"),
            rewardList = rewards,
        };
    }

    /// <summary>The place, and the coins that it brings.</summary>
    public override string ToString() => $"{rank_start}.  [:coin] {rewardList.Sum(static reward => reward.RewardValue)}";
}
