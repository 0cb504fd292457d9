/// <summary>When a slot for skills opens, and what it costs to rent before that.</summary>
public sealed class SlotLevelData
{
    public int pos;
    public int openLevel;
    public List<SkillSlotRentData> rendList = [];
}
