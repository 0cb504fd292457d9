
/*
 * Carries out one step of a patch, track or mix on a sound, in place. Apply picks the effect by
 * the step's name, reads its numbers from the knobs with a fallback for each, and either calls a
 * method below or hands over to classes such as Envelope, Modes, Compressor and Room. Steps run
 * one after another on the same sound, so each hears the result of those before it and their order
 * matters.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>The steps that shape a sound.</summary>
internal static class Effects
{
    public static void Apply(Knobs knobs, Sound sound)
    {
        switch (knobs.Step.Name)
        {
            case "env":
                Envelope.Struck(knobs, sound);
                break;
            case "adsr":
                Envelope.Held(knobs, sound);
                break;
            case "amp":
                Envelope.Drawn(knobs, sound);
                break;
            case "lowpass":
            case "highpass":
            case "bandpass":
                Filter(knobs, sound);
                break;
            case "peak":
                Tone(sound, () => Equalizer.Bell(knobs.Number(0, 1000), knobs.Number("q", 1), knobs.Number(1, 0)));
                break;
            case "bass":
                Tone(sound, () => Equalizer.Shelf(knobs.Number(0, 150), knobs.Number(1, 0), high: false));
                break;
            case "treble":
                Tone(sound, () => Equalizer.Shelf(knobs.Number(0, 5000), knobs.Number(1, 0), high: true));
                break;
            case "ring":
                Modes.Ring(knobs, sound);
                break;
            case "drive":
                Drive(knobs, sound);
                break;
            case "tremolo":
                Tremolo(knobs, sound);
                break;
            case "squeeze":
                Compressor.Squeeze(sound, knobs.Number(0, -18), knobs.Number(1, 3), knobs.Number("attack", 0.005),
                    knobs.Number("release", 0.1));
                break;
            case "echo":
                Echo(knobs, sound);
                break;
            case "room":
                new Room(knobs.Number(0, 0.5), knobs.Number("size", 1), knobs.Number("bright", 6000))
                    .Fill(sound, Sound.Gain(knobs.Number(1, -20)), knobs.Number("late", 0.008));
                break;
            case "gain":
                // "vary" adds a random number of decibels, drawn once per call, so the whole sound
                // shifts together.
                sound.Scale(Sound.Gain(knobs.Number(0, 0) + knobs.Number("vary", 0) * knobs.Voice.Dice.Either()));
                break;
            case "pan":
                Place(knobs, sound);
                break;
            case "late":
                Delay(knobs, sound);
                break;
            default:
                // Step names are matched exactly, so a new effect needs its own case above.
                throw new FormatException($"Unknown step \"{knobs.Step.Name}\"");
        }
    }

    private static void Filter(Knobs knobs, Sound sound)
    {
        double sharpness = knobs.Number("q", 0.7);
        foreach (float[] channel in sound.Channels)
        {
            // Curve and filter are made afresh for each channel: the curve can only be asked
            // forwards in time, and the filter's memory must not leak from one channel into the
            // next.
            Curve hertz = knobs.Curve(0, 1000);
            StateFilter filter = new();
            for (int index = 0; index < channel.Length; index++)
            {
                // Retunes every 16 samples, which follows a moving curve closely while sparing the
                // work of doing so at every sample.
                if (index % 16 == 0)
                {
                    filter.Tune(hertz.At(index / (double)Sound.Rate), sharpness);
                }

                filter.Push(channel[index]);
                channel[index] = (float)(knobs.Step.Name switch
                {
                    "lowpass" => filter.Low,
                    "highpass" => filter.High,
                    _ => filter.Band,
                });
            }
        }
    }

    /// <summary>
    /// Takes a recipe rather than a finished equalizer, because an equalizer remembers past samples
    /// and each channel needs its own.
    /// </summary>
    private static void Tone(Sound sound, Func<Equalizer> make)
    {
        foreach (float[] channel in sound.Channels)
        {
            Equalizer equalizer = make();
            for (int index = 0; index < channel.Length; index++)
            {
                channel[index] = (float)equalizer.Next(channel[index]);
            }
        }
    }

    /// <summary>
    /// "drive 6": pushes the loudest peak 6 dB into a soft ceiling. The peak stays, the rest grows warmer and denser.
    /// </summary>
    private static void Drive(Knobs knobs, Sound sound)
    {
        double push = Sound.Gain(knobs.Number(0, 6));
        // The loudest sample of all channels, so that left and right get the same curve and keep
        // their balance. The floor avoids dividing by zero on silence.
        double peak = Math.Max(1e-6, sound.Channels.Max(channel => channel.Max(Math.Abs)));
        // Chosen so that the peak maps onto itself. At 6 dB the push is about 2 and the ceiling
        // about 1.04 times the peak; a sample at a tenth of the peak comes out at about 0.2 of it,
        // twice as loud.
        double ceiling = peak / Math.Tanh(push);
        foreach (float[] channel in sound.Channels)
        {
            for (int index = 0; index < channel.Length; index++)
            {
                channel[index] = (float)(ceiling * Math.Tanh(push * channel[index] / peak));
            }
        }
    }

    private static void Tremolo(Knobs knobs, Sound sound)
    {
        double rate = knobs.Number(0, 5);
        double depth = knobs.Number(1, 0.3);
        // Only the presence of "stereo" counts, not its value. It must be handled before the loop,
        // which runs over the channels there are.
        if (knobs.Step.Options.ContainsKey("stereo"))
        {
            sound.MakeStereo();
        }

        for (int channel = 0; channel < sound.Channels.Length; channel++)
        {
            for (int index = 0; index < sound.Length; index++)
            {
                // The second channel runs half a cycle behind, so one side swells while the other
                // dips.
                double swing = Math.Sin(2 * Math.PI * rate * index / Sound.Rate + channel * Math.PI);
                // The factor moves between 1 and 1 minus the depth: with 0.3 it starts at 0.85 and
                // swings from 0.7 to 1.
                sound.Channels[channel][index] *= (float)(1 - depth * (0.5 + 0.5 * swing));
            }
        }
    }

    private static void Echo(Knobs knobs, Sound sound)
    {
        int delay = Sound.Samples(knobs.Number(0, 0.2));
        float gain = (float)Sound.Gain(knobs.Number(1, -10));
        foreach (float[] channel in sound.Channels)
        {
            for (int index = delay; index < channel.Length; index++)
            {
                // Going forwards, this reads samples that already hold echoes, so repeats follow
                // by themselves: at -10 dB they come at -10, -20 and -30. Those past the end are
                // lost, as the sound keeps its length.
                channel[index] += gain * channel[index - delay];
            }
        }
    }

    private static void Place(Knobs knobs, Sound sound)
    {
        Sound copy = sound.Cut(0, sound.Length);
        // Silenced first, so that only the panned copy remains after adding.
        sound.Scale(0);
        sound.Add(copy, pan: knobs.Number(0, 0));
    }

    private static void Delay(Knobs knobs, Sound sound)
    {
        // Capped at the sound's length, so the count to copy can't go below zero; a longer delay
        // leaves only silence.
        int delay = Math.Min(sound.Length, Sound.Samples(knobs.Number(0, 0)));
        foreach (float[] channel in sound.Channels)
        {
            Array.Copy(channel, 0, channel, delay, channel.Length - delay);
            // Copying leaves the old opening in place, so it is cleared here; what was pushed past
            // the end is gone.
            Array.Clear(channel, 0, delay);
        }
    }
}
