/// <summary>The screen on which a character learns, and chooses what he takes into his matches.</summary>
public sealed class Ko_GamePlayerSkillContext() : UIContext(
    25, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GamePlayerSkill.prefab", ["ZanraGame_Main/BP"]);
