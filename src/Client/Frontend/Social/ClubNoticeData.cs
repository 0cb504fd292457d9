/// <summary>News of the user's club.</summary>
public sealed class ClubNoticeData(int guildId, string guildName, int noticeType)
{
    public int guildId = guildId;
    public string guildName = guildName;
    public ClubNoticeType type = (ClubNoticeType)noticeType;

    /// <summary><see cref="type"/> as a number, for the scripts.</summary>
    public int noticeType = noticeType;
}
