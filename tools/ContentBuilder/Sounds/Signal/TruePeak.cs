/*
 * Estimates, for each sample, the highest level from there up to the next sample. Around starts
 * with the sample itself, and Between adds three points in the gap, at a quarter, a half and three
 * quarters. These come from weighing 24 neighbours with the tables that MakePhases builds once.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>Finds the peaks a loudspeaker will really draw, by reading the wave at four points per sample.</summary>
internal static class TruePeak
{
    private const int Taps = 12;
    private static readonly float[][] Phases = MakePhases();

    public static float[] Around(float[] channel)
    {
        var peaks = new float[channel.Length];
        for (int index = 0; index < channel.Length; index++)
        {
            float highest = Math.Abs(channel[index]);
            // Interpolation is the costly part, so quieter samples report just their own level.
            if (highest > 0.3f)
            {
                highest = Math.Max(highest, Between(channel, index));
            }

            peaks[index] = highest;
        }

        return peaks;
    }

    private static float Between(float[] channel, int index)
    {
        float highest = 0;
        foreach (float[] phase in Phases)
        {
            float value = 0;
            for (int tap = 0; tap < 2 * Taps; tap++)
            {
                // Tap 11 falls on the sample itself, so the taps reach from 11 before to 12 after.
                // Places outside the channel count as silence.
                int place = index - Taps + 1 + tap;
                if (place >= 0 && place < channel.Length)
                {
                    value += phase[tap] * channel[place];
                }
            }

            highest = Math.Max(highest, Math.Abs(value));
        }

        return highest;
    }

    private static float[][] MakePhases()
    {
        var phases = new float[3][];
        for (int phase = 0; phase < 3; phase++)
        {
            phases[phase] = new float[2 * Taps];
            for (int tap = 0; tap < 2 * Taps; tap++)
            {
                // Always a quarter, half or three quarters off a whole number, so the division
                // below never meets zero.
                double distance = tap - Taps + 1 - (phase + 1) / 4.0;
                double window = Math.Pow(Math.Cos(Math.PI * distance / (2 * Taps + 1)), 2);
                phases[phase][tap] = (float)(window * Math.Sin(Math.PI * distance) / (Math.PI * distance));
            }
        }

        return phases;
    }
}
