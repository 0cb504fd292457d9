using Sideline;

namespace Zanra;

/// <content>What the character has learned, and the actions that it gets for it.</content>
public sealed partial class CharacterSkill
{
    /// <summary>The actions that every character has. The first one of a game brings them along.</summary>
    public static List<int> defaultSkills = [];

    private readonly List<SkillVimorStyleTable.Row> _equippedVimorStyleRows = [];
    private List<SkillInfo> _equippedSkills = [];
    private List<VimorStyle> _equippedVimorSytles = [];

    public List<Skill> skillList { get; } = [];

    public List<SkillInfo> equippedSkills => _equippedSkills;

    public List<VimorStyle> equippedVimorSytles => _equippedVimorSytles;

    /// <summary>The table's rows of the equipped special-move styles.</summary>
    public List<SkillVimorStyleTable.Row> equippedVimorStyleRows => _equippedVimorStyleRows;

    /// <summary>A skill as the character has it.</summary>
    /// <param name="id">The action that it is.</param>
    /// <param name="level">How well it is learned.</param>
    /// <param name="isRelated">Another skill brings it along.</param>
    public struct Skill(uint id, uint level, bool isRelated)
    {
        public uint id = id;
        public uint level = level;
        public bool isRelated = isRelated;
    }

    /// <summary>Gives the character all its actions; without a roster record only those that everybody has.</summary>
    public bool Initialize(CharacterInfo? info)
    {
        if (defaultSkills.Count == 0)
        {
            defaultSkills = TemplateActions();
        }

        GenerateDefaultSkillInfoList();
        if (info is not null)
        {
            Equip(info);
        }

        cooldownTime?.Initialize(character);
        isSettingDone = true;
        return true;
    }

    /// <summary>
    /// Gives the character what everybody has learned, and counts it among <see cref="defaultSkills"/>.
    /// </summary>
    public void GenerateDefaultSkillInfoList()
    {
        foreach (SkillCommonTable.Row row in SkillCommonTable.FindAll_defaultSkill(true))
        {
            defaultSkills.Remove(row.skill_id);
            GenerateZanraBehaviour((uint)row.skill_id, 1);
            defaultSkills.Add(row.skill_id);
        }
    }

    /// <summary>What a skill brings along.</summary>
    public List<SkillInfo> GetRelatedSkillInfoList(int id)
    {
        List<SkillInfo> related = [];
        if (SkillCommonTable.Find_skill_id(id) is not { } row)
        {
            return related;
        }

        CharacterBehaviour.ID[] ids = row.relatedCharBehavID.Split<CharacterBehaviour.ID>(StringUtil.CsvSeparator);
        uint[] levels = row.relatedCharBehavLvl.Split<uint>(StringUtil.CsvSeparator);
        for (int i = 0; i < ids.Length; i++)
        {
            related.Add(new SkillInfo { id = (uint)ids[i], level = i < levels.Length ? levels[i] : 0 });
        }

        return related;
    }

    /// <summary>The rows of the equipped styles, read again when their number does not match.</summary>
    public List<SkillVimorStyleTable.Row> GetEquippedVimorStyleRows()
    {
        if (_equippedVimorStyleRows.Count != _equippedVimorSytles.Count || _equippedVimorSytles.Count == 0)
        {
            _equippedVimorStyleRows.Clear();
            foreach (VimorStyle style in _equippedVimorSytles)
            {
                _equippedVimorStyleRows.AddRange(SkillVimorStyleTable.FindAll_id((int)style.index));
            }
        }

        return _equippedVimorStyleRows;
    }

    public void UpdateEquippedVimorStyle(List<VimorStyle> vimorStyles)
    {
        _equippedVimorSytles = vimorStyles;
        GetEquippedVimorStyleRows();
        foreach (VimorStyle style in vimorStyles)
        {
            if (style.index != 0)
            {
                Character.LoadEquipAnims(
                    character, character.GetAnimatorController(), character.table?.bodyShape ?? "", (int)style.index,
                    0);
            }
        }
    }

