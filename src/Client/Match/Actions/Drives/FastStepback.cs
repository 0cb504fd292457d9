namespace Zanra;

/// <summary>The step back under an ID of its own, which the rules for pushed players don't look for.</summary>
public sealed class FastStepback : Stepback
{
    public override ID charBehavID => ID.FastStepback;
}
