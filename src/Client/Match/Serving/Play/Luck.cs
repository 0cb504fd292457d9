namespace Zanra.Serving;

/// <summary>
/// Compares how often a client says that its character has won a contest with the chances of that contest, which the
/// client rolls itself. A client that is too far ahead wins no more until its chances have caught up. An honest one
/// hardly ever gets there, and then only sees a try that failed.
/// </summary>
/// <param name="Streak">How many wins a client may be ahead of its chances.</param>
internal record struct Luck(float Streak)
{
    private float _lead;

    /// <summary>Whether one more win is believed, after so many tries with a chance in percent.</summary>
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
