namespace Sideline.ContentBuilder.Sounds;

/// <summary>A filter that stays calm while its frequency moves: low, band and high outputs at once.</summary>
internal sealed class StateFilter
{
    private double _first;
    private double _second;
    private double _damping;
    private double _gain1;
    private double _gain2;
    private double _gain3;

    public double Low { get; private set; }

    /// <summary>The band around the set frequency, at full level on its peak whatever the sharpness.</summary>
    public double Band { get; private set; }

    public double High { get; private set; }

    public void Tune(double hertz, double sharpness)
    {
        double bounded = Math.Clamp(hertz, 10, 0.45 * Sound.Rate);
        double warp = Math.Tan(Math.PI * bounded / Sound.Rate);
        _damping = 1 / Math.Max(sharpness, 0.05);
        _gain1 = 1 / (1 + warp * (warp + _damping));
        _gain2 = warp * _gain1;
        _gain3 = warp * _gain2;
    }

    public void Push(double input)
    {
        double rest = input - _second;
        double band = _gain1 * _first + _gain2 * rest;
        double low = _second + _gain2 * _first + _gain3 * rest;
        _first = 2 * band - _first;
        _second = 2 * low - _second;
        Low = low;
        Band = _damping * band;
        High = input - _damping * band - low;
    }
}
