using Newtonsoft.Json.Linq;

/// <summary>What a member can take once his club has enough points in a week.</summary>
public sealed class ClubChest
{
    /// <summary>The <see cref="status"/> of one that waits for the user.</summary>
    public const int Open = 1;

    /// <summary>The <see cref="status"/> of one that he has taken.</summary>
    public const int Taken = 2;

    public int step;
    public int points;
    public int status;
    public List<RewardData> rewards = [];

    public static ClubChest Read(JToken json)
    {
        RewardData.ParseRewardJsonList(json.Field("rewards"), out List<RewardData> rewards);
        return new()
        {
            step = json.Int("step"),
            points = json.Int("points"),
            status = json.Int("status"),
            rewards = rewards,
        };
    }
}
