/// <summary>Something to achieve, and how far the account has come with it.</summary>
public sealed class AchievementData : IComparable<AchievementData>
{
    public int id;
    public string title = "";
    public int sub_category;
    public string sub_title = "";
    public string name = "";
    public string desc = "";
    public int category;
    public int grade;
    public int type;

    /// <summary>How much is done, from 0 to 1.</summary>
    public float schedul;
    public string achive = "";
    public int cond_type;
    public int cond_value;
    public long time;
    public RewardData reward = new();
    public bool isFinished;
    public bool isGetReward;
    public int schedul_count;

    /// <summary>First what is farthest from done, and of that the lowest grade.</summary>
    public int CompareTo(AchievementData? other)
        => other is null ? 1 : (schedul, grade).CompareTo((other.schedul, other.grade));
}
