/// <summary>Something that points from quests buy.</summary>
public sealed class QuestReward
{
    public int id;
    public string name = "";
    public string desc = "";
    public int price_type;
    public int price;
    public RewardData rewardData = new();
}
