/// <summary>The rankings of all time.</summary>
public sealed class CharacterRankWindowUIContext() : WUIContext(
    "assets/zanralobby/res2/prefabs/rankwindowui/CharacterRankWindowUI.prefab", ["ZanraGame_Main/POP"]);
