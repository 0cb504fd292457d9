/// <summary>Somebody in the ready room.</summary>
public sealed class MatchUser(int uid, string name, int level, int icon)
{
    public int uid = uid;
    public string name = name;
    public int level = level;
    public int icon = icon;

    /// <summary>The character that he has chosen.</summary>
    public int playerid;

    // The three characters that he is offered.
    public int player1;
    public int player2;
    public int player3;

    public MatchUser()
        : this(0, "", 0, 0)
    {
    }
}
