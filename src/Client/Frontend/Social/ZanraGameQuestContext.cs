/// <summary>The quests. Nothing reads them yet.</summary>
public static partial class ZanraGameQuestContext
{
    /// <summary>Forgets them.</summary>
    public static void Clear()
    {
    }
}
