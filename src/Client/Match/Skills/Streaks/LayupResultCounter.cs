namespace Zanra;

/// <summary>Each missed layup makes the next one likelier.</summary>
public sealed class LayupResultCounter : ResultCounter
{
    public override float Weigh(float percent) => Comfort(percent);
}
