/// <summary>An account.</summary>
public partial class UserData
{
    public int uid;
    /// <summary>
    /// ReadAccount keeps the old name when a reply lacks one.
    /// </summary>
    public string userName = "";
}
