namespace Coach;

/// <summary>
/// Rewards what has been rare of late. Left to the score alone, self-play finds the one best play and makes no other,
/// and nobody would want to play against that.
/// </summary>
internal sealed class Taste
{
    /// <summary>In points: how much less a shot is worth from where all are taken than from where none is.</summary>
    private const float Boredom = 0.7f;

    /// <summary>In points: what a pass is worth while nobody passes.</summary>
    private const float PassHunger = 0.8f;

    /// <summary>The same for a post-up.</summary>
    private const float PostUpHunger = 1;

    /// <summary>The same for a screen.</summary>
    private const float ScreenHunger = 0.8f;

    private const float WantedPassesAShot = 1.6f;
    private const float WantedScreensAShot = 0.4f;
    private const float WantedPostUpsAShot = 0.12f;

    /// <summary>How much of the memory each shot takes over.</summary>
    private const float Forgetting = 0.02f;

    private readonly Dictionary<Tally, float> _shares = new()
    {
        [Tally.AtRim] = 0.5f,
        [Tally.MidRange] = 0.25f,
        [Tally.FromArc] = 0.25f,
    };

    private float _passesAShot;
    private float _screensAShot;
    private float _postUpsAShot;

    public float OfShot(Tally zone)
    {
        foreach (Tally each in _shares.Keys)
        {
            _shares[each] += Forgetting * ((each == zone ? 1 : 0) - _shares[each]);
        }

        _passesAShot *= 1 - Forgetting;
        _screensAShot *= 1 - Forgetting;
        _postUpsAShot *= 1 - Forgetting;

        // Measured from the mean, so that shooting as such is neither paid nor fined.
        return Boredom * (_shares.Values.Sum(share => share * share) - _shares[zone]);
    }

    public float OfPass() => PassHunger * Appetite(ref _passesAShot, WantedPassesAShot);

    public float OfPostUp() => PostUpHunger * Appetite(ref _postUpsAShot, WantedPostUpsAShot);

    public float OfScreen() => ScreenHunger * Appetite(ref _screensAShot, WantedScreensAShot);

    /// <summary>Notes one more of a play, and answers how much it is still missed, from 0 to 1.</summary>
    private static float Appetite(ref float aShot, float wanted)
    {
        aShot += Forgetting;
        return MathF.Max(0, 1 - (aShot / wanted));
    }
}
