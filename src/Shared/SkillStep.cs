/// <summary>
/// A skill at one of its levels. An id carries both: 209 is skill 209 at level 1, and 200209 the same at level 3. Marking is
/// a passive, of which the match has a row for each level: here they are one skill, by the number of the first.
/// </summary>
/// <param name="Skill">The plain number, after which texts and pictures are named.</param>
/// <param name="Level">From 1 on; 0 for one that is not learned.</param>
internal readonly record struct SkillStep(int Skill, int Level)
{
    public const int Marking = 20001;

    private const int Highest = 5;
    private const int Apart = 100_000;

    public int Id => Skill == Marking ? Marking + Level - 1 : Skill + ((Level - 1) * Apart);

    public static SkillStep Of(int id) => id is >= Marking and < Marking + Highest
        ? new(Marking, id - Marking + 1)
        : new(id % Apart, (id / Apart) + 1);

    /// <summary>How far a skill is learned, among all ids that are.</summary>
    public static int LevelAmong(IEnumerable<int> learned, int skill)
        => learned.Select(Of).Where(step => step.Skill == skill).Select(step => step.Level).DefaultIfEmpty().Max();
}
