using Newtonsoft.Json.Linq;

/// <summary>Somebody who would like to join the user's club.</summary>
public sealed class ApplyData
{
    public int uid;
    public int level;
    public string name = "";

    /// <summary>What the answer has to name.</summary>
    public string applyID = "";
    public int power;
    public string icon = "";
    public int frame;
    public int rank_stage;

    /// <summary>Seconds since he was last there.</summary>
    public long pre_online_seconds;

    public static ApplyData Read(JToken json) => new()
    {
        uid = json.Int("uid"),
        level = json.Int("level"),
        name = json.Text("name"),
        applyID = json.Text("applyID"),
        power = json.Int("power"),
        icon = json.Text("icon"),
        frame = json.Int("frame"),
        rank_stage = json.Int("rank_stage"),
        pre_online_seconds = json.Long("pre_online_seconds"),
    };
}
