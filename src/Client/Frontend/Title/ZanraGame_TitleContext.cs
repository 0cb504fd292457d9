/// <summary>The title screen.</summary>
public sealed partial class ZanraGame_TitleContext() : UIContext(1, "assets/zanralobby/res/prefab/functionpanel/zanragame_title/ZanraGame_Title.prefab", ["Client/WIN"]);
