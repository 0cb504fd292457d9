/// <summary>The top of a profile.</summary>
public sealed class BaseInfoData
{
    public int exp;
    public int player_num;

    /// <summary>Likes.</summary>
    public int userPraise;

    /// <summary>Dislikes.</summary>
    public int userTread;
    public int creditScore;
    public string clubName = "";
    public string clubIcon = "";
}
