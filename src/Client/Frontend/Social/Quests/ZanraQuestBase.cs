/// <summary>What quests and their boxes have in common. The scripts fill it.</summary>
public class ZanraQuestBase
{
    public int ID;
    public string name = "";
    public string iconPath = "";
    public string des = "";
    public string condition = "";
    public int refresh;

    /// <summary>The points of activity that it is worth.</summary>
    public int activy;
    public List<RewardData> rlist = [];

    /// <summary>The screen on which it can be done.</summary>
    public int Jump;
    public int orderID;

    public override string ToString() => $"ID:{ID} name:{name}";
}
