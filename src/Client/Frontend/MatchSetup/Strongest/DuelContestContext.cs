/// <summary>The contest of each position: its ranking, the user's duels, and what his medals buy.</summary>
public sealed class DuelContestContext() : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwinii/DuelContest.prefab", ["ZanraGame_Main/POP"]);
