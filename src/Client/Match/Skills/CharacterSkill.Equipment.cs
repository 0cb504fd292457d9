namespace Zanra;

/// <content>What the character has learned, and the actions that it gets for it.</content>
public sealed partial class CharacterSkill
{
    private List<SkillInfo> _equippedSkills = [];
    private List<VimorStyle> _equippedVimorSytles = [];
    private List<SkillVimorStyleTable.Row>? _equippedVimorStyleRows;

    public List<Skill> skillList { get; } = [];

    public List<SkillInfo> equippedSkills => _equippedSkills;

    public List<VimorStyle> equippedVimorSytles => _equippedVimorSytles;

    /// <summary>The table's rows of the equipped special-move styles.</summary>
    public List<SkillVimorStyleTable.Row> equippedVimorStyleRows => _equippedVimorStyleRows ??= [];

    /// <summary>A skill as the character has it.</summary>
    /// <param name="id">The action that it is.</param>
    /// <param name="level">How well it is learned.</param>
    /// <param name="isRelated">Another skill brought it along.</param>
    public struct Skill(uint id, uint level, bool isRelated)
    {
        public uint id = id;
        public uint level = level;
        public bool isRelated = isRelated;
    }

    /// <summary>Gives the character all its actions; without a roster record only those that everybody has.</summary>
    public bool Initialize(CharacterInfo? info) => throw new NotImplementedException();

    public void GenerateDefaultSkillInfoList() => throw new NotImplementedException();

    /// <summary>What a skill brings along.</summary>
    public List<SkillInfo> GetRelatedSkillInfoList(int id) => throw new NotImplementedException();

    public List<SkillVimorStyleTable.Row> GetEquippedVimorStyleRows() => throw new NotImplementedException();

    public void UpdateEquippedVimorStyle(List<VimorStyle> vimorStyles) => throw new NotImplementedException();

    /// <summary>Gives the character its special moves and answers their IDs.</summary>
    public List<CharacterBehaviour.ID> GenerateVimorSkill() => throw new NotImplementedException();

    /// <summary>Whether an action is anybody's special move.</summary>
    public bool IsVimorSkill(CharacterBehaviour.ID id) => throw new NotImplementedException();

    /// <summary>Replaces everything but the actions that everybody has.</summary>
    public void ResetSkills(List<uint> skillIDs, List<VimorStyle> vimorStyles) => throw new NotImplementedException();
}
