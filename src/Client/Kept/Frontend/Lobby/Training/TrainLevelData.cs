using Newtonsoft.Json;

/// <summary>What a level of training costs, and how many points it can bring.</summary>
public sealed class TrainLevelData
{
    public int level;
    public int coin;
    public int cash;

    [JsonProperty("coin_rate")]
    public int coinRate;

    [JsonProperty("cash_rate")]
    public int cashRate;

    [JsonProperty("min_point")]
    public float minPoint;

    [JsonProperty("max_point")]
    public float maxPoint;
}
