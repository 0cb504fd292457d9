
/*
 * Works out the frequency of a source from its curve, a sine for vibrato and a random drift for
 * wobble. The drift moves on with each call of At, so a source needs its own instance and must
 * call it once per sample, in order.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// The pitch of a source over time, with vibrato (regular) and wobble (by chance, as in squeaks and throats).
/// </summary>
internal sealed class Pitch(Knobs knobs, double fallback)
{
    private readonly Curve _hertz = knobs.Curve(0, fallback);
    private readonly Curve _vibrato = knobs.Curve("vibrato", 0);
    private readonly double _rate = knobs.Number("rate", 5.5);
    private readonly double _wobble = knobs.Number("wobble", 0) / 100;
    private readonly double _restlessness = 2 * Math.PI * knobs.Number("restless", 30) / Sound.Rate;
    private readonly Dice _dice = knobs.Voice.Dice;
    private readonly double _phase = 2 * Math.PI * knobs.Voice.Dice.Unit();
    private double _drift;

    public double At(double seconds)
    {
        double value = _hertz.At(seconds);
        double swing = _vibrato.At(seconds);
        if (swing != 0)
        {
            value *= 1 + swing / 100 * Math.Sin(2 * Math.PI * _rate * seconds + _phase);
        }

        if (_wobble != 0)
        {
            double push = _dice.Bell() * Math.Sqrt(_restlessness);
            // A random walk pulled back towards 0. It settles at a spread of about 0.7, so
            // wobble=1 strays by roughly 0.7 %.
            _drift += push - _restlessness * _drift;
            value *= Math.Max(0.2, 1 + _wobble * _drift);
        }

        return value;
    }
}
