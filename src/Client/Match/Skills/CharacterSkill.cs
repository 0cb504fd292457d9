using Sideline;

namespace Zanra;

/// <summary>What a player can do.</summary>
public partial class CharacterSkill : Component
{
    public static readonly List<int> defaultSkills = [];

    public List<Skill> skillList = [];
    public List<VimorStyle> equippedVimorSytles = [];

    public struct Skill
    {
        public uint id;
        public uint level;
        public bool isRelated;
    }
}
