/// <summary>What the player's account looks like on one server.</summary>
public sealed class GameServerAccountInfo
{
    /// <summary>0 when he has none there.</summary>
    public int uid;
    public int userLevel;
    public string userIcon = "";
    public string userName = "";

    /// <summary>The server has been asked.</summary>
    public bool hasRequest;

    public void Clear()
    {
        uid = userLevel = 0;
        userIcon = userName = "";
        hasRequest = false;
    }
}
