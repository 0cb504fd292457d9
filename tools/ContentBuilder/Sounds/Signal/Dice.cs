namespace Sideline.ContentBuilder.Sounds;

/// <summary>Repeatable chance: the same name and number always give the same throws, on every machine.</summary>
internal sealed class Dice
{
    private readonly ulong _seed;
    private ulong _state;

    public Dice(string name, int number)
    {
        _state = 14695981039346656037UL;
        foreach (char letter in name)
        {
            _state = (_state ^ letter) * 1099511628211UL;
        }

        _state += (ulong)(number + 1) * 0x9E3779B97F4A7C15UL;
        _seed = _state;
    }

    /// <summary>From -1 to 1, and always the same for one name: it does not depend on earlier throws.</summary>
    public double Fixed(string name) => new Dice(name, (int)(_seed >> 40)).Either();

    /// <summary>From 0 up to 1.</summary>
    public double Unit()
    {
        _state += 0x9E3779B97F4A7C15UL;
        ulong mixed = _state;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9UL;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EBUL;
        mixed ^= mixed >> 31;
        return (mixed >> 11) * (1.0 / (1UL << 53));
    }

    /// <summary>From -1 to 1.</summary>
    public double Either() => 2 * Unit() - 1;

    public double Between(double low, double high) => low + (high - low) * Unit();

    /// <summary>Mostly near 0, seldom beyond 2: the sum of three throws.</summary>
    public double Bell() => Either() + Either() + Either();
}
