public sealed partial class QuickStart
{
    private const int Hardness = 1;

    /// <summary>
    /// Gives a player the ratings of his level, the habits with which the computer plays him, and skills: the user
    /// those that were chosen for him, everybody else those of his position. It needs no scripts.
    /// </summary>
    public static void LoadProperties(
        ZanraLobby2Game.CharacterInfo player, int characterID, int level, List<uint>? skills, bool isAI)
    {
        string position = Characters.GetCharacterPositionByID(characterID);
        HeroDataManager.LoadProperties(position, player, characterID, level, null, null, isAI, Hardness);
        if (isAI || skills is null)
        {
            return;
        }

        HeroDataManager.Equip(player, skills.Select(id => (SkillGroupByID(id), SkillLevelByID(id), SkillTypeByID(id))));

        // The match reads only the details. A special move that is learned this way costs nothing: good for trying it.
        player.skillinfos.AddRange(skills
            .Where(id => SkillTypeByID(id) == Plain && Enum.IsDefined((Zanra.CharacterBehaviour.ID)SkillGroupByID(id)))
            .Select(id => new ZanraLobby2Game.SkillDetailInfo { id = SkillGroupByID(id), level = 1 }));
    }
}
