
/*
 * Filters a signal one sample at a time through five two-pole resonators in series, each fed by
 * the one before. Shape sets the coefficients and Next uses them; past outputs survive a new
 * Shape, so the mouth can move in mid-sound.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>Five ringing tubes in a row, as in a mouth: the first three move with what is said.</summary>
internal sealed class Mouth
{
    private static readonly double[] Widths = [80, 110, 160, 250, 300];

    private readonly double[] _feedback1 = new double[5];
    private readonly double[] _feedback2 = new double[5];
    private readonly double[] _last = new double[5];
    private readonly double[] _beforeLast = new double[5];

    public void Shape(double[] formants)
    {
        double[] all = [formants[0], formants[1], formants[2], 3500, 4500];
        for (int tube = 0; tube < 5; tube++)
        {
            double shrink = Math.Exp(-Math.PI * Widths[tube] / Sound.Rate);
            _feedback1[tube] = 2 * shrink * Math.Cos(2 * Math.PI * all[tube] / Sound.Rate);
            _feedback2[tube] = -shrink * shrink;
        }
    }

    public double Next(double input)
    {
        double value = input;
        for (int tube = 0; tube < 5; tube++)
        {
            // Keeps the gain for a constant input at 1, whatever the tube's frequency and width.
            double scale = 1 - _feedback1[tube] - _feedback2[tube];
            value = scale * value + _feedback1[tube] * _last[tube] + _feedback2[tube] * _beforeLast[tube];
            // Must precede the next line, which overwrites the value it saves.
            _beforeLast[tube] = _last[tube];
            _last[tube] = value;
        }

        return value;
    }
}
