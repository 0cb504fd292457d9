namespace Zanra.Serving;

/// <summary>
/// By how much somebody wins more often than his chances, where his own client rolls. Who wins on and on is not heard until they
/// have caught up with him; an honest client hardly ever gets there, and sees no more than a try that failed.
/// </summary>
/// <param name="Streak">How many wins he may be ahead.</param>
internal record struct Luck(float Streak)
{
    private float _lead;

    /// <summary>Whether he may have won once more, after so many tries of a chance in percent.</summary>
    public bool Allows(float percent, float tries)
    {
        _lead = MathF.Max(0, _lead - (tries * percent / 100));
        if (percent <= 0 || _lead > Streak)
        {
            return false;
        }

        _lead++;
        return true;
    }
}
