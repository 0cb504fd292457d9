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
}
