/// <summary>The club. There are none yet, so its screen only says what its script hands it.</summary>
public sealed class GameClubContext() : UIContext(
    62, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GameClubNew.prefab", ["ZanraGame_Main/BP"]);
