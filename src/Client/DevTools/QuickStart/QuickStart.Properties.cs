public sealed partial class QuickStart
{
    /// <summary>Gives a player the ratings of his level and the skills that were chosen for him. It needs no scripts.</summary>
    public static void LoadProperties(
        ZanraLobby2Game.CharacterInfo player, int characterID, int level, List<uint>? skills, bool isAI)
    {
        player.level = (uint)level;
        player.stat = HeroDataManager.RatingsOf(characterID, level);
        if (!isAI && skills is not null)
        {
            HeroDataManager.Equip(player, skills.Select(id => (SkillGroupByID(id), SkillLevelByID(id), SkillTypeByID(id))));
        }
    }
}
