/// <summary>The quests of the day with the boxes that they open, the feats, and the levels.</summary>
public sealed class ZanraGameQuestContext() : UIContext(
    11, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/ZanraGame_Quest.prefab", ["ZanraGame_Main/BP"])
{
    /// <summary>The tab that is open: the day's quests, the feats, or the levels. It begins where the mark has led.</summary>
    public int tab = UsersDataManager.IsShowQuestNew != 1 && UsersDataManager.IsShowAchievementNew == 1 ? 1 : 0;

    /// <summary>Forgets the quests of an account that has left.</summary>
    public static void Clear()
    {
        PublicGameData.WeekDataList.Clear();
        PublicGameData.DayDataList.Clear();
        PublicGameData.questDataList.Clear();
    }
}
