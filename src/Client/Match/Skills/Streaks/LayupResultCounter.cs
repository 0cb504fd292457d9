namespace Zanra;

/// <summary>Each missed layup makes the next one likelier.</summary>
public sealed class LayupResultCounter : ResultCounter
{
    public override float ApplyPercent(CharacterStatistic stat, float percent, bool ignoreLog) => Comfort(percent);
}
