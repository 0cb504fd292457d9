/*
 * Follows the louder channel sample by sample, works out how many decibels to take away, and moves
 * there gradually before applying one gain to all channels. The times are in seconds, the
 * threshold in decibels.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>Turns loud moments down smoothly; both channels move together so the picture does not sway.</summary>
internal static class Compressor
{
    public static void Squeeze(Sound sound, double threshold, double ratio, double attack, double release)
    {
        // The share of the remaining way covered per sample; after one attack time about 63 % is
        // done.
        double fall = 1 - Math.Exp(-1 / (attack * Sound.Rate));
        double rise = 1 - Math.Exp(-1 / (release * Sound.Rate));
        double reduction = 0;
        for (int index = 0; index < sound.Length; index++)
        {
            // A floor of -120 dB, which keeps the logarithm finite in silence.
            double peak = 1e-6;
            foreach (float[] channel in sound.Channels)
            {
                peak = Math.Max(peak, Math.Abs(channel[index]));
            }

            // With ratio 4, a peak 12 dB over the threshold is turned down by 9 dB, leaving 3.
            double wanted = SoftKnee(20 * Math.Log10(peak) - threshold) * (1 - 1 / ratio);
            double speed = wanted > reduction ? fall : rise;
            reduction += speed * (wanted - reduction);
            float gain = (float)Sound.Gain(-reduction);
            foreach (float[] channel in sound.Channels)
            {
                channel[index] *= gain;
            }
        }
    }

    private static double SoftKnee(double over)
    {
        const double knee = 6;
        if (over <= -knee / 2)
        {
            return 0;
        }

        if (over >= knee / 2)
        {
            return over;
        }

        // Joins both straight parts without a step: 0 at 3 dB below the threshold, 0.75 at it and
        // 3 at 3 dB above.
        double into = over + knee / 2;
        return into * into / (2 * knee);
    }
}
