/// <summary>The clubs, and first of all the user's own.</summary>
public sealed class GameClubContext() : UIContext(
    62, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameClubNew.prefab", ["ZanraGame_Main/BP"]);
