using Newtonsoft.Json.Linq;

/// <summary>What a player has written about a character.</summary>
public sealed class EvaluationInfo
{
    public int id;
    public int uid;
    public string playerName = "";
    public string content = "";

    /// <summary>How many players have liked the comment.</summary>
    public int pariseNum;

    /// <summary>Whether the account has liked the comment.</summary>
    public bool isParise;
    public bool isDivider;
    public bool isHot;
    public int roleID;

    /// <summary>One of the back end's list.</summary>
    public static EvaluationInfo Read(JToken entry) => new()
    {
        id = entry.Int("id"),
        uid = entry.Int("uid"),
        playerName = entry.Text("playerName"),
        content = entry.Text("content"),
        pariseNum = entry.Int("praiseNum"),
        isParise = entry.Int("isPraise") == 1,
    };
}
