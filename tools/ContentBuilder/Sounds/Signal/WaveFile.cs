/*
 * Packs a sound into the bytes of a WAV file in memory. Write puts down the 44-byte header first,
 * so it must know the data size in advance, then the samples with the channels interleaved. Taking
 * only every so many samples lowers the rate in the header to match.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>Writes 16-bit WAV files.</summary>
internal static class WaveFile
{
    /// <summary>Writes every sample, or only every so many of a sound that has no high notes to lose.</summary>
    public static byte[] Write(Sound sound, int every = 1)
    {
        int rate = Sound.Rate / every;
        using MemoryStream stream = new();
        using BinaryWriter writer = new(stream);
        int channels = sound.Channels.Length;
        // Rounds up as the loop does: 10 samples with every = 4 write places 0, 4 and 8.
        int bytes = (sound.Length + every - 1) / every * channels * 2;
        writer.Write("RIFF"u8);
        writer.Write(36 + bytes);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels);
        writer.Write(rate);
        writer.Write(rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(bytes);
        Dice dither = new("dither", 0);
        for (int index = 0; index < sound.Length; index += every)
        {
            foreach (float[] channel in sound.Channels)
            {
                // Exact zeros get no dither, so digital silence stays silent.
                double noise = channel[index] == 0 ? 0 : 0.5 * (dither.Either() + dither.Either());
                double value = Math.Round(channel[index] * 32767 + noise);
                // Clamping before the cast makes overshoots stick at the limit.
                writer.Write((short)Math.Clamp(value, -32768, 32767));
            }
        }

        return stream.ToArray();
    }
}
