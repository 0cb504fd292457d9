/// <summary>What a slot for skills costs for so many days.</summary>
public sealed class SkillSlotRentData
{
    public int day;
    public int cash;
    public int coin;
    public int gamecoin;
}
