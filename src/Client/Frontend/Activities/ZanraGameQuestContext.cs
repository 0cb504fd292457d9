/// <summary>The quests of the day, with the boxes that they open.</summary>
public sealed class ZanraGameQuestContext() : UIContext(
    11, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/ZanraGame_Quest.prefab", ["ZanraGame_Main/BP"])
{
    /// <summary>Forgets the quests of an account that has left.</summary>
    public static void Clear()
    {
        PublicGameData.WeekDataList.Clear();
        PublicGameData.DayDataList.Clear();
        PublicGameData.questDataList.Clear();
    }
}
