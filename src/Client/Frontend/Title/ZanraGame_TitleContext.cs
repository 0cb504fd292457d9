/// <summary>The title screen.</summary>
public sealed class ZanraGame_TitleContext(BaseServerInfo? info = null) : UIContext(
    1, "assets/zanralobby/res/prefab/functionpanel/zanragame_title/ZanraGame_Title.prefab", ["Client/WIN"])
{
    /// <summary>What the channel server said of this machine; none for a screen that is only loaded ahead.</summary>
    public BaseServerInfo? bsi = info;
}
