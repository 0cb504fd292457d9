/// <summary>A box for a week's activity.</summary>
public sealed class ZanraQuestWeekBOX : ZanraQuestBase
{
    /// <summary>1 once it is taken.</summary>
    public int getreward;
}
