using Sideline;

namespace Zanra;

/// <content>Making the sources out of what the character brings along.</content>
public sealed partial class CharacterHelper
{
    /// <summary>Trophies are numbered apart from the groups that they stand for.</summary>
    private const int TrophyGroups = 400000;

    /// <summary>Cards that change other players: everybody carries what they could do to him.</summary>
    private static readonly int[] s_cardsForOthers =
        [CardCondition.OutletPass, CardCondition.PassArrived, CardCondition.Screened];

    /// <summary>
    /// Takes over what the roster says, and where this client decides everything what the lobby says.
    /// </summary>
    public bool Initialize(CharacterInfo info)
    {
        if (GameModeHelper.singlePlay && Character.GetLobby2GameCharInfo(info.nickName) is { } player)
        {
            Complete(info, player);
        }

        if (!info.mentor_list.Exists(id => (int)id > 0))
        {
            info.mentor_list.Clear();
            info.mentor_list.Add(info.mentoid);
        }

        SetHelperData(
            [.. info.mentor_list.Select(id => (int)id)],
            info.skillinfos,
            info.runeinfos,
            info.team_trophy,
            info.synergy_list,
            info.position_potential_list,
            character!.skill.equippedVimorSytles,
            info.card_effect_list);
        return true;
    }

    /// <summary>Gathers the modifiers anew, without a trophy and synergies.</summary>
    public void SetHelperData(
        List<int> mentors,
        List<SkillInfo> skills,
        List<runeInfo> runes,
        List<uint> positionPotentials,
        List<VimorStyle> styles,
        List<CardEffect> cardEffects)
        => SetHelperData(mentors, skills, runes, 0, [], positionPotentials, styles, cardEffects);

    /// <summary>Gathers the modifiers anew.</summary>
    public void SetHelperData(
        List<int> mentors,
        List<SkillInfo> skills,
        List<runeInfo> runes,
        uint trophy,
        List<uint> synergies,
        List<uint> positionPotentials,
        List<VimorStyle> styles,
        List<CardEffect> cardEffects)
    {
        ClearHelpers();
        CreateMentors(mentors);
        foreach (SkillInfo skill in skills)
        {
            CreateSkillUp((int)skill.id, (int)skill.level);
        }

        foreach (runeInfo each in runes)
        {
            CreateRune((int)each.effect_id, each.value, 0, 0);
        }

        CreateTeamTrophy((int)trophy);
        CreateManagedBuff();
        CreateCustom();
        CreateSynergy(synergies);
        CreatePotential(positionPotentials);
        CreateVimorStyle(styles);
        CreateCardEffect(cardEffects);
    }

    public void ClearHelpers()
    {
        mentorList.Clear();
        skillup?.Clear();
        rune?.Clear();
        teamTrophy?.Clear();
        managedBuff?.Clear();
        ClearBuffs();
    }

    public bool CreateMentors(List<int> mentorIDs)
    {
        mentorList.Clear();
        foreach (int id in mentorIDs)
        {
            if (MentorTable.Find_rune_id(id) is not null)
            {
                mentorList.Add(MakeMentor(id, "!Helper Mentor"));
            }
        }

        return mentorIDs.Count > 0;
    }

    /// <summary>Adds what a skill brings by having been learned so well.</summary>
    public bool CreateSkillUp(int skillID, int level)
    {
        int group = GroupOfSkill(skillID, level);
        return IsKnown(group) && Add(ref skillup, "!Helper SkillUp", group);
    }

    public bool ClearSkillUp(int skillID, int level)
    {
        int group = GroupOfSkill(skillID, level);
        if (skillup == null || !IsKnown(group))
        {
            return false;
        }

        skillup.RemoveBehavs(group, false);
        return true;
    }

    /// <summary>Adds one modifier. Ratings come with the character's own ratings and are not added again.</summary>
    public bool CreateRune(int behavID, float value, int percent, int duration)
    {
        MentorBehaviour.ID id = (MentorBehaviour.ID)behavID;
        if (id <= MentorBehaviour.ID.None || MentorBehaviour.IsStatID(id))
        {
            return false;
        }

        Source(ref rune, "!Helper Rune").AddBehav(id, value, percent, duration, true);
        return true;
    }

