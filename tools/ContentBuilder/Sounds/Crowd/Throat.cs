
/*
 * Makes a voice one sample at a time: Next mixes a saw wave with noise, softens it and sums three
 * band filters fed side by side. Shape tunes those filters, so call it before the first Next and
 * again whenever the vowel changes. Oscillator and filters carry state, so each person needs a
 * Throat of their own.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>One person's voice: a buzzing throat, some breath, and a mouth with three ringing frequencies.</summary>
internal sealed class Throat(Dice dice, double effort)
{
    private static readonly double[] Strengths = [1, 0.7, 0.35];

    private readonly Oscillator _buzz = new(dice.Unit());
    private readonly StateFilter[] _mouth = [new(), new(), new()];
    private readonly double _mouthSize = dice.Between(0.94, 1.2);
    /// <summary>
    /// Step of a one-pole low-pass: its corner rises from 500 Hz at effort 0 to 3000 Hz at effort
    /// 1, so strain sounds brighter.
    /// </summary>
    private readonly double _softness = 1 - Math.Exp(-2 * Math.PI * (500 + 2500 * effort) / Sound.Rate);
    private readonly double _roughness = 0.3 + 1.2 * effort * dice.Unit();
    private double _soft;
    private double _drift;

    public void Shape(Func<int, double> formant)
    {
        for (int index = 0; index < _mouth.Length; index++)
        {
            double hertz = _mouthSize * formant(index);
            // Frequency over bandwidth gives the sharpness; the bandwidths are 110, 170 and 230
            // Hz.
            _mouth[index].Tune(hertz, hertz / (110 + 60 * index));
        }
    }

    public double Next(double hertz, double breath)
    {
        // Moving only 1 % towards each random value turns noise into a slow waver of the pitch.
        _drift += 0.01 * (dice.Either() - _drift);
        double raw = _buzz.Next(Wave.Saw, hertz * (1 + _roughness * _drift)) + breath * dice.Either();
        _soft += _softness * (raw - _soft);
        double sum = 0;
        for (int index = 0; index < _mouth.Length; index++)
        {
            _mouth[index].Push(_soft);
            sum += Strengths[index] * _mouth[index].Band;
        }

        return sum;
    }
}
