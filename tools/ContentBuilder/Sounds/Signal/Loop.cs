namespace Sideline.ContentBuilder.Sounds;

/// <summary>Makes sounds that can repeat for ever without a seam.</summary>
internal static class Loop
{
    /// <summary>For steady noise such as a crowd: the part past the end fades out over the fading-in start.</summary>
    public static Sound Crossfade(Sound sound, int length)
    {
        Sound loop = sound.Cut(0, length);
        int fade = sound.Length - length;
        for (int channel = 0; channel < loop.Channels.Length; channel++)
        {
            for (int index = 0; index < fade; index++)
            {
                double angle = Math.PI / 2 * index / fade;
                double start = loop.Channels[channel][index] * Math.Sin(angle);
                double past = sound.Channels[channel][length + index] * Math.Cos(angle);
                loop.Channels[channel][index] = (float)(start + past);
            }
        }

        return loop;
    }

    /// <summary>For separate events such as claps or notes: what rings past the end is added to the start.</summary>
    public static Sound Wrap(Sound sound, int length)
    {
        Sound loop = new(length, sound.Channels.Length);
        loop.Add(sound, wrap: true);
        return loop;
    }

    /// <summary>
    /// Runs an effect that remembers the past (echo, compressor) as if the loop had always been playing.
    /// </summary>
    public static void Run(Sound loop, double memorySeconds, Action<Sound> effect)
    {
        int memory = Math.Min(Sound.Samples(memorySeconds), loop.Length);
        Sound longer = new(loop.Length + 2 * memory, loop.Channels.Length);
        for (int channel = 0; channel < loop.Channels.Length; channel++)
        {
            float[] from = loop.Channels[channel];
            for (int index = 0; index < longer.Length; index++)
            {
                longer.Channels[channel][index] = from[(index - memory + loop.Length) % loop.Length];
            }
        }

        effect(longer);
        if (longer.IsStereo)
        {
            loop.MakeStereo();
        }

        for (int channel = 0; channel < loop.Channels.Length; channel++)
        {
            Array.Copy(longer.Channels[channel], memory, loop.Channels[channel], 0, loop.Length);
        }
    }
}
