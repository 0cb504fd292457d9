public sealed partial class QuickStart
{
    /// <summary>From this number on a group is a passive and no action.</summary>
    private const uint FirstPassive = 20000;

    /// <summary>Gives a player the ratings of his level and the skills that were chosen for him.</summary>
    public static void LoadProperties(
        ZanraLobby2Game.CharacterInfo player, int characterID, int level, List<uint>? skills, bool isAI)
    {
        player.level = (uint)level;
        player.stat = RatingsOf(characterID, level);
        if (!isAI && skills is not null)
        {
            Equip(player, skills);
        }
    }

    private static ZanraLobby2Game.StatData RatingsOf(int characterID, int level)
    {
        PlayerAttributeDataMgr ratings = PlayerAttributeDataMgr.instance;
        ratings.LoadPlayerAttribute(characterID);
        PlayerAttributeData? row = level > 1 && ratings.playerAttributeDic.TryGetValue(level, out PlayerAttributeData? higher)
            ? higher
            : ratings.initialPlayerAttributeData;
        return row is null ? new() : new()
        {
            dunknLayup = row.dunk,
            near = row.layInShot,
            middle = row.perimeterShot,
            threepoint = row.threepointShot,
            steal = row.steal,
            block = row.block,
            rebound = row.rebound,
            power = row.body,
            dribble = row.dribble,
            pass = row.pass,
            jump = row.jump,
            run = row.speed,
            vimorGauge = row.spirit,
            vimorRecovery = row.consume,
        };
    }

    private static void Equip(ZanraLobby2Game.CharacterInfo player, List<uint> chosen)
    {
        player.skills = [];
        player.passives = [];
        player.vimorStyles = [];
        foreach (uint id in chosen)
        {
            uint group = SkillGroupByID(id);
            uint type = SkillTypeByID(id);
            (group < FirstPassive ? player.skills : player.passives).Add(group);
            if (type == Style)
            {
                player.vimorStyles.Add(group);
            }
            else if (type == Graded)
            {
                player.skillinfos.Add(new() { id = group, level = SkillLevelByID(id) });
            }
        }
    }
}
