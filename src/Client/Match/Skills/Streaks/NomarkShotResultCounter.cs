namespace Zanra;

/// <summary>Each missed open shot makes the next one likelier.</summary>
public sealed class NomarkShotResultCounter : ResultCounter
{
    public override float Weigh(float percent) => Comfort(percent);
}
