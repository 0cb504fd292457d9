using Newtonsoft.Json.Linq;

/// <summary>A member of the user's club.</summary>
public sealed class MememberData
{
    public int uid;
    public string name = "";
    public int level;
    public int rank_stage;

    /// <summary>His score for fair play.</summary>
    public int credit;
    public int frame;

    /// <summary>Seconds since he was last there.</summary>
    public long pre_online_seconds;

    /// <summary>1 the leader, 2 an officer, 3 a member.</summary>
    public int power;
    public int icon;

    /// <summary>0 away, 1 in the lobby, 2 in a queue, 3 in a match.</summary>
    public int onlineStatus;

    public static MememberData Read(JToken json) => new()
    {
        uid = json.Int("uid"),
        name = json.Text("name"),
        level = json.Int("level"),
        rank_stage = json.Int("rank_stage"),
        credit = json.Int("credit"),
        frame = json.Int("frame"),
        pre_online_seconds = json.Long("pre_online_seconds"),
        power = json.Int("power"),
        icon = json.Int("icon"),
        onlineStatus = json.Int("onlineStatus"),
    };
}
