namespace Sideline;

/// <summary>
/// A stream of random numbers that only its seed decides. The engine has two: <see cref="Play"/> for whatever
/// can change the outcome, <see cref="Show"/> for what is only seen and heard, so that no sound or camera choice
/// changes a match.
/// </summary>
public sealed class Chance
{
    private ulong _state;

    /// <summary>Begins a stream; the same seed gives the same numbers.</summary>
    public Chance(ulong seed)
    {
        _state = seed;
    }

    /// <summary>The running engine's stream for everything that counts.</summary>
    public static Chance Play => Engine.Current.PlayChance;

    /// <summary>The running engine's stream for everything that is only presentation.</summary>
    public static Chance Show => Engine.Current.ShowChance;

    /// <summary>Begins the stream anew.</summary>
    public void Seed(ulong seed) => _state = seed;

    /// <summary>64 random bits.</summary>
    public ulong NextBits()
    {
        _state += 0x9E3779B97F4A7C15;
        ulong mixed = _state;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return mixed ^ (mixed >> 31);
    }

    /// <summary>A number from 0 up to but not including 1.</summary>
    public float NextUnit() => (NextBits() >> 40) * (1f / (1 << 24));

    /// <summary>A number from the first up to the second.</summary>
    public float Range(float from, float to) => from + ((to - from) * NextUnit());

    /// <summary>
    /// A whole number from the first up to but not including the second; the first when there is none.
    /// </summary>
    public int Range(int from, int to)
        => to <= from ? from : from + (int)(((NextBits() >> 32) * (ulong)((long)to - from)) >> 32);
}
