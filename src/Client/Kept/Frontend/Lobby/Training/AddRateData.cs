using Newtonsoft.Json;

/// <summary>A row of the back end's table of how likely a training succeeds.</summary>
public sealed class AddRateData
{
    public int num;

    [JsonProperty("add_rate")]
    public float rate;
}
