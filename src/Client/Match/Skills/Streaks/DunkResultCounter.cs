namespace Zanra;

/// <summary>After a missed dunk the next one is certain, as is the first dunk of a match.</summary>
public sealed class DunkResultCounter : ResultCounter
{
    public override float Weigh(float percent)
        => resultCount > 0 || GameManager.Current.analyzer.isfirstDunk ? 1 : percent;
}
