/// <summary>
/// The screen on which a character learns, and chooses what he takes into his matches. It keeps the player's place
/// through a preview.
/// </summary>
public sealed class Ko_GamePlayerSkillContext() : UIContext(
    25, "assets/zanralobby/res/prefab/functionpanel/gameloadpreui/GamePlayerSkill.prefab", ["ZanraGame_Main/BP"])
{
    /// <summary>Who stands first in the list: whom the player looked at when he came.</summary>
    public int First { get; } = Ko_GameMyCharacters.charID;

    /// <summary>The tab: 0 actions, 1 styles.</summary>
    public int Kind { get; set; }

    /// <summary>The skill that he reads about; 0 for the first.</summary>
    public int Skill { get; set; }
}
