namespace Zanra;

/// <summary>Each missed open shot makes the next one likelier.</summary>
public sealed class NomarkShotResultCounter : ResultCounter
{
    public override float ApplyPercent(CharacterStatistic stat, float percent, bool ignoreLog) => Comfort(percent);
}
