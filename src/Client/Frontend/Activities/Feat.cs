/// <summary>A feat, with how far the account has come in each of its grades.</summary>
public sealed record Feat(AchieveServerInfo[] Grades)
{
    public int Number => Grades[0].Feat;

    /// <summary>The grade that can be taken or is worked at; the last when all are done.</summary>
    public AchieveServerInfo Present => Array.Find(Grades, grade => grade.get_reward == 0) ?? Grades[^1];
}
