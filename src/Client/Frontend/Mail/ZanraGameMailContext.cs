/// <summary>The account's mail.</summary>
public sealed class ZanraGameMailContext() : UIContext(
    28, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameMail.prefab", ["ZanraGame_Main/BP"]);