    public bool CreateTeamTrophy(int trophyID)
    {
        int group = trophyID < TrophyGroups ? trophyID + TrophyGroups : trophyID;
        return IsKnown(group) && Add(ref teamTrophy, "!Helper Team trophy", group);
    }

    public bool CreateManagedBuff()
    {
        Source(ref managedBuff, "!Helper Managed Buff");
        return true;
    }

    /// <summary>Adds the mentors that everybody has.</summary>
    public bool CreateCustom()
    {
        List<MentorTable.Row> rows = MentorTable.FindAll_isDefault(true);
        bool isFirst = customList.Count == 0 && rows.Count > 0;
        foreach (MentorTable.Row row in rows)
        {
            customList.Add(MakeMentor(row.rune_id, "!Helper default mentor"));
        }

        return isFirst;
    }

    public bool CreatePotential(List<uint> ids)
    {
        MentorBase source = potential ??= MakeSource(0, "!Helper Potential");
        bool any = false;
        foreach (uint id in ids)
        {
            any |= IsKnown((int)id);
            source.AddBehavs((int)id, true);
        }

        return any;
    }

    public bool CreateVimorStyle(List<VimorStyle> styles)
    {
        Source(ref vimorStyle, "!Helper VimorStyle");
        bool any = false;
        foreach (VimorStyle style in styles)
        {
            if (SkillVimorStyleEffectsTable.FindRow(style) is { passive_additive_effect_id: > 0 } row)
            {
                vimorStyle!.AddBehavs(row.passive_additive_effect_id, true);
                any = true;
            }
        }

        return any;
    }

    /// <summary>Adds what the cards can do, switched off until they do it.</summary>
    public bool CreateCardEffect(List<CardEffect> cardEffects)
    {
        MentorBase source = cardEffect ??= MakeSource(0, "!Helper CardEffect");
        bool any = false;
        foreach (CardEffect card in cardEffects)
        {
            if (CardEffectsTable.FindRow(card) is { } row)
            {
                source.AddBehavs(Math.Max(0, row.additiveEffectId), false);
                any = true;
            }
        }

        foreach (int condition in s_cardsForOthers)
        {
            foreach (CardEffectsTable.Row row in CardEffectsTable.FindAll_conditionType1(condition))
            {
                source.AddBehavs(row.additiveEffectId, false);
            }
        }

        return any;
    }

    private static bool IsKnown(int group) => group != 0 && AdditiveEffectCommonTable.Find_effect_id(group) is not null;

    /// <summary>The group of what a skill adds at a level, or 0.</summary>
    internal static int GroupOfSkill(int skillID, int level)
        => SkillCommonTable.Find_skill_id(skillID) is not { } row ? 0 : level switch
        {
            2 => row.effect_group_id_02,
            3 => row.effect_group_id_03,
            4 => row.effect_group_id_04,
            5 => row.effect_group_id_05,
            _ => row.effect_group_id_01,
        };

    internal static void Complete(CharacterInfo info, ZanraLobby2Game.CharacterInfo player)
    {
        info.synergy_list.AddRange(player.synergy_list.Select(id => (uint)id));
        info.position_potential_list.AddRange(player.position_potential_list.Select(id => (uint)id));
        info.skillinfos.Clear();
        info.skillinfos.AddRange(
            player.skillinfos.Select(skill => new SkillInfo { id = skill.id, level = skill.level }));
        info.runeinfos.Clear();
        info.runeinfos.AddRange(player.runes.Select(rune => new runeInfo { effect_id = rune.id, value = rune.value }));
        info.team_trophy = player.team_trophy;
    }

    private MentorBase MakeMentor(int id, string label)
    {
        MentorBase mentor = MakeSource(id, label);
        mentor.AddBehavs();
        return mentor;
    }

    private MentorBase MakeSource(int id, string label)
    {
        MentorBase source = Object.Add<MentorBase>(made => made.logPrefix = label);
        source.SetData(id, character!);
        return source;
    }

    private MentorBase Source(ref MentorBase? source, string label) => source ??= MakeSource(0, label);

    private bool Add(ref MentorBase? source, string label, int group)
    {
        Source(ref source, label).AddBehavs(group, true);
        return true;
    }
}
