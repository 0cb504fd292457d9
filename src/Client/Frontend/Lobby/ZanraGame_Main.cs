using Sideline;

/// <summary>The lobby's main screen.</summary>
public sealed partial class ZanraGame_Main
{
    /// <summary>The match's interface, loaded once for all matches.</summary>
    public static IAsset? g_UIGameAsset;
}
