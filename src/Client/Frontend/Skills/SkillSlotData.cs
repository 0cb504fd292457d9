/// <summary>One of a character's slots for skills.</summary>
public sealed class SkillSlotData
{
    /// <summary>The skill in it, or 0.</summary>
    public int id;
    public int pos;

    /// <summary>When its rent ends, in milliseconds of the server's clock, or 0 for never.</summary>
    public long endTime;
}
