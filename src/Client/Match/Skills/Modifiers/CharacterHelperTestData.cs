/*
 * Holds the lists that CharacterHelper's Test methods read; each starts empty, and an empty one
 * makes its method return without touching the modifiers the character already has.
 */
using Sideline;

namespace Zanra;

/// <summary>Modifiers to try out on a character.</summary>
[TemplateRecord]
public sealed class CharacterHelperTestData
{
    public List<uint> mentor_list = [];
    public List<uint> synergy_list = [];
    public List<uint> potential_list = [];
    public List<test_skillup> skillup_list = [];
    public List<test_runes> rune_list = [];

    [TemplateRecord]
    public sealed class test_skillup
    {
        public int skill_id;
        public int level;
    }

    [TemplateRecord]
    public sealed class test_runes
    {
        public int effect_id;
        public float value;
    }
}
