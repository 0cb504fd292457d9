
/*
 * Multiplies a sound by a level that changes over time, for three kinds of envelope step. Each
 * public method reads its knobs once, builds a function from seconds to gain and hands it to
 * Shape, which changes the samples in place. Shape asks for the level once per sample and gives
 * all channels the same gain, so the stereo balance stays as it was.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>How the level of a layer moves.</summary>
internal static class Envelope
{
    /// <summary>"env 0.002 0.3": rises in 2 ms, then falls by 60 dB in 0.3 s.</summary>
    public static void Struck(Knobs knobs, Sound sound)
    {
        double attack = knobs.Number(0, 0.001);
        double fall = knobs.Number(1, 0.3);
        double hold = knobs.Number("hold", 0);
        Shape(sound, seconds =>
        {
            if (seconds < attack)
            {
                return Smooth(seconds / attack);
            }

            // The power reaches 0.001, which is -60 dB, when the time since attack and hold equals
            // fall. With an attack of 0 the branch above is never taken, so nothing is divided by
            // zero.
            return Math.Pow(10, -3 * Math.Max(0, seconds - attack - hold) / fall);
        });
    }

    /// <summary>"adsr 0.005 0.4 0.5 0.15": for notes that are held, then let go.</summary>
    public static void Held(Knobs knobs, Sound sound)
    {
        double attack = knobs.Number(0, 0.005);
        double decay = knobs.Number(1, 0.3);
        double sustain = knobs.Number(2, 0.6);
        double release = knobs.Number(3, 0.1);
        double hold = knobs.Voice.Hold;
        double LevelAt(double seconds)
        {
            // After one decay time exp(-4), about 2 %, of the way down is left: with sustain 0.5
            // the level is then 0.509.
            double settled = sustain + (1 - sustain) * Math.Exp(-4 * Math.Max(0, seconds - attack) / decay);
            return seconds < attack ? Smooth(seconds / attack) : settled;
        }

        Shape(sound, seconds =>
        {
            if (seconds <= hold)
            {
                return LevelAt(seconds);
            }

            // Falls from the level reached at the moment of letting go, so a key released during
            // the attack does not jump. An infinite hold never gets here.
            return LevelAt(hold) * Math.Pow(10, -3 * (seconds - hold) / release);
        });
    }

    /// <summary>"amp 0>1@0.2>0": a level drawn point by point.</summary>
    public static void Drawn(Knobs knobs, Sound sound)
    {
        Curve level = knobs.Curve(0, 1);
        Shape(sound, level.At);
    }

    private static double Smooth(double part) => part * part * (3 - 2 * part);

    private static void Shape(Sound sound, Func<double, double> level)
    {
        for (int index = 0; index < sound.Length; index++)
        {
            float gain = (float)level(index / (double)Sound.Rate);
            foreach (float[] channel in sound.Channels)
            {
                channel[index] *= gain;
            }
        }
    }
}
