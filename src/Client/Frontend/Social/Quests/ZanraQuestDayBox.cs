/// <summary>A box for a day's activity.</summary>
public sealed class ZanraQuestDayBox : ZanraQuestBase
{
    /// <summary>1 once it is taken.</summary>
    public int getreward;
}
