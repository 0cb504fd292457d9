namespace Coach;

/// <summary>
/// Rewards what has been rare of late. Left to the score alone, self-play finds the one best play and makes no other,
/// and nobody would want to play against that.
/// </summary>
internal sealed class Taste
{
    /// <summary>In points: how much less a shot is worth from where all are taken than from where none is.</summary>
    private const float Boredom = 1.3f;

    /// <summary>In points: what a pass is worth while nobody passes.</summary>
    private const float PassHunger = 0.5f;

    private const float WantedPassesAShot = 1.3f;

    /// <summary>How much of the memory each shot takes over.</summary>
    private const float Forgetting = 0.02f;

    private readonly Dictionary<Tally, float> _shares = new()
    {
        [Tally.AtRim] = 0.5f,
        [Tally.MidRange] = 0.25f,
        [Tally.FromArc] = 0.25f,
    };

    private float _passesAShot;

    public float OfShot(Tally zone)
    {
        foreach (Tally each in _shares.Keys)
        {
            _shares[each] += Forgetting * ((each == zone ? 1 : 0) - _shares[each]);
        }

        _passesAShot *= 1 - Forgetting;

        // Measured from the mean, so that shooting as such is neither paid nor fined.
        return Boredom * (_shares.Values.Sum(share => share * share) - _shares[zone]);
    }

    public float OfPass()
    {
        _passesAShot += Forgetting;
        return PassHunger * MathF.Max(0, 1 - (_passesAShot / WantedPassesAShot));
    }
}
