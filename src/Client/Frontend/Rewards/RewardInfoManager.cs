using Newtonsoft.Json.Linq;

/// <summary>What the boxes of rewards hold.</summary>
public sealed class RewardInfoManager
{
    /// <summary>The rewards in each box, by its number.</summary>
    public readonly Dictionary<int, List<RewardData>> rewardBoxes = [];

    public static RewardInfoManager instance { get; } = new();

    /// <summary>Reads the boxes unless they are known.</summary>
    public void LoadRewardBoxData()
    {
        if (rewardBoxes.Count == 0)
        {
            LobbyTable.LoadText("ch_RewardBox.txt", Read);
        }
    }

    public void ClearAll() => rewardBoxes.Clear();

    private void Read(string text)
    {
        foreach (JToken box in JsonUtil.Parse(text))
        {
            RewardData.ParseRewardJsonList(box.Field("rewards"), out List<RewardData> rewards);
            rewardBoxes[box.Int("id")] = rewards;
        }
    }
}
