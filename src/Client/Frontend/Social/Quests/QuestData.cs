/// <summary>A quest, and how far the account has come with it.</summary>
public sealed class QuestData : IComparable<QuestData>
{
    public int questID;
    public string name = "";
    public string desc = "";

    /// <summary>How much is done.</summary>
    public int schedul;

    /// <summary>How much must be done.</summary>
    public int cond_value;
    public int complete;
    public int getreward;
    public int point;
    public int questType;
    public int dailyType;
    public int needLevel;
    public int needHero;
    public long time;
    public List<RewardData> rewardList = [];

    /// <summary>Those whose reward was not taken yet come first.</summary>
    public int CompareTo(QuestData? other) => other is null ? 1 : getreward.CompareTo(other.getreward);
}
