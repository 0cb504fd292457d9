
namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// Struck things: a sum of dying sines, each written "hertz:seconds:decibels" (seconds to fall by 60 dB).
/// "hit" is how long the blow touches, in seconds: a soft, long touch cannot wake high modes.
/// </summary>
internal static class Modes
{
    public static Sound Strike(Knobs knobs)
    {
        Sound sound = new(knobs.Voice.Length);
        double touch = knobs.Number("hit", 0.001);
        double tuning = 1 + knobs.Number("tune", 0) / 100 * knobs.Voice.Dice.Either();
        double place = knobs.Number("place", 0);
        foreach (string text in knobs.Step.Values)
        {
            double[] mode = ReadMode(text, knobs.Voice);
            double chance = place * knobs.Voice.Dice.Either();
            double gain = Sound.Gain(mode[2] + chance) * Reached(mode[0] * touch);
            AddMode(sound.Channels[0], tuning * mode[0], mode[1], gain);
        }

        return sound;
    }

    /// <summary>"ring 900:0.1:0 ...": the same modes, woken by whatever sound comes in.</summary>
    public static void Ring(Knobs knobs, Sound sound)
    {
        foreach (float[] channel in sound.Channels)
        {
            var input = (float[])channel.Clone();
            Array.Clear(channel);
            foreach (string text in knobs.Step.Values)
            {
                double[] mode = ReadMode(text, knobs.Voice);
                AddResonance(input, channel, mode[0], mode[1], Sound.Gain(mode[2]));
            }
        }
    }

    private static double[] ReadMode(string text, Voice voice)
    {
        string[] parts = text.Split(':');
        double hertz = Curve.Read(parts[0], voice).At(0);
        double seconds = Numbers.Read(parts[1]);
        double decibels = parts.Length > 2 ? Numbers.Read(parts[2]) : 0;
        return [hertz, seconds, decibels];
    }

    /// <summary>
    /// How much of a half-sine push reaches a mode of which so many cycles fit into the touch. The exact answer has
    /// gaps at some frequencies; real blows are never that regular, so half of a smooth curve is the least.
    /// </summary>
    private static double Reached(double cycles)
    {
        double square = 4 * cycles * cycles;
        double smooth = 1 / (1 + square);
        if (Math.Abs(1 - square) < 0.01)
        {
            return Math.PI / 4;
        }

        double exact = Math.Abs(Math.Cos(Math.PI * cycles) / (1 - square));
        return Math.Max(exact, 0.5 * smooth);
    }

    private static void AddMode(float[] channel, double hertz, double seconds, double gain)
    {
        double turn = 2 * Math.PI * hertz / Sound.Rate;
        double shrink = Math.Pow(10, -3 / (seconds * Sound.Rate));
        double real = gain;
        double imaginary = 0;
        double stepReal = shrink * Math.Cos(turn);
        double stepImaginary = shrink * Math.Sin(turn);
        for (int index = 0; index < channel.Length; index++)
        {
            channel[index] += (float)imaginary;
            double next = real * stepReal - imaginary * stepImaginary;
            imaginary = real * stepImaginary + imaginary * stepReal;
            real = next;
        }
    }

    private static void AddResonance(float[] input, float[] output, double hertz, double seconds, double gain)
    {
        double shrink = Math.Pow(10, -3 / (seconds * Sound.Rate));
        double turn = 2 * shrink * Math.Cos(2 * Math.PI * hertz / Sound.Rate);
        double scale = gain * (1 - shrink * shrink) / 2;
        double last = 0;
        double beforeLast = 0;
        for (int index = 2; index < input.Length; index++)
        {
            double value = turn * last - shrink * shrink * beforeLast + scale * (input[index] - input[index - 2]);
            beforeLast = last;
            last = value;
            output[index] += (float)value;
        }
    }
}
