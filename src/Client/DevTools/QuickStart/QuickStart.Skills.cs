public sealed partial class QuickStart
{
    /// <summary>Gives the user the skills that were chosen for him. It needs no scripts.</summary>
    public static void Equip(ZanraLobby2Game.CharacterInfo player, List<SkillPair> skills)
    {
        List<uint> ids = skills.ConvertAll(skill => (uint)GetSkillID(skill.skill, skill.level));
        HeroDataManager.Equip(player, ids.Select(id => (SkillGroupByID(id), SkillLevelByID(id), SkillTypeByID(id))));

        // The match reads only the details. A special move that is learned this way costs nothing: good for trying it.
        player.skillinfos.AddRange(ids
            .Where(id => SkillTypeByID(id) == Plain && Enum.IsDefined((Zanra.CharacterBehaviour.ID)SkillGroupByID(id)))
            .Select(id => new ZanraLobby2Game.SkillDetailInfo { id = SkillGroupByID(id), level = 1 }));
    }
}
