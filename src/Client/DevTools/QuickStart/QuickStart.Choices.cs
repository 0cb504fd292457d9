using Sideline;

public sealed partial class QuickStart
{
    /// <summary>The kind of match.</summary>
    public enum GameMode
    {
        _1v1 = 0,
        _2v2 = 1,
        _3v3 = 2,
        train = 3,
    }

    /// <summary>One player.</summary>
    [TemplateRecord]
    public sealed class CharacterPair
    {
        public Character character;

        /// <summary>Anybody of the roster, in place of <see cref="character"/>.</summary>
        public Player player;

        /// <summary>What he can do; only the user's own count.</summary>
        public List<SkillPair> skills = [];
    }

    /// <summary>A skill and how well it is mastered.</summary>
    [TemplateRecord]
    public sealed class SkillPair
    {
        public Skill skill;
        public int level;
    }
}
