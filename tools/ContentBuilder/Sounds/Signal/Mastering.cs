/*
 * Sets the level of a sound and cleans up its ends. Finish measures, scales and limits in place,
 * using the gated average for loops and the loudest window for single effects. Trim returns a new,
 * shorter sound and leaves its input as it was.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>Brings a finished sound to its loudness with every peak under the ceiling.</summary>
internal static class Mastering
{
    private const double Ceiling = -1.5;
    private const int Rounds = 3;

    public static void Finish(Sound sound, double target, bool isLoop)
    {
        // Limiting takes loudness away again, so measuring and scaling are repeated to come closer
        // to the target.
        for (int round = 0; round < Rounds; round++)
        {
            double loudness = isLoop ? Loudness.Average(sound) : Loudness.Loudest(sound);
            sound.Scale(Sound.Gain(target - loudness));
            if (isLoop)
            {
                // The limiter looks both ways, so it must see the loop's other end beyond the
                // seam.
                Loop.Run(sound, 0.1, part => Limiter.Hold(part, Ceiling));
            }
            else
            {
                Limiter.Hold(sound, Ceiling);
            }
        }
    }

    /// <summary>Drops the silent end and rounds off both edges, so nothing clicks.</summary>
    public static Sound Trim(Sound sound)
    {
        double loudest = sound.Channels.Max(channel => channel.Max(Math.Abs));
        // If all samples are zero this is 0, nothing is below it, and the sound keeps its length.
        double silence = loudest * Sound.Gain(-66);
        int end = sound.Length;
        while (end > 1 && sound.Channels.All(channel => Math.Abs(channel[end - 1]) < silence))
        {
            end--;
        }

        Sound trimmed = sound.Cut(0, end);
        int fadeIn = Math.Min(Sound.Samples(0.0004), end);
        // At most a quarter of the sound: 2000 samples fade over 500, not 960.
        int fadeOut = Math.Min(Sound.Samples(0.02), end / 4);
        foreach (float[] channel in trimmed.Channels)
        {
            for (int index = 0; index < fadeIn; index++)
            {
                channel[index] *= (float)index / fadeIn;
            }

            for (int index = 0; index < fadeOut; index++)
            {
                channel[end - 1 - index] *= (float)index / fadeOut;
            }
        }

        return trimmed;
    }
}
