namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// Smears a sound over a few milliseconds without colouring it (an all-pass), so echoes are not heard one by one.
/// </summary>
internal sealed class Blur(double seconds)
{
    private const double Strength = 0.6;

    private readonly double[] _line = new double[Sound.Samples(seconds)];
    private int _place;

    public double Next(double input)
    {
        double old = _line[_place];
        double fresh = input + Strength * old;
        _line[_place] = fresh;
        _place = (_place + 1) % _line.Length;
        return old - Strength * fresh;
    }
}
