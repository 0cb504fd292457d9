/// <summary>The chapters of the story. Nothing reads them yet.</summary>
public static partial class ZanraGameStoryDataLoader
{
    /// <summary>Reads them.</summary>
    public static void LoadStoryMapData() => Log.WarnOnce("ZanraGameStoryDataLoader reads nothing yet.");
}
