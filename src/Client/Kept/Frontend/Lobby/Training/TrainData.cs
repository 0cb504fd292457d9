using Newtonsoft.Json;

/// <summary>Something that a character can train.</summary>
public sealed class TrainData
{
    public int id;
    public string name = "";
    public string desc = "";
    public string icon = "";

    /// <summary>What each of its levels brings.</summary>
    [JsonProperty("attr_list")]
    public List<TrainItemData> itemList = [];
}
