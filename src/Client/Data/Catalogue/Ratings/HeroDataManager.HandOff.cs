using static ZanraLobby2Game;

/// <content>Ratings, skills and habits for a player of the coming match.</content>
public sealed partial class HeroDataManager
{
    /// <summary>From this number on a group is a passive and no action.</summary>
    private const uint FirstPassive = 20000;

    /// <summary>The computer's habits, which a lobby gets from the back end.</summary>
    private const string Habits = "ai_weights";

    /// <summary>Reads all that a match's players are made of, where no lobby has.</summary>
    public static void LoadWithoutLobby()
    {
        Quorra.GameManager.KeepLobbyFiles();
        CharacterDataManager.instance.LoadData();
        PlayerAttributeDataMgr.instance.LoadPlayerAttribute();
        if (AIAttributeCSVReader.instance is { aiAttributeList: [] } habits
            && PublicDataManager.LocalTableData.GetValueOrDefault(Habits) is { } table)
        {
            habits.ReadAIAttributeData(table.Text);
        }
    }

    /// <summary>
    /// Gives a player the ratings of his level, his skills, and the habits with which the computer plays him.
    /// </summary>
    /// <param name="position">Decides the skills of the computer's players.</param>
    /// <param name="player">Who gets them.</param>
    /// <param name="characterID">The character.</param>
    /// <param name="level">His level.</param>
    /// <param name="skills">What a human's character has equipped; with none his skills stay as they are.</param>
    /// <param name="fancySkills">The styles that he has equipped, unless the first list names them too.</param>
    /// <param name="isAI">Whether the computer plays him.</param>
    /// <param name="hard">Chooses among the computer's habits.</param>
    public static void LoadProperties(
        string position,
        CharacterInfo player,
        int characterID,
        int level,
        List<uint>? skills,
        List<uint>? fancySkills,
        bool isAI,
        int hard)
    {
        player.level = (uint)level;
        player.stat = RatingsOf(characterID, level);
        if (isAI)
        {
            EquipForPosition(player, position);
        }
        else if (skills is not null)
        {
            Equip(
                player,
                skills.Union(fancySkills ?? []).Select(
                    id => (LuaUtil.SkillGroupById(id), LuaUtil.SkillLevelById(id), LuaUtil.SkillTypeById(id))));
        }

        player.aiProb = AIAttributeCSVReader.instance.GetAttributeListByID(characterID, hard)?.ToChances()
            ?? player.aiProb;
    }

    public static void AddSkinProperty(CharacterInfo player, SkinAddAttributeData bonus)
        => Raise(player.stat, bonus.type, bonus.value);

    public static void AddCrestProperty(CharacterInfo player, RuneDetailInfo crest)
        => Raise(player.stat, (int)crest.id, crest.value);

    /// <summary>The ratings of a character at a level, with what a look and runes add.</summary>
    internal static StatData RatingsOf(
        int characterID, int level, SkinAddAttributeData? bonus = null, List<RuneDetailInfo>? runes = null)
    {
        StatData ratings = RatingsOf(RowOf(characterID, level));
        if (bonus is not null)
        {
            Raise(ratings, bonus.type, bonus.value);
        }

        runes?.ForEach(rune => Raise(ratings, (int)rune.id, rune.value));
        return ratings;
    }

    /// <summary>A character's row of a level; that of his first where the table has no such level.</summary>
    internal static PlayerAttributeData RowOf(int characterID, int level)
    {
        PlayerAttributeDataMgr ratings = PlayerAttributeDataMgr.instance;
        ratings.LoadPlayerAttribute(characterID);
        return (level > 1 ? ratings.playerAttributeDic.GetValueOrDefault(level) : null)
            ?? ratings.initialPlayerAttributeData
            ?? new();
    }

    /// <summary>Ratings as the match reads them.</summary>
    internal static StatData RatingsOf(PlayerAttributeData row) => new()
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

    /// <summary>
    /// Sorts the skills that a human has chosen into the lists that the match reads. One that does not exist has no group.
    /// </summary>
    internal static void Equip(CharacterInfo player, IEnumerable<(uint Group, uint Level, uint Type)> chosen)
    {
        player.skills = [];
        player.passives = [];
        player.vimorStyles = [];
        foreach ((uint group, uint level, uint type) in chosen.Where(skill => skill.Group != 0))
        {
            (group < FirstPassive ? player.skills : player.passives).Add(group);
            if (type == SkillData.Style)
            {
                player.vimorStyles.Add(group);
            }
            else if (type == SkillData.Ordinary)
            {
                player.skillinfos.Add(new() { id = group, level = level });
            }
        }
    }

    private static void EquipForPosition(CharacterInfo player, string position)
    {
        SkillDataManager all = SkillDataManager.instance;
        if (all.tempEquippedSkillDatas.TryGetValue(position, out List<int>? groups))
        {
            player.skills = [.. groups.Select(group => (uint)group).Where(group => group < FirstPassive)];
            player.passives = [.. groups.Select(group => (uint)group).Where(group => group >= FirstPassive)];
            player.skillinfos.AddRange(player.skills.Select(group => new SkillDetailInfo { id = group, level = 1 }));
        }

        if (all.tempEquippedVimorStyleDatas.TryGetValue(position, out List<int>? styles))
        {
            player.vimorStyles = [.. styles.Select(style => (uint)style)];
        }
    }

    /// <summary>Bonuses number the ratings from 1. The two of the special move take none.</summary>
    private static void Raise(StatData? stat, int rating, float bonus)
    {
        if (stat is null)
        {
            return;
        }

        _ = rating switch
        {
            1 => stat.dunknLayup += bonus,
            2 => stat.near += bonus,
            3 => stat.middle += bonus,
            4 => stat.threepoint += bonus,
            5 => stat.steal += bonus,
            6 => stat.block += bonus,
            7 => stat.rebound += bonus,
            8 => stat.power += bonus,
            9 => stat.dribble += bonus,
            10 => stat.pass += bonus,
            11 => stat.jump += bonus,
            12 => stat.run += bonus,
            _ => 0,
        };
    }
}
