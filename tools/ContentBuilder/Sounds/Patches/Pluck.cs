
/*
 * Builds a plucked string from a delay line one period long. Burst makes the noise that starts it;
 * String then feeds each output sample back into the line, dulled by a low-pass and slightly
 * weakened on each round.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>A plucked string: a burst of noise runs round a short line and loses treble on every round.</summary>
internal static class Pluck
{
    /// <summary>
    /// "pluck 110 bright=3000 ring=2 at=0.15": ring in seconds, at = where along the string it is plucked.
    /// </summary>
    public static Sound String(Knobs knobs)
    {
        Sound sound = new(knobs.Voice.Length);
        double hertz = knobs.Number(0, 110);
        double period = Sound.Rate / hertz;
        // The loss for one round: 110 Hz with ring=2 makes 220 rounds, each times 0.969, which
        // together come to -60 dB.
        double loss = Math.Pow(10, -3 / (knobs.Number("ring", 2) * hertz));
        double softness = Math.Exp(-2 * Math.PI * knobs.Number("bright", 4000) / Sound.Rate);
        // The low-pass delays slow waves by this many samples. It is taken off the line's delay
        // below, or the string would sound flat.
        double softDelay = softness / (1 - softness);
        double[] line = new double[(int)period + 4];
        double[] burst = Burst(knobs, (int)period);
        double soft = 0;
        float[] channel = sound.Channels[0];
        for (int index = 0; index < channel.Length; index++)
        {
            double back = Math.Max(1, period - softDelay);
            // Two line lengths are added to keep the place positive during the first round; the
            // modulo drops them again.
            double place = index - back + 2 * line.Length;
            int whole = (int)place;
            double part = place - whole;
            double echo = (1 - part) * line[whole % line.Length] + part * line[(whole + 1) % line.Length];
            soft = (1 - softness) * echo + softness * soft;
            double value = loss * soft + (index < burst.Length ? burst[index] : 0);
            line[index % line.Length] = value;
            channel[index] = (float)value;
        }

        return sound;
    }

    private static double[] Burst(Knobs knobs, int length)
    {
        var noise = new double[length];
        double smooth = 0;
        for (int index = 0; index < length; index++)
        {
            smooth += 0.5 * (knobs.Voice.Dice.Either() - smooth);
            noise[index] = smooth;
        }

        int shift = Math.Max(1, (int)(length * knobs.Number("at", 0.15)));
        double mean = noise.Average();
        // Subtracting a shifted copy thins out the overtones that have a node where the string is
        // plucked. The mean goes too, since the low-pass would let a constant offset circulate.
        return noise.Select((value, index) => value - mean - (index >= shift ? noise[index - shift] - mean : 0))
            .ToArray();
    }
}
