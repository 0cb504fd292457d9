/*
 * Runs samples through a second-order recursive filter whose five coefficients stay fixed for the
 * life of the instance. Bell and Shelf work them out from a frequency and a gain, already divided
 * by the leading feedback term, as the constructor expects. Next then carries two memories from
 * sample to sample, so a channel needs an instance of its own and must be fed in order.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>A fixed tone control: bell or shelf (the usual cookbook formulas), or ready-made coefficients.</summary>
internal sealed class Equalizer(double b0, double b1, double b2, double a1, double a2)
{
    private double _memory1;
    private double _memory2;

    public static Equalizer Bell(double hertz, double sharpness, double decibels)
    {
        // Dividing by 40 gives the square root of the gain, because lift counts twice at the
        // centre: +12 dB makes lift about 2 and the gain there lift * lift, about 4.
        double lift = Math.Pow(10, decibels / 40);
        double turn = 2 * Math.PI * hertz / Sound.Rate;
        double alpha = Math.Sin(turn) / (2 * sharpness);
        double cosine = -2 * Math.Cos(turn);
        double scale = 1 + alpha / lift;
        return new Equalizer(
            (1 + alpha * lift) / scale,
            cosine / scale,
            (1 - alpha * lift) / scale,
            cosine / scale,
            (1 - alpha / lift) / scale);
    }

    /// <summary>Lifts or lowers everything on one side of a frequency.</summary>
    public static Equalizer Shelf(double hertz, double decibels, bool high)
    {
        double lift = Math.Pow(10, decibels / 40);
        double turn = 2 * Math.PI * hertz / Sound.Rate;
        double side = high ? 1 : -1;
        double cosine = side * Math.Cos(turn);
        double slope = Math.Sqrt(2 * lift) * Math.Sin(turn);
        double scale = lift + 1 - (lift - 1) * cosine + slope;
        return new Equalizer(
            lift * (lift + 1 + (lift - 1) * cosine + slope) / scale,
            -2 * side * lift * (lift - 1 + (lift + 1) * cosine) / scale,
            lift * (lift + 1 + (lift - 1) * cosine - slope) / scale,
            2 * side * (lift - 1 - (lift + 1) * cosine) / scale,
            (lift + 1 - (lift - 1) * cosine - slope) / scale);
    }

    public double Next(double input)
    {
        double output = b0 * input + _memory1;
        // Takes in the old second memory, so it must run before that one is overwritten.
        _memory1 = b1 * input - a1 * output + _memory2;
        _memory2 = b2 * input - a2 * output;
        return output;
    }
}
