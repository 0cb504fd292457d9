/*
 * Generates a wave one sample at a time. Next reads the value at the current phase, then moves the
 * phase on by one step, so pitch, width and even shape may change between calls without a jump in
 * phase. Corner supplies the rounding that saw and square add around their jumps.
 */
namespace Sideline.ContentBuilder.Sounds;

internal enum Wave
{
    Sine,
    Triangle,
    Saw,
    Square,
}

/// <summary>
/// A running wave. The corners of saw and square are rounded (polyBLEP), so high notes stay free of aliasing.
/// </summary>
internal sealed class Oscillator(double _phase = 0)
{
    /// <summary>
    /// Counted in turns, from 0 up to but not including 1 after each step.
    /// </summary>
    private double _phase = _phase;

    public double Next(Wave wave, double hertz, double width = 0.5)
    {
        double step = Math.Min(hertz / Sound.Rate, 0.45);
        double value = wave switch
        {
            Wave.Sine => Math.Sin(2 * Math.PI * _phase),
            Wave.Triangle => 1 - 4 * Math.Abs(Wrap(_phase + 0.25) - 0.5),
            Wave.Saw => 2 * _phase - 1 - Corner(_phase, step),
            _ => SquareAt(step, width),
        };
        _phase = Wrap(_phase + step);
        return value;
    }

    private static double Wrap(double value) => value - Math.Floor(value);

    /// <summary>
    /// Differs from 0 only within one step of the jump. At phase 0 it is -1, which lifts the saw
    /// from -1 to 0, halfway up its jump.
    /// </summary>
    private static double Corner(double phase, double step)
    {
        if (phase < step)
        {
            double early = phase / step;
            return early + early - early * early - 1;
        }

        if (phase > 1 - step)
        {
            double late = (phase - 1) / step;
            return late * late + late + late + 1;
        }

        return 0;
    }

    /// <summary>
    /// Rounds the rise at phase 0 and the fall at width; the wrapped phase is 0 exactly where the
    /// fall happens.
    /// </summary>
    private double SquareAt(double step, double width)
    {
        double level = _phase < width ? 1 : -1;
        return level + Corner(_phase, step) - Corner(Wrap(_phase + 1 - width), step);
    }
}
