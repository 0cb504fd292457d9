using Newtonsoft.Json;

/// <summary>What a level of a training brings: up to three ratings, and by how much they rise.</summary>
public sealed class TrainItemData
{
    public int level;
    public int attr1;
    public int attr2;
    public int attr3;

    [JsonProperty("attr_value1")]
    public int attrValue1;

    [JsonProperty("attr_value2")]
    public int attrValue2;

    [JsonProperty("attr_value3")]
    public int attrValue3;
}
