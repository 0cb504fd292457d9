/// <summary>How far the account has come with an achievement.</summary>
public sealed class AchieveServerInfo
{
    public int id;
    public int get_reward;
    public int schedule;
    public int complete = 1;
    public long complete_dt;
}
