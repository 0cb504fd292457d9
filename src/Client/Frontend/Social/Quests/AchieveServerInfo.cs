/// <summary>How far the account has come with a grade of a feat.</summary>
public sealed class AchieveServerInfo
{
    /// <summary>The feat's number, and the grade as its last digit.</summary>
    public int id;
    public int get_reward;
    public int schedule;
    public int complete = 1;
    public long complete_dt;

    /// <summary>How much must be done.</summary>
    public int cond_value;
    public List<RewardData> rewards = [];

    public int Feat => id / 10;

    /// <summary>It can be taken.</summary>
    public bool IsDue => complete == 1 && get_reward == 0;
}
