/// <summary>A quest as the scripts list it.</summary>
public sealed class ZanraQuestData : ZanraQuestBase
{
    /// <summary>How much is done.</summary>
    public int schedul;

    /// <summary>How much must be done.</summary>
    public int cond_value;
    public int complete;
    public int getreward;
    public int point;
}
