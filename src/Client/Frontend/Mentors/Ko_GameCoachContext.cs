/// <summary>The screen of the mentors.</summary>
public sealed class Ko_GameCoachContext() : UIContext(
    4, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/GameCoach.prefab", ["ZanraGame_Main/BP"]);