    /// <summary>Gives the character its special moves and answers their IDs.</summary>
    public List<CharacterBehaviour.ID> GenerateVimorSkill()
    {
        if (vimor == null)
        {
            return [];
        }

        vimor.Initialize(character);
        foreach (CharacterBehaviour.ID id in vimor.member)
        {
            GenerateZanraBehaviour(id, 1);
            vimor.SetDelegate(id);
            foreach (SkillInfo related in GetRelatedSkillInfoList((int)id))
            {
                GenerateZanraBehaviour(related.id, 1);
            }
        }

        return vimor.member;
    }

    /// <summary>Whether an action is anybody's special move.</summary>
    public bool IsVimorSkill(CharacterBehaviour.ID id) => VimorTable.Find_charBehavID((int)id) is not null;

    /// <summary>Replaces everything but the actions that everybody has.</summary>
    /// <param name="skillIDs">What he gets instead.</param>
    /// <param name="vimorStyles">The styles that he gets.</param>
    /// <param name="levelOf">How well he knows a skill; the first level if nobody says.</param>
    public void ResetSkills(List<uint> skillIDs, List<VimorStyle> vimorStyles, Func<uint, uint>? levelOf = null)
    {
        _equippedSkills.Clear();
        skillList.Clear();
        UpdateEquippedVimorStyle([.. vimorStyles]);
        character.ClearAdditionalBehavs();
        foreach (uint id in skillIDs)
        {
            uint level = levelOf?.Invoke(id) ?? 1;
            _equippedSkills.Add(new SkillInfo { id = id, level = level });
            Learn(new Skill(id, level, false));
        }

        GenerateVimorSkill();
        character.InitializeCharacterBehaviours(true);
    }

    private List<int> TemplateActions()
    {
        List<int> actions = [];
        foreach (Component component in character.fsm!.Components)
        {
            if (component is CharacterBehaviour action)
            {
                actions.Add((int)action.charBehavID);
            }
        }

        return actions;
    }

    private void Equip(CharacterInfo info)
    {
        TakeEquipment(info);
        if (_equippedVimorSytles.Count > 0)
        {
            vimorStyleEffect = new VimorStyleEffect();
            vimorStyleEffect.Initialize(_equippedVimorSytles);
        }

        List<SkillInfo> additional = [];
        foreach (SkillInfo equipped in _equippedSkills)
        {
            Learn(new Skill(equipped.id, equipped.level, false));

            // What it brings along is never worse than itself.
            additional.AddRange(GetRelatedSkillInfoList((int)equipped.id).Select(
                related => new SkillInfo { id = related.id, level = Math.Max(related.level, equipped.level) }));
        }

        foreach (SkillInfo related in additional)
        {
            int known = skillList.FindIndex(skill => skill.id == related.id);
            if (known >= 0)
            {
                skillList[known] = skillList[known] with { isRelated = true };
            }
            else
            {
                _equippedSkills.Add(related);
                Learn(new Skill(related.id, related.level, true));
            }
        }

        UpdateEquippedVimorStyle(_equippedVimorSytles);
        GenerateVimorSkill();
    }

    /// <summary>
    /// Where this client decides everything, the lobby says what the players bring; else the match server.
    /// </summary>
    private void TakeEquipment(CharacterInfo info)
    {
        if (ReplayManager.isReplayingMode)
        {
            _equippedSkills.AddRange(info.skillinfos);
            _equippedVimorSytles.AddRange(info.vimorStyles);
        }
        else if (!GameModeHelper.singlePlay)
        {
            _equippedSkills = info.skillinfos;
            _equippedVimorSytles = info.vimorStyles;
        }
        else if (Character.GetLobby2GameCharInfo(info.nickName) is { } player)
        {
            _equippedSkills.AddRange(
                player.skillinfos.Select(skill => new SkillInfo { id = skill.id, level = skill.level }));
            _equippedVimorSytles.AddRange((player.vimorStyles ?? []).Select(index => new VimorStyle { index = index }));
        }
    }

    private void Learn(Skill skill)
    {
        skillList.Add(skill);
        GenerateZanraBehaviour(skill.id, skill.level);
    }
}
