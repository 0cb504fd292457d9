
/*
 * Makes the raw sound of a layer from its first step. Make picks the method by the step's name;
 * the ones kept here set up their state, then give Fill a function that it calls once per sample,
 * in order. That order matters, because the functions carry phases, filter memory and dice throws
 * from one sample to the next.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>The steps that can start a layer (those that play other patches live in <see cref="Repeater"/>).</summary>
internal static class Sources
{
    /// <summary>
    /// Null for an unknown name is part of the contract: PatchPlayer then hands the step to
    /// Repeater.
    /// </summary>
    public static Sound? Make(Knobs knobs) => knobs.Step.Name switch
    {
        "sine" => Waves(knobs, Wave.Sine),
        "triangle" => Waves(knobs, Wave.Triangle),
        "saw" => Waves(knobs, Wave.Saw),
        "square" => Waves(knobs, Wave.Square),
        "fm" => Bell(knobs),
        "noise" => Noise(knobs),
        "crackle" => Crackle(knobs),
        "modes" => Modes.Strike(knobs),
        "pluck" => Pluck.String(knobs),
        "voices" => Throats.Shout(knobs),
        "babble" => Babble.Talk(knobs),
        "talk" => Talk.Speak(knobs),
        "say" => Flite.Say(knobs),
        _ => null,
    };

    /// <summary>"saw 220 voices=3 detune=8": detune in cents, spread over the voices.</summary>
    private static Sound Waves(Knobs knobs, Wave wave)
    {
        Sound sound = new(knobs.Voice.Length);
        int voices = (int)knobs.Number("voices", 1);
        double detune = knobs.Number("detune", 0);
        double width = knobs.Number("width", 0.5);
        for (int voice = 0; voice < voices; voice++)
        {
            // Each voice gets its own pitch, since the vibrato phase and the drift must not be
            // shared.
            Pitch pitch = new(knobs, 440);
            // Spreads the voices evenly from -1 to 1: three stand at -1, 0 and 1, which with
            // detune=8 gives ratios of 0.9954, 1 and 1.0046. A single voice is set to 0, as the
            // division would be by zero.
            double place = voices == 1 ? 0 : 2.0 * voice / (voices - 1) - 1;
            double ratio = Math.Pow(2, place * detune / 1200);
            // Several voices start at random phases so that they do not begin in step; a single
            // one starts at 0.
            Oscillator oscillator = new(voices == 1 ? 0 : knobs.Voice.Dice.Unit());
            Fill(sound, seconds => oscillator.Next(wave, ratio * pitch.At(seconds), width) / Math.Sqrt(voices));
        }

        return sound;
    }

    /// <summary>"fm 440 ratio=3.5 index=2>0@0.2": one sine bends another, for bells and electric pianos.</summary>
    private static Sound Bell(Knobs knobs)
    {
        Sound sound = new(knobs.Voice.Length);
        Pitch pitch = new(knobs, 440);
        double ratio = knobs.Number("ratio", 1);
        Curve index = knobs.Curve("index", 1);
        double carrier = 0;
        double modulator = 0;
        Fill(sound, seconds =>
        {
            // The part of a cycle that one sample covers. Adding these up, instead of multiplying
            // pitch by time, keeps the wave free of jumps while the pitch moves.
            double step = pitch.At(seconds) / Sound.Rate;
            double value = Math.Sin(2 * Math.PI * carrier + index.At(seconds) * Math.Sin(2 * Math.PI * modulator));
            // Whole cycles can be dropped because the sine repeats, and the phase stays small and
            // exact.
            carrier = (carrier + step) % 1;
            modulator = (modulator + ratio * step) % 1;
            return value;
        });
        return sound;
    }

    /// <summary>"noise" is white; "noise pink" loses 3 dB per octave.</summary>
    private static Sound Noise(Knobs knobs)
    {
        Sound sound = new(knobs.Voice.Length);
        Dice dice = knobs.Voice.Dice;
        bool isPink = knobs.Step.Values.Contains("pink");
        double low = 0;
        double middle = 0;
        double high = 0;
        Fill(sound, _ =>
        {
            double white = dice.Either();
            if (!isPink)
            {
                return white;
            }

            // Three smoothers with long, middle and short memory add up to a slope near 3 dB per
            // octave. The factors count in samples, so the slope's place in hertz depends on
            // Sound.Rate.
            low = 0.99765 * low + white * 0.0990460;
            middle = 0.96300 * middle + white * 0.2965164;
            high = 0.57000 * high + white * 1.0526913;
            return 0.4 * (low + middle + high + white * 0.1848);
        });
        return sound;
    }

    /// <summary>"crackle 300": single ticks at random moments, so many a second (grit, cords, vinyl).</summary>
    private static Sound Crackle(Knobs knobs)
    {
        Sound sound = new(knobs.Voice.Length);
        Dice dice = knobs.Voice.Dice;
        Curve rate = knobs.Curve(0, 100);
        // The chance is per sample, so a rate of 300 gives about 300 ticks a second on average. A
        // second throw sets the height and sign of a tick.
        Fill(sound, seconds => dice.Unit() < rate.At(seconds) / Sound.Rate ? dice.Either() : 0);
        return sound;
    }

    private static void Fill(Sound sound, Func<double, double> wave)
    {
        float[] channel = sound.Channels[0];
        for (int index = 0; index < channel.Length; index++)
        {
            // Adds instead of overwriting, because Waves fills the same sound once per voice.
            channel[index] += (float)wave(index / (double)Sound.Rate);
        }
    }
}
