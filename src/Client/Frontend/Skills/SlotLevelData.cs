/// <summary>When a slot for skills opens, and what it costs to rent before that.</summary>
public sealed class SlotLevelData
{
    /// <summary>What it holds: <see cref="SkillData.Ordinary"/> or <see cref="SkillData.Style"/>.</summary>
    public int type = SkillData.Ordinary;
    public int pos;
    public int openLevel;
    public List<SkillSlotRentData> rendList = [];
}
